/*
 * Describes the ways to change a lead as data and hands them to testChanges. A case names the
 * operation, a getter for the stored record, how to open the screen, what to press to send, and
 * what the record becomes. The sets of fields in `elsewhere`, `same` and `standing` supply further
 * record values for the case. Steps that several cases need are written once and spread into them.
 */
import { Linking } from 'react-native';

import { testChanges, type Change } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { actionLeadById, updateLeadById } from '@/api/crm/leads';

/**
 * The status serves just to find the lead at first. From then on it is looked up by id, since the
 * tests change the status, and searching by 'New' could miss it or find another.
 */
const leadIn = (status: string) => {
  const { id } = sandbox.data.crm.leads.find((lead) => lead.status === status)!;
  return { id, stored: () => sandbox.data.crm.leads.find((lead) => lead.id === id)! };
};
const fresh = leadIn('New');
const inProcess = leadIn('In Process');
const pending = leadIn('Waiting');

/**
 * Shared by two cases that differ in `standing`: one changes the status, the other the employee in
 * charge.
 */
const firstStep: Change = {
  change: updateLeadById,
  stored: fresh.stored,
  // Stops when the question is on the screen, so that something can happen to the record between
  // opening and sending.
  open: async () => {
    openScreen('ReferredCustomersDetails', { id: fresh.id });
    await press('Đang liên hệ');
    await screen.findByRole('button', { name: 'Đồng ý' });
  },
  send: () => press('Đồng ý'),
  success: 'Cập nhật thành công',
  becomes: { status: 'In Process' },
  elsewhere: { description: 'Gọi sau 14 giờ' },
};

const approval: Change = {
  change: actionLeadById,
  stored: pending.stored,
  open: async () => {
    // Reading the contract opens a link, which the mock answers at once.
    jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    // The contract has to be addressed to the user who opens it, or the footer offers nothing. It
    // also gives the approval a starting point: 163 becomes 123 once it is passed on.
    Object.assign(pending.stored(), { request_user_id: 163 });
    openScreen('ContractPendingsDetails', { id: pending.id }, { as: 'contractApprover' });
    // The contract must be opened first, because approving is not offered to this user before
    // that.
    await press('Xem hợp đồng');
    await press('Duyệt');
    await screen.findByRole('button', { name: 'Yêu cầu duyệt' });
  },
  send: () => press('Yêu cầu duyệt'),
  success: 'Cập nhật thành công',
  becomes: { request_user_id: 123 },
};

testChanges({
  lead: {
    change: updateLeadById,
    stored: inProcess.stored,
    // The three functions stay apart so that opening, typing and saving can be run as separate
    // steps.
    open: () => openScreen('UpdatePotentialCustomers', { id: inProcess.id }),
    edit: () => type('Tên công ty', 'Công ty Mới'),
    send: () => press('Lưu'),
    success: 'Cập nhật thành công',
    becomes: { account_name: 'Công ty Mới' },
    elsewhere: { phone_mobile: '0908765432', request_user_id: 163 },
    same: { account_name: 'Công ty An Phú' },
    standing: { status: 'CustomerReject' },
  },
  'step of a new lead': { ...firstStep, standing: { status: 'Waiting' } },
  'step of a lead that somebody else gets': {
    ...firstStep,
    standing: { emp_code: 'NV0162', name_emp: 'Lâm Chí Thành' },
  },
  'approval of a contract': { ...approval, standing: { account_name: 'Công ty Khác' } },
  'approval of a document': { ...approval, standing: { tmp_url: 'contracts/moi.pdf' } },
  'request for a customer code': {
    change: actionLeadById,
    stored: inProcess.stored,
    // This step is reached through the menu, and opening ends at its question; agreeing is left to
    // `send`.
    open: async () => {
      openScreen('PotentialCustomersDetails', { id: inProcess.id });
      await press('Xem thêm');
      await press('Đề nghị tạo mã');
      await screen.findByRole('button', { name: 'Đồng ý' });
    },
    send: () => press('Đồng ý'),
    success: 'Cập nhật thành công',
    becomes: { status: 'Waiting' },
    standing: { status: 'Reject' },
  },
});
