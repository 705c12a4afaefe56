/*
 * Runs the `userLines` of every sub-app on a small record and compares the lines that head its
 * menu.
 */
import type { SubAppName } from '@/constants/subApps';
import { sideMenus } from './sideMenus';

// The rows hold the edge cases too: of two partners the first is named, an empty `datarole` leaves
// the name undefined, an empty `roleName` falls back to 'Tài xế', and without a `userCode` the
// name stands without a dash.
test.each<[SubAppName, object, unknown[]]>([
  ['QOV', { partnerId: '0012', datarole: '[{"partnerName":"Lan"},{"partnerName":"An"}]' }, ['Lan', '0012']],
  ['Ecom', { partnerId: '0012', datarole: '' }, [undefined, '0012']],
  ['QOX', { partnerId: '0012', PartnerName: 'Lan', datarole: '' }, ['Lan', '0012']],
  ['CRM', { userCode: '0012', full_name: 'Lan' }, ['0012 - Lan', 'NV kinh doanh']],
  ['Driver', { userCode: '0012', full_name: 'Lan', roleName: '' }, ['0012 - Lan', 'Tài xế']],
  ['Driver', { full_name: 'Lan', roleName: 'Điều phối' }, ['Lan', 'Điều phối']],
  ['Ticket', { user_erp_code: '0012', full_name: 'Lan', position_id: 6 }, ['0012 - Lan', 'Tổng Giám Đốc']],
  ['Ticket', { user_erp_code: '0012', full_name: 'Lan', position_id: 1 }, ['0012 - Lan', 'Người tạo đề nghị']],
  ['HRM', { full_name: 'Lan' }, [' Lan']],
  ['Scan', { partner_name: 'Lan' }, ['Lan']],
])('the menu of %s names %j', (name, user, lines) => {
  expect(sideMenus[name].userLines(user as never)).toEqual(lines);
});
