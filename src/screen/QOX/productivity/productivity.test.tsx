/*
 * Drives the productivity report through its screen, with the sandbox setting what each API
 * function answers. One test loads a period and then fails the load of another; the second goes
 * from the total to the bills behind it, scans for them and asks for the status of one.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, scan, scanUntil } from '@test/user';
import { screen } from '@testing-library/react-native';
import { checkBillStatus } from '@/api/courier/bookings';
import { getListBillProductivityQOX, getProductivityQOX } from '@/api/courier/expressProductivity';

test("one period's money does not stand under the label of another, whose load has failed", async () => {
  // The money comes as a string and is rounded for display: '1234.6' shows as 1,235, while the
  // count 1234 shows as 1.234, so the two queries cannot match the same text.
  sandbox.reply(getProductivityQOX, { data: [{ slnhan: 1234, tongtiencod: '1234.6' }] });
  openScreen('ReportProductivitiIndexQOX');
  expect(await screen.findByText('1.234')).toBeVisible();
  expect(screen.getByText('1,235 vnđ')).toBeVisible();

  // The failure is set after the first period has been seen on screen; otherwise the missing money
  // at the end would prove nothing.
  sandbox.answer(getProductivityQOX, () => new Response('', { status: 502 }));
  await press('Tháng này');
  await press('Tháng trước', 'radio');
  await screen.findByText('Thử lại');
  expect(screen.queryByText('1,235 vnđ')).toBeNull();
});

test('the total leads to the bills with money; each scan searches all of them, and a bill is checked by the code shown', async () => {
  const bill = (sodocode: string, svd: string, codamt: string) => ({ sodocode, svd, codamt, zephraamt: '0' });
  // EX3 has no money and must be left out. The second bill has an empty sodocode, so V2 is the one
  // code it can be shown, scanned and checked by.
  const data = [bill('EX1', 'V1', '5000'), bill('', 'V2', '7000'), bill('EX3', 'V3', '0')];
  sandbox.reply(getListBillProductivityQOX, { success: true, data });
  sandbox.answer(checkBillStatus, ({ id }) => ({ success: false, message: `Không có ${id}` }));
  openScreen('ReportProductivitiIndexQOX');
  await press(/Tổng tiền/);
  await screen.findByText('EX1');
  expect(screen.queryByText('EX3')).toBeNull();

  await press('Quét');
  await scan('EX1');
  // The list lies behind the open scanner and may count as hidden, so the query has to include
  // hidden elements.
  await scanUntil('V2', () => screen.getByText('7,000', { includeHiddenElements: true }));
  await press('Quay lại');
  await press(/7,000/);
  expect(await screen.findByText('Không có V2')).toBeOnTheScreen();
  expect(screen.queryByText('5,000')).toBeNull();
});
