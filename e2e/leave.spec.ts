/*
 * Follows one leave request across two users. The first page files it with dates, a reason and a
 * PDF, a second page approves it as manager, and the first is then reopened to find it among the
 * approved ones. The sandbox's leave list is checked after filing and after approval.
 */
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

test('leave is asked for with a document, approved by the manager, and seen approved', async ({
  page,
  browser,
  server,
}) => {
  const { leaves } = server.sandbox.data.hr;
  // Emptied in place, so the sandbox keeps the same array and the later checks can expect exactly
  // one entry.
  leaves.length = 0;
  const field = (name: string) => page.getByRole('combobox', { name });

  await openLoggedIn(page, '/?in=HRM&open=LeaveNotice');
  await field('Loại nghỉ phép').click();
  await page.getByRole('radio', { name: 'Nghỉ phép năm' }).click();
  await field('Từ ngày').click();
  await button(page, /, 15 Tháng/).click();
  await button(page, /, 16 Tháng/).click();
  await field('Lý do nghỉ').click();
  await page.getByRole('radio', { name: 'Khám bệnh' }).click();
  // The wait starts before the click, as a chooser that opens earlier would be missed.
  const chooser = page.waitForEvent('filechooser');
  await field('Chọn file đính kèm').click();
  await (await chooser).setFiles({ name: 'giay-hen.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') });
  await expect(page.getByText('giay-hen.pdf')).toBeVisible();
  await button(page, 'Gửi yêu cầu').click();
  // Both ends count: the 15th to the 16th makes a total_day of 2.
  await expect
    .poll(() => leaves)
    .toMatchObject([{ status: 'P', total_day: 2, file: expect.stringContaining('giay-hen.pdf') }]);

  // A page made from the browser has its own context, so the manager's login does not replace the
  // first user's.
  const manager = await browser.newPage();
  await openLoggedIn(manager, `${server.url}/?in=HRM&open=DuyetNghiPhep`, 'manager');
  await manager.getByRole('link', { name: 'Xem chi tiết>>' }).click();
  await expect(manager.getByRole('link', { name: 'Xem file' })).toBeVisible();
  await button(manager, 'Xác nhận').click();
  await manager.getByRole('dialog').getByRole('button', { name: 'Xác nhận' }).click();
  await expect.poll(() => leaves).toMatchObject([{ status: 'A' }]);
  await manager.close();

  page = await reopen(page, '/?in=HRM&open=ApproveOff');
  await page.getByRole('tab', { name: 'Đã duyệt' }).click();
  await expect(button(page, /Nghỉ phép năm/)).toBeVisible();
});
