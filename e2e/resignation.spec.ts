/*
 * Files a resignation ticket for an employee, with commitments, an attachment and two approvers,
 * and then approves the IT part of it. The ticket's id is taken from the sandbox after sending and
 * used to open its details directly. Approval is expected to switch the leaver's accounts from
 * active to stopped.
 */
import type { Page } from '@playwright/test';

import { RESIGNATION_COMMITMENTS } from '../src/constants/tickets';
import { button, enter, expect, openLoggedIn, reopen, test } from './fixtures';

async function pick(page: Page, field: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('radio', { name: option }).click();
}

test('a courier files a resignation, and IT clears its part of it', async ({ page, server }) => {
  const { tickets, closedAccounts } = server.sandbox.data.tickets;
  await openLoggedIn(page, '/?in=QOV&open=Ticket');
  await pick(page, 'Loại yêu cầu', 'Đơn xin nghỉ việc');
  const leaver = page.getByLabel('Mã nhân viên nghỉ việc');
  await enter(leaver, 'NV0124');
  // The employee's code is looked up: the field ends up holding the code together with the name.
  await expect(leaver).toHaveValue('NV0124 - Phạm Minh Tuấn');
  await pick(page, 'Lý do nghỉ việc', 'Lý do gia đình');
  // The names come from the app's own constants, so the test ticks whatever commitments the form
  // is meant to list.
  for (const name of RESIGNATION_COMMITMENTS) await page.getByRole('checkbox', { name }).click();

  await button(page, 'Upload').click();
  const library = page.waitForEvent('filechooser');
  await button(page, 'Chọn ảnh').click();
  await (await library).setFiles('src/assets/app/icon.png');
  // The link appears once the upload is done, so the form is not sent without its attachment.
  await expect(page.getByRole('link', { name: /^tasks/ })).toBeVisible();

  for (const [level, approver] of [
    ['Trưởng phòng IT', /NV0123/],
    ['Trưởng phòng nhân sự', /NV0181/],
  ] as const) {
    await pick(page, 'Cấp phê duyệt', level);
    await pick(page, 'Nhân viên phê duyệt', approver);
    await button(page, '+ Thêm người duyệt').click();
    // Waiting for the added approver to be listed keeps the next round from changing the fields
    // too early.
    await expect(button(page, `Xoá ${level}`)).toBeVisible();
  }
  await button(page, 'Gửi').click();
  await expect(page.getByText(/-Nghỉ việc: NV0124 - Phạm Minh Tuấn - /)).toBeVisible();
  const { id, include } = tickets[0]!;
  // The levels are stored in the order they were added: IT as 22, then HR as 24.
  expect(include.ticket_approval.map((entry) => entry.approval_level_id)).toEqual([22, 24]);

  // The params are JSON, encoded because they are placed inside a query string.
  page = await reopen(page, `/?in=Ticket&open=DetailedTicket&params=${encodeURIComponent(JSON.stringify({ id }))}`);
  await button(page, 'Phòng công nghệ').click();
  await expect(page.getByText('Đang hoạt động')).toHaveCount(4);
  await button(page, 'Duyệt').click();
  await page.getByRole('dialog', { name: 'Duyệt' }).getByRole('button', { name: 'Duyệt' }).click();
  // The same four accounts that were active above must all have changed.
  await expect(page.getByText('Ngừng sử dụng')).toHaveCount(4);
  expect(closedAccounts).toContain('124 user');
});
