/*
 * Checks what happens to replies whose fields do not match their declarations. Each test puts a
 * canned reply under a real operation in the sandbox and calls that operation, so the reply passes
 * the rule, the mending and, for pages, the page reader before it is compared. The last test also
 * follows a mended record back out in a request.
 */
import { received } from '@test/received';
import { sandbox } from '@test/setup';
import { NoAnswer } from '@/utils/refusal';
import { deliveryPages, fetchDetailsPink, fetchPinlBillNew } from '../courier/deliveries';
import { getCalendarTasks } from '../tickets/tasks';
import { getTransportTripsByID, getTransportTripsOver30km } from '../transport/trips';
import { transport } from './services';

const answer = (operation: unknown, reply: object) =>
  sandbox.answer(operation as typeof fetchPinlBillNew, () => Response.json({ success: true, ...reply }));

const firstPage = () => deliveryPages({ androidKey: 'key', todate: 1 }, 1);

test.each([
  ['rows that are none', [null, 'B0', { sobill: 'B1' }, []], [{ sobill: 'B1' }]],
  ['a text for the list', 'abc', []],
  ['a record for the list', {}, []],
  ['digits of the other kind', [{ sdt: 912, suco: '2' }], [{ sdt: '912', suco: 2 }]],
  ['fields that do not fit', [{ sobill: null, diachi: { a: 1 }, suco: 'abc' }], [{}]],
  ['a field that is not declared', [{ more: null }], [{ more: null }]],
])('a reply with %s is what its declaration says', async (_, data, rows) => {
  answer(fetchPinlBillNew, { data });
  const reply = await fetchPinlBillNew({ androidKey: 'key', page: 1, limit: 1, todate: 1 });
  // The round trip through JSON drops undefined fields and the symbol that remembers mends, so
  // only the visible rows are compared.
  expect(JSON.parse(JSON.stringify(reply.data ?? []))).toEqual(rows);
});

// Page 1 is asked for: 1 < 2 leaves more to load, an unreadable number compares as false and ends
// the list, and an empty page ends it whatever the total says.
test.each([
  [[{ sobill: 'B1' }], '2', false],
  [[{ sobill: 'B1' }], 'abc', true],
  [[], 1e9, true],
])('a page of %j out of %j is the last: %s', async (data, totalpage, isLast) => {
  answer(fetchPinlBillNew, { data, paging: { totalpage } });
  expect(await firstPage()).toMatchObject({ isLast });
});

test.each([
  ['Y', true],
  ['N', false],
  ['true', true],
  ['FALSE', false],
  [1, true],
  [0, false],
  ['0', false],
  ['', undefined],
  ['maybe', undefined],
])('%j in the place of yes or no is %s', async (came, value) => {
  answer(fetchDetailsPink, { ReturnCode: '0', Bill: 'B1', IsReverted: came });
  expect((await fetchDetailsPink({ Bill: 'B1', androidKey: 'key' })).IsReverted).toBe(value);
});

test('development hears once which field did not fit', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  answer(getCalendarTasks, {
    data: {
      1: [
        { Id: 7, title: null },
        { id: 8, title: {} },
      ],
    },
  });
  await getCalendarTasks({ month: 2, year: 2025, notYetCompleted: true });
  // Another month, but the same address and the same two misfits, which were already told; a
  // second warning would make the list below longer.
  await getCalendarTasks({ month: 3, year: 2025, notYetCompleted: true });
  expect(warn.mock.calls.flat()).toEqual([expect.stringMatching(/: data\.1\[\]\.id, data\.1\[\]\.title$/)]);
});

test('what stands under keys of the service’s choice is held to its type too', async () => {
  answer(getCalendarTasks, { data: { 1: [null, { id: 7 }], 2: 'abc' } });
  const { data } = await getCalendarTasks({ month: 1, year: 2025, notYetCompleted: true });
  expect(data).toMatchObject({ 1: [{ id: 7 }], 2: [] });
});

// The rule is asked twice: one row, even null, passes it, then mending drops that row and the
// second check fails. A reply failing the first check would be a `Refusal`.
test('a reply that needs rows and has only null is no answer', async () => {
  answer(getTransportTripsOver30km, { data: [null] });
  await expect(getTransportTripsOver30km({ from_wh_id: 1 })).rejects.toBeInstanceOf(NoAnswer);
});

test('a record goes back as it came, but for what was changed', async () => {
  const came = { id: 1, status: 7, org_code: null, org_name: null, problem: [null], details: [{ seq_no: '1' }] };
  answer(getTransportTripsByID, { data: came });
  const { data } = await getTransportTripsByID(1);
  expect(data).toMatchObject({ status: '7', problem: [], details: [{ seq_no: 1, id: '' }] });

  const save = transport<[object]>('PUT v1/transport-trips');
  // Spreading copies the remembered mends, so `status` '7' goes back as 7 and `problem` as [null].
  // `org_name` no longer holds the mended value and keeps the edit. The added `id` returns to
  // undefined, which JSON leaves out.
  const request = await received(() => save({ trip: { ...data, org_name: 'Hà Nội' } }));
  expect(await request.text()).toBe(JSON.stringify({ trip: { ...came, org_name: 'Hà Nội' } }));
});
