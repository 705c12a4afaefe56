/*
 * Tests chat, video call, card scanning and profile update against the sandbox server, with a
 * faked camera where a picture is needed. Connections and server hooks are put in place before the
 * page opens, because the app uses them from its start. Results are read on the screen and, for
 * the call and the profile, also from what the server has received or stored.
 */
import type { Page, WebSocketRoute } from '@playwright/test';

import { fakeCamera, showPicture } from './camera';
import { button, expect, openLoggedIn, test } from './fixtures';

async function write(page: Page, text: string) {
  await page.getByPlaceholder('Nhập tin nhắn').fill(text);
  await button(page, 'Gửi').click();
}

/**
 * An exact match keeps a short message from being found inside a longer one, and the filter skips
 * copies that are not shown.
 */
const bubble = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

test('two people chat, and one of them loses the connection for a while', async ({ page, browser, server }) => {
  let line: WebSocketRoute | undefined;
  let isDown = false;
  // Passes sockets through while the line is up and closes new ones while it is down. `line` keeps
  // the latest, so that the test can cut it. The other person's page has no such route and stays
  // connected.
  await page.routeWebSocket(/socket\.io/, (socket) => (isDown ? socket.close() : (line = socket).connectToServer()));
  // A context of its own has its own storage, so the second login does not replace the first.
  const other = await (await browser.newContext()).newPage();
  await openLoggedIn(page, '/?open=StartChat');
  await openLoggedIn(other, `${server.url}/?open=StartChat`, 'manager');
  await button(page, /Trần Quốc Toàn/).click();
  await button(other, /Nguyễn Văn Demo/).click();
  for (const one of [page, other]) await expect(bubble(one, 'Dạ, em giao cuối tuyến.')).toBeVisible();

  await write(page, 'Em giao xong rồi');
  await expect(bubble(other, 'Em giao xong rồi')).toBeVisible();

  // Set before the socket is closed, or a quick attempt to reconnect would get through.
  isDown = true;
  await line!.close();
  await expect(page.getByText('Mất kết nối')).toBeVisible();
  await write(other, 'Về kho nhé');
  await write(page, 'Dạ vâng');
  // A message that cannot be sent stays in the field, and the later press on the button sends this
  // same text.
  await expect(page.getByPlaceholder('Nhập tin nhắn')).toHaveValue('Dạ vâng');

  isDown = false;
  await expect(bubble(page, 'Về kho nhé')).toBeVisible({ timeout: 40_000 }); // a try to connect may take 20 s to fail
  await button(page, 'Gửi').click();
  for (const one of [other, page]) {
    // A count of one on both sides shows that nothing was lost while the line was down and nothing
    // came twice after it.
    for (const text of ['Dạ vâng', 'Về kho nhé', 'Em giao xong rồi']) await expect(bubble(one, text)).toHaveCount(1);
  }
  await other.context().close();
});

test('a video call invites the other side with the token of the call service', async ({ page, context, server }) => {
  await context.grantPermissions(['camera', 'microphone']);
  const hear = server.sandbox.data.courier.chat.hear;
  const heard: object[] = [];
  // Records what the client sends and hands it on to the real handler, so the chat goes on working
  // as before.
  server.sandbox.data.courier.chat.hear = (client, event, payload) => {
    heard.push(payload);
    hear(client, event, payload);
  };
  await openLoggedIn(page, '/?open=StartChat');
  await button(page, /Trần Quốc Toàn/).click();
  await expect(bubble(page, 'Dạ, em giao cuối tuyến.')).toBeVisible();

  await button(page, 'Gọi video').click();
  await expect(bubble(page, 'Tính năng đang được phát triển')).toBeVisible();
  // Polls because the payload may come after the bubble; until then the last entry is an earlier
  // one or undefined.
  await expect
    .poll(() => heard.at(-1))
    .toMatchObject({ message: 'Cuộc gọi video', type: 'video', token: 'call-token' });
});

test('a receptionist reads the code of an invitation card, with the camera in sight', async ({ page }) => {
  await fakeCamera(page);
  await openLoggedIn(page, '/?open=CheckInYEP');
  await button(page, 'Quét').click({ trial: true }); // no loading layer lies over the card
  // The camera is shown a picture of the code that the app itself has drawn, so drawing and
  // reading are tested together.
  await showPicture(page, await page.getByLabel('Mã QR NV0123').screenshot());

  await button(page, 'Quét').click();
  await expect(page.getByText('Nhân viên: NV0123 - Nguyễn Văn Demo')).toBeVisible();
  expect((await page.locator('video').boundingBox())!.height).toBeGreaterThan(300);
});

test('a courier updates the profile with a new address and a photo', async ({ page, server }) => {
  const { profiles, payments } = server.sandbox.data.courier;
  const show = await fakeCamera(page);
  await openLoggedIn(page, '/?open=EmpInfoQov');
  await expect(button(page, 'Cập nhật')).toBeVisible();
  await show('NV0123');

  await page
    .getByRole('combobox', { name: /Quận\/huyện/ })
    .first()
    .click();
  // Typed without accents, yet it has to find the name that carries them.
  await page.getByPlaceholder('Tìm kiếm..').fill('binh thanh');
  await page.getByRole('radio', { name: 'Quận Bình Thạnh' }).click();
  await page
    .getByRole('combobox', { name: /Phường\/xã/ })
    .first()
    .click();
  await page.getByPlaceholder('Tìm kiếm..').fill('25');
  await page.getByRole('radio', { name: /25/ }).click();
  await button(page, 'Thêm ảnh chân dung').click();
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp').click();
  await expect(button(page, 'Xem ảnh chân dung')).toBeVisible();

  await button(page, 'Cập nhật').click();
  await expect
    .poll(() => profiles.get('NV0123'))
    .toMatchObject({
      district_of_residence: 'Quận Bình Thạnh',
      first_name: 'Demo',
      avatar: expect.stringMatching(/^hrm/),
    });

  // The dot is dropped on the way: 7.10 is stored as the text 710.
  await page.getByPlaceholder('Nhập điểm CIC').fill('7.10');
  await button(page, 'Cập nhật').click();
  await expect.poll(() => profiles.get('NV0123')).toMatchObject({ cic_point: '710' });
  // The array must match in length too. After two saves there is one upload, so the second save
  // did not send the photo again.
  expect(payments.uploads).toMatchObject([
    { section: 'image_hrm_queue', data: { type: 'avatar', emp_code: 'NV0123' } },
  ]);
});
