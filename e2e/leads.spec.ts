/*
 * Drives the CRM screens through the life of a lead: a call is logged, its status and revenue
 * change, a code is asked for, and a contract is refused, pushed again and approved. The steps run
 * through the interface and depend on the status left by the step before. Sandbox data supplies
 * the lead and, in the first test, also shows what the server stored.
 */
import type { Page } from '@playwright/test';

import { people } from '../sandbox/cast';
import { button, expect, openLoggedIn, reopen, test } from './fixtures';

/**
 * Screens kept in the background may hold the same text, so hidden matches are dropped before the
 * first one is taken.
 */
const text = (page: Page, shown: string) => page.getByText(shown, { exact: true }).filter({ visible: true }).first();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
/**
 * Limits the search to the open dialog, because a sheet can carry a button with the same name as
 * one on the screen beneath it, as 'Duyệt' does below.
 */
const inSheet = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true });

async function choose(page: Page, entry: string) {
  await button(page, 'Xem thêm').click();
  await inSheet(page, entry).click();
}

test('a new lead is called, taken up and corrected, and its code is asked for', async ({ page, server }) => {
  const { leads, calls } = server.sandbox.data.crm;
  const lead = leads[0]!;
  await openLoggedIn(page, '/?in=CRM&open=PotentialCustomers', 'salesperson');
  await button(page, `Xem thêm ${lead.last_name}`).first().click();

  await button(page, 'Tạo cuộc gọi').click();
  await field(page, 'Tiêu đề').fill('Chào hàng');
  await field(page, 'Nội dung').fill('Khách muốn xem bảng giá');
  await page.getByRole('combobox', { name: 'Thời gian hẹn' }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: / 15 Tháng/ })
    .click();
  await button(page, 'Lưu').click();
  await expect(text(page, 'Chi tiết KH tiềm năng')).toBeVisible();
  // The new call is expected at the front of the list, tied to the lead that was opened and
  // assigned to the salesperson who is logged in.
  expect(calls[0]).toMatchObject({ name: 'Chào hàng', parent_id: lead.id, assigned_user_id: people.salesperson.id });

  await choose(page, 'Đang liên hệ');
  await inSheet(page, 'Đồng ý').click();
  await expect(text(page, 'Đang liên hệ')).toBeVisible();

  await choose(page, 'Chỉnh sửa');
  // Typed as bare digits and shown grouped by dots: 45000000 comes back as 45.000.000.
  await field(page, 'Doanh thu ước tính (VNĐ)').fill('45000000');
  await button(page, 'Lưu').click();
  await expect(text(page, '45.000.000')).toBeVisible();

  await choose(page, 'Đề nghị tạo mã');
  await inSheet(page, 'Đồng ý').click();
  await expect(text(page, 'Chờ duyệt')).toBeVisible();
  await expect(text(page, people.contractApprover.name)).toBeVisible();
});

test('a contract is refused with a reason, pushed again and approved', async ({ page, server }) => {
  // The test needs a lead that already waits for approval; with none in the sandbox, reading its
  // name fails at once.
  const lead = server.sandbox.data.crm.leads.find(({ status }) => status === 'Waiting')!;
  // The lead's id travels as JSON in the params part of the address, so a details screen can be
  // opened without going through its list.
  const address = (route: string) => `/?in=CRM&open=${route}&params={"id":${lead.id}}`;
  await openLoggedIn(page, '/?in=CRM&open=ContractPendings');
  await button(page, `Xem thêm ${lead.last_name}`).first().click();

  await button(page, 'Từ chối').click();
  await field(page, 'Nhập lý do từ chối').fill('Thiếu chữ ký của giám đốc');
  await inSheet(page, 'Hoàn tất').click();
  await expect(text(page, 'Cập nhật thành công')).toBeVisible();
  await expect(button(page, 'Duyệt')).toBeHidden();

  page = await reopen(page, address('ContractRefusedsDetails'));
  await button(page, 'Lý do từ chối').click();
  await expect(text(page, 'Thiếu chữ ký của giám đốc')).toBeVisible();
  await inSheet(page, 'Quay lại').click();
  await button(page, 'Đẩy lại').click();
  await inSheet(page, 'Đồng ý').click();
  await expect(text(page, 'Đang liên hệ')).toBeVisible();
  // Two pushes are needed: the first brings the refused contract back to 'Đang liên hệ', and the
  // second sends it on to 'Chờ duyệt'. Waiting for the status in between keeps the second click
  // from landing on the old state.
  await button(page, 'Đẩy lại').click();
  await inSheet(page, 'Đồng ý').click();
  await expect(text(page, 'Chờ duyệt')).toBeVisible();

  page = await reopen(page, address('ContractPendingsDetails'));
  await button(page, 'Duyệt').click();
  await inSheet(page, 'Duyệt').click();
  await expect(text(page, 'Chờ cấp mã')).toBeVisible();
  await expect(button(page, 'Duyệt')).toBeHidden();
});
