/*
 * Plays a receiver's QR payment during a delivery. The app asks for a code and listens on the
 * payment channel; the test then marks the bill paid, publishes the event, and checks that nothing
 * more is asked for.
 */
import { PAYMENT_CHANNEL } from '../src/constants/paymentTexts';
import { button, expect, openLoggedIn, test } from './fixtures';

test('a receiver pays by QR code, and the courier goes on to confirm the delivery', async ({ page, server }) => {
  const { bills, payments } = server.sandbox.data.courier;
  const bill = bills[0]!;
  await openLoggedIn(page, `/?open=PinkBillIndex&params={"databill":{"docode":"${bill.doCode}"}}`);
  await button(page, 'Tạo QR thanh toán').click();
  await expect(page.getByRole('img', { name: 'Mã QR thanh toán' })).toBeVisible();
  // Accepts a countdown in its second or third minute, such as 03:00 or 02:58, as some time passes
  // before the check.
  await expect(page.getByRole('timer')).toHaveText(/^0[23]:\d\d$/);
  await expect.poll(() => server.sandbox.channels.audience(PAYMENT_CHANNEL)).toBe(1);

  const { event, amount, description } = payments.asked[0]!;
  expect(description).toBe(`KH ${bill.receiver.phone} Bill ${bill.doCode}eob`);
  // Set before publishing, so a bill read again after the event already shows the payment.
  bill.paid = amount;
  server.sandbox.channels.publish(PAYMENT_CHANNEL, event, { amount });
  await expect(page.getByText('Khách hàng đã Thanh toán thành công')).toBeVisible();

  await button(page, 'Quay lại').last().click();
  await expect(page.getByText('Đã thanh toán:')).toBeVisible();
  await expect(button(page, 'Tạo QR thanh toán')).toBeHidden(); // nothing is left to pay
  // Leaving the QR screen must also end the subscription.
  await expect.poll(() => server.sandbox.channels.audience(PAYMENT_CHANNEL)).toBe(0);
});
