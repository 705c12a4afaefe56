/*
 * Checks the rules of the four lead details as plain functions, without rendering a screen. One
 * table covers the menu per status, another the footer for a contract awaiting approval, a third
 * the question before the next step. The last cases check that an unknown status offers no step
 * and that passing a contract on depends on the role.
 */
import type { LeadRecord } from '@/api/crm/leads';
import { approvalsOf, isOffered, questionOf, requestCode, takeUp } from './decisions';
import { leadDetail, pendingDetail, referralDetail, refusedDetail } from './details';

const details = { leadDetail, pendingDetail, referralDetail, refusedDetail };
/**
 * 'IsSync' is not stored as a status here: it stands for a lead in Waiting that has a `url`. Other
 * names are used as the status itself.
 */
const leadOf = (status: string): LeadRecord =>
  status === 'IsSync' ? { id: 1, status: 'Waiting', url: 'a.pdf' } : { id: 1, status };
const texts = (controls: { text: string }[]) => controls.map(({ text }) => text);
/**
 * The entries in the menu of a refused lead serve as the common part. They are taken out of the
 * other menus, so the table lists just what a status adds.
 */
const always = texts(refusedDetail.menu(leadOf('Reject')));

test.each([
  ['leadDetail', 'New', ['Chỉnh sửa', 'Đang liên hệ', 'KH từ chối']],
  ['leadDetail', 'In Process', ['Chỉnh sửa', 'Đề nghị tạo mã', 'KH từ chối']],
  ['leadDetail', 'Converted', ['Chỉnh sửa', 'Đẩy lại', 'Từ chối']],
  ['leadDetail', 'Waiting', ['Chỉnh sửa']],
  ['leadDetail', 'IsSync', []],
  ['leadDetail', 'CustomerReject', []],
  ['referralDetail', 'Waiting', []],
  ['referralDetail', 'IsSync', ['Chỉnh sửa']],
  ['pendingDetail', 'Waiting', ['Chỉnh sửa', 'Xem hợp đồng', 'Xem hợp đồng cũ']],
  ['pendingDetail', 'IsSync', ['Xem hợp đồng', 'Xem hợp đồng cũ']],
  ['pendingDetail', 'Reject', ['Chỉnh sửa']],
] as const)('the menu of %s adds for %s: %j', (name, status, added) => {
  // The order counts as well, since toEqual compares the lists position by position.
  expect(texts(details[name].menu(leadOf(status))).filter((text) => !always.includes(text))).toEqual(added);
});

// The buttons depend on three things: the lead waits, it is addressed to the user, and the
// contract was read. The number 7 matches the string '7', but two missing ids do not match each
// other. A GDV sees approval and refusal after reading, while the CEO has them at once, with the
// contract as a third button.
test.each([
  ['Waiting', 7, '7', 'CEO', false, ['Từ chối', 'Duyệt', 'Xem HĐ']],
  ['Waiting', 7, 7, 'GDV', false, ['Xem hợp đồng']],
  ['Waiting', 7, 7, 'GDV', true, ['Duyệt', 'Từ chối']],
  ['Waiting', 7, 8, 'GDM', true, []],
  ['Waiting', undefined, undefined, 'GDM', true, []],
  ['IsSync', 7, 7, 'GDM', true, []],
  ['Reject', 7, 7, 'GDM', true, []],
])(
  '%s, addressed to %s, before user %s (%s, has read it: %s)',
  (status, request_user_id, user_id, roleCode, hasSeenContract, buttons) => {
    // `request_user_id` is put over the lead for the row; undefined stands for a contract
    // addressed to nobody.
    const lead = { ...leadOf(status), request_user_id };
    expect(texts(pendingDetail.footer(lead, { user: { user_id, roleCode }, hasSeenContract }))).toEqual(buttons);
  },
);

test.each([
  ['leadDetail', 'New', /đổi trạng thái/, takeUp],
  ['leadDetail', 'In Process', /gửi đề nghị/, requestCode],
  ['leadDetail', 'CustomerReject', /mở lại/, takeUp],
  ['leadDetail', 'Transaction', /đẩy lại/, requestCode],
  ['referralDetail', 'CustomerReject', /đẩy lại/, requestCode],
  ['referralDetail', 'Draf', /đẩy lại/, requestCode],
  ['refusedDetail', 'Reject', /mở lại/, takeUp],
] as const)('%s asks about %s: %s', (name, status, words, decision) => {
  // toBe compares the function itself. This tells a step that sets the status from one that asks
  // for a customer code, even where the wording is alike, as with "mở lại" and "đẩy lại".
  const question = questionOf(details[name], leadOf(status));
  expect(question?.lines[0]).toMatch(words);
  expect(question?.decision).toBe(decision);
});

// The details may still list such controls for 'Merged', as the filtering is up to isOffered.
// Pages and the contract may remain, since they leave the status alone.
test.each(Object.entries(details))('%s offers no step from a status that the app does not know', (_, detail) => {
  const lead = leadOf('Merged');
  const controls = [...detail.menu(lead), ...detail.footer(lead, { hasSeenContract: true })];
  const offered = controls.filter((control) => isOffered(detail, lead, control));
  expect(offered.filter(({ opens }) => ['question', 'reason', 'approval'].includes(opens))).toEqual([]);
});

// The CEO has nobody above to pass a contract to, so just the plain approval is left; GDCN gets
// both, with the plain one first.
test('only directors below the top can pass a contract on', () => {
  expect(texts(approvalsOf('CEO'))).toEqual(['Duyệt']);
  expect(texts(approvalsOf('GDCN'))).toEqual(['Duyệt', 'Yêu cầu duyệt']);
});
