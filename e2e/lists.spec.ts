/*
 * Checks how a paged list behaves when its second page fails: the numbers requested are recorded
 * while a switch makes later pages answer 504.
 */
import { button, expect, openLoggedIn, test } from './fixtures';

test.use({ viewport: { width: 412, height: 915 } });

test('a list that fits the screen goes on, and only its user asks again for a page that failed', async ({ page }) => {
  const asked: number[] = [];
  let isDown = true;
  await page.route('**/getRoomList', async (route) => {
    const { page: number } = route.request().postDataJSON();
    asked.push(number);
    return number > 1 && isDown ? route.fulfill({ status: 504 }) : route.continue();
  });

  await openLoggedIn(page, '/?in=QOV&open=StartChat');
  await expect(button(page, 'Thử lại')).toBeVisible();
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 3000);
  // A trial click waits until the button is stable and clickable but does not press it, so the
  // scrolling above must not have caused another request.
  await button(page, 'Thử lại').click({ trial: true }); // it stands still
  expect(asked).toEqual([1, 2]);

  isDown = false;
  await button(page, 'Thử lại').click();
  await expect(button(page, 'Thử lại')).toHaveCount(0);
  // Page 2 is asked for again after the press. Later pages may follow by themselves, so just the
  // first three requests are compared.
  await expect.poll(() => asked.slice(0, 3)).toEqual([1, 2, 2]);
});
