import { logInAs } from '@test/openScreen';
import { QueryObserver } from '@tanstack/react-query';
import { queries } from '@/components/data/queries';
import { HRM_AUTH, HRM_OWNER } from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { storage } from '@/platform/keyValue';
import { tags } from '@/platform/push/index.web';
import { store } from '@/store';
import { addMasterLists } from '@/store/master';
import { logInCourier, logInToScan } from './keyLogins';
import { logInToCrm, logInToHr, logInToTickets, logInToTransport } from './passwordLogins';

test.each([
  ['keeps their own HR session and its notices', 'NV0123', true],
  ['ends those of the courier before', 'NV0456', false],
])('a courier who logs in %s', async (_, owner, stays) => {
  logInAs();
  storage.set(HRM_OWNER, owner);
  tags.emp_id = '123';

  await logInCourier('demo', () => {});

  expect([!!storage.getString(HRM_AUTH), 'emp_id' in tags]).toEqual([stays, stays]);
});

const others = ['Driver', 'HRM', 'CRM', 'Ticket', 'Scan'] as const;

test.each([
  ['the same courier was', 'NV0123', others],
  ['a colleague was', 'NV0456', []],
  ['nobody was', '', others],
])('sessions that began while %s logged in', async (_, owner, left) => {
  logInAs();
  for (const name of others) storage.set(subApps[name].owner, owner);
  await logInCourier('demo', () => {});
  expect(others.filter((name) => storage.getString(subApps[name].record))).toEqual(left);
});

test.each([
  ['their own', 'demo', others],
  ["a colleague's", 'driver', []],
] as const)('sessions that an earlier version has kept, %s', async (_, who, left) => {
  logInAs(who);
  await logInCourier('demo', () => {});
  expect(others.filter((name) => storage.getString(subApps[name].record))).toEqual(left);
});

test('every login keeps the courier with its session', async () => {
  logInAs();
  await logInToCrm('demo', 'demo');
  await logInToTickets('demo', 'demo');
  await logInToTransport('demo', 'demo');
  await logInToHr('NV0123', 'demo');
  await logInToScan('demo');
  expect(others.map((name) => storage.getString(subApps[name].owner))).toEqual(others.map(() => 'NV0123'));
});

test('a slow answer for the last user is not shown to the next one', async () => {
  const queryKey = ['customers'];
  let answer = (_: string) => {};
  const slow = new Promise<string>((resolve) => (answer = resolve));
  const leaveScreen = new QueryObserver(queries, { queryKey, queryFn: () => slow }).subscribe(() => {});
  leaveScreen();

  await logInToCrm('demo', 'demo');
  const shown = queries.fetchQuery({ queryKey, queryFn: async () => 'own' });
  answer('of the last user');

  expect(await shown).toBe('own');
});

test("a transport user does not choose from the last one's branches", async () => {
  store.dispatch(addMasterLists({ dataListOrgs: [] }));
  await logInToTransport('demo', 'demo');
  expect(store.getState().masterReducer.dataListOrgs).toBeUndefined();
});
