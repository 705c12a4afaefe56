/*
 * Looks up colleagues in narrowing steps: branches first, then the post offices of a branch, then
 * the people. The `org_code` of a chosen branch is required by both later calls, so the branches
 * have to be loaded before them.
 */
import type { Id } from '../client/engine';
import { saying, success } from '../client/rules';
import { openHr } from '../client/services';

export type PhoneBookBranch = { id: Id; org_code: string; org_name: string };
/**
 * Has no code of its own, so `id` is what can narrow the search for people, as `post_office_id`.
 */
export type PhoneBookPostOffice = { id: Id; post_name: string };
export type PhoneBookEmployee = {
  avatar?: string;
  full_name?: string;
  position_name?: string;
  phone?: string;
  email?: string;
  org_name?: string;
  post_office_name?: string;
};

export const fetchOrgHrm = openHr<[], { data?: PhoneBookBranch[] }>(
  'fetchOrgHrm',
  saying(success, '', 'Không thể tải dữ liệu chi nhánh'),
);
export const fetchPostHrm = openHr<[{ org_code: string }], { data?: PhoneBookPostOffice[] }>(
  'fetchPostHrm',
  saying(success, '', 'Không thể tải dữ liệu bưu cục'),
);

/** The people of a branch, or of one of its post offices. */
export const fetchEmpHrm = openHr<
  [{ org_code: string; cur_emp_code?: Id; post_office_id?: Id }],
  { data?: PhoneBookEmployee[] }
>('fetchEmpHrm', saying(success, 'Không tìm thấy nhân viên', 'Có lỗi xảy ra khi tìm kiếm'));
