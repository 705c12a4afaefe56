/*
 * Covers the range rules, stamp printing and parcel classification. The pure functions run from
 * tables, while the screens are opened whole and driven by typing, pressing and scanning against
 * the sandbox. A test that needs a special answer from the bill service sets it before opening the
 * screen, so the first request already meets it.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, pressBack, scan, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { scanDOBILL } from '@/api/courier/bills';
import { tearOffPaper } from '@/platform/printer/paper';
import { numberTyped, problemOfRange } from './stamps';

// One test below uses fake timers, and a later test would otherwise wait on a clock that nobody
// moves.
afterEach(() => void jest.useRealTimers());

// The limit itself is accepted and one more is not. An empty field counts as 0, and a leading zero
// is dropped.
test.each([
  ['', 0],
  ['07', 7],
  ['98', 98],
  ['99', undefined],
  ['-1', undefined],
])('"%s" typed as the first package is %s', (text, number) => expect(numberTyped(text, 98)).toBe(number));

// A zero is refused before the ends are compared. The pair 2 and 10 shows that they are compared
// as numbers, since as text 2 would come after 10.
test.each([
  [0, 2, 'Chọn số túi kiện phải lớn hơn 0 !'],
  [10, 9, 'Số tem kiện từ số 10 lớn hơn 9 !'],
  [2, 10, undefined],
])('packages %i to %i: %s', (numFrom, numTo, problem) => expect(problemOfRange({ numFrom, numTo })).toBe(problem));

// The first bill is found, then the field is retyped and print is pressed at once. Packages 2 to 3
// must give two labels of the second bill, the last of them marked 3/3.
test('stamps are those of the bill in the field, not of the one checked before', async () => {
  // Labels left from an earlier test would spoil the count at the end.
  tearOffPaper();
  openScreen('StampPrinting');
  await fill('Nhập mã kiện', 'KV1002001');
  await screen.findByDisplayValue('DO5002001');
  await type('Từ kiện số:', '2');
  await type('Đến kiện số:', '3');
  await type('Nhập mã kiện', 'KV1002002');
  await press('In tem kiện');
  await press(/DEV-PRINTER/);
  // The class [^] matches line breaks too, so one pattern can run over several lines of a label.
  await screen.findByRole('img', { name: /KV1002002PK3[^]*DO5002002[^]*CPN[^]*3\/3/ });
  expect(screen.getAllByRole('img', { name: /KAVORA/ })).toHaveLength(2);
});

// The first answer is a refusal by the service and the second a failed request, and each has its
// own text.
test.each([
  ['Bill không tồn tại, không thể in !', () => ({ ReturnCode: 0, ReturnMessage: 'Bill Not Found' })],
  ['Có lỗi xảy ra. Vui lòng thử lại.', () => new Response('', { status: 502 })],
])('printing without a bill says why: %s', async (message, answer) => {
  sandbox.answer(scanDOBILL, answer);
  openScreen('StampPrinting');
  await type('Nhập mã kiện', 'KV1');
  await press('In tem kiện');
  await screen.findByText(message);
});

// A found bill shows its DO number in place of the typed code. Typing the same code again must
// show that code, and closing the camera after a miss must bring it back.
test('a code that begins like the last one is typed to its end, and outlasts a refusal at the camera', async () => {
  openScreen('StampPrinting');
  await fill('Nhập mã kiện', 'KV1002001');
  await screen.findByDisplayValue('DO5002001');
  await type('Nhập mã kiện', 'KV1002001');
  await screen.findByDisplayValue('KV1002001');
  await press('Quét');
  await scan('X');
  await screen.findByText('Không tìm thấy vận đơn');
  await pressBack();
  await screen.findByDisplayValue('KV1002001');
});

// The second A expects the standing result, because it must cause no new request. B is known to
// the service, but its ward has no row in the table, and X is refused.
test('a parcel in view is looked up once, and a miss leaves the last post office standing', async () => {
  jest.useFakeTimers();
  const asked: string[] = [];
  sandbox.answer(scanDOBILL, ({ Bill }) => {
    asked.push(Bill);
    if (Bill === 'X') return { ReturnCode: 0, ErrorMessage: 'Error: Bill Not Found' };
    return { DOCode: Bill, ReceiveDistrict: 'Quận Phú Nhuận', ReceiverWardCode: Bill === 'A' ? '27058' : '1' };
  });
  openScreen('PackageClassificationQOV');
  for (const [code, said] of [
    ['A', 'Bill này thuộc bưu cục Phú Nhuận'],
    ['A', 'Mã Bill: A - Phú Nhuận'],
    ['B', 'Đơn này không thuộc bưu cục nào !'],
    ['X', 'Không tìm thấy bill: X'],
  ] as const) {
    await scan(code);
    await screen.findByText(said);
    await act(() => jest.advanceTimersByTimeAsync(300)); // the camera pauses between reads
  }
  expect(screen.getByText('Mã Bill: A - Phú Nhuận')).toBeVisible();
  expect(asked).toEqual(['A', 'B', 'X']);
});
