/*
 * Opens screens while their requests fail, and checks that an unknown figure is shown as a dash or
 * an offer to try again, but not as a zero.
 */
import { feeStatementRow } from '@sandbox/QOV/farFees';
import { breakLine, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { screen } from '@testing-library/react-native';
import type { Routes } from '@/navigation/params';

/**
 * A function, because the table below is built before the tests run: the sandbox is read only when
 * the screen opens.
 */
const feeDetails = () => ({ data: feeStatementRow(sandbox.data.courier.feeStatements[1]!), isTPVH: false });
const none = () => undefined;

test.each<[keyof Routes, figure: RegExp, zero: RegExp, paramsOf: () => object | undefined]>([
  ['LisBillDelivery', /^-$/, /0\/0/, none],
  ['MainTabQOX', /^-$/, /^0$/, none],
  ['WaitingBook', /^Tổng đơn: -$/, /Tổng đơn: 0/, none],
  ['DetailsFee', /^Tổng phí duyệt: -$/, /: 0/, feeDetails],
  ['DetailsDebDoc', /^Thử lại$/, /^0$/, () => ({ data: { dochandoverCode: 'CT1', statusCode: '01' } })],
  ['GH1PRequest', /^-$/, /^0$/, () => ({ databill: { docode: 'DO1' } })],
])('%s says no 0 of what has not come', async (route, figure, zero, paramsOf) => {
  // Broken before the screen opens, so that its first requests already fail.
  breakLine(() => 'request', silence);
  openScreen(route, paramsOf());
  expect(await screen.findAllByText(figure)).not.toHaveLength(0);
  // Comes after the wait: on a screen not yet drawn there would be no zero either, and the check
  // would prove nothing.
  expect(screen.queryByText(zero)).toBeNull();
});
