/*
 * Plays a purchase from two branches in which the stock of one product shrinks between the cart
 * and the order. The test changes the sandbox's shop data directly, then compares stock and number
 * of orders after each try. The first try must leave one order, from the branch that could
 * deliver, and the second must add just the missing one.
 */
import { button, expect, openLoggedIn, test } from './fixtures';

test('of two branches one refuses, and the second try orders from that one alone', async ({ page, server }) => {
  const { products, orders } = server.sandbox.data.shop;
  const [laptop, chair] = [products[0]!, products[1]!];
  const before = orders.length;
  const shown = (text: string | RegExp) => page.getByText(text).filter({ visible: true });

  // Puts a product into the cart and raises its quantity once, to two. It ends with the cart
  // button in sight, on which the steps after it rely.
  async function addTwo(name: string) {
    await button(page, new RegExp(name)).click();
    await expect(shown(/^Số lượng: \d/).first()).toBeVisible();
    await button(page, 'Thêm vào giỏ hàng').click();
    await button(page, 'Tăng số lượng').click();
    await button(page, 'Tiếp tục').click();
    await expect(button(page, 'Xem giỏ hàng')).toBeVisible();
  }

  await openLoggedIn(page, '/?in=Ecom');
  await addTwo(laptop.productname);
  await page.getByRole('dialog').getByRole('button', { name: 'Quay lại' }).click();
  await button(page, 'Quay lại').click();
  await addTwo(chair.productname);
  await button(page, 'Xem giỏ hàng').click();
  await expect(page.getByRole('checkbox', { name: chair.productname })).toBeVisible();
  await page.getByRole('checkbox', { name: 'Tất cả (2 sản phẩm)' }).click();
  await expect(shown('9,700,000 ₫')).toBeVisible();
  await button(page, 'Đặt hàng').click();

  // Changed after the cart was filled with two, so the page learns of the shortage from the
  // refusal.
  laptop.available = 1; // a colleague was quicker
  await button(page, 'Hoàn tất').click();
  await expect(shown('số lượng tối đa được phép đặt là: 1')).toBeVisible();
  await expect.poll(() => orders.length).toBe(before + 1); // the other branch comes after it

  await button(page, 'Giảm số lượng').click();
  await button(page, 'Hoàn tất').click();
  await button(page, 'Về trang chủ').click();
  await expect(button(page, 'Giỏ hàng')).toHaveText('');
  // One laptop was left and one is ordered, which gives 0. A second order for the chairs would
  // push their stock below 10 and the orders past two more.
  expect([laptop.available, chair.available, orders.length]).toEqual([0, 10, before + 2]);

  await shown(/^Đơn hàng$/).click();
  await expect(shown(orders[0]!.orderValue)).toBeVisible();
});
