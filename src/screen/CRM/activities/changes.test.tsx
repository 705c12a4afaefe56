/*
 * Describes for `testChanges` how a stored call and a stored meeting are changed: how to open
 * each, edit it, send it, and what the record should become. Calls and meetings share the opening
 * and the rewording; completing a call is a change of its own, made by one button.
 */
import { testChanges, type Change } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { updateCallLeadById, updateMeetLeadById } from '@/api/crm/leadActivities';

/**
 * A function, so that the record is looked up when it is needed and not when the module loads.
 */
const callStored = () => sandbox.data.crm.calls[0]!;
const meetingStored = () => sandbox.data.crm.meetings[0]!;

const opened = (list: 'PhonePotentialCustomers' | 'MeetPotentialCustomers', stored: typeof callStored) => ({
  stored,
  open: async () => {
    openScreen(list, { id: stored().parent_id });
    // The name becomes a pattern, because the row's text holds more than the name; it must
    // therefore contain no characters that are special in a pattern.
    await press(new RegExp(stored().name));
  },
  success: 'Cập nhật thành công',
});
/**
 * The edit rewrites the description, while `elsewhere` names other fields, so the two changes do
 * not overlap.
 */
const rewording: Pick<Change, 'edit' | 'send' | 'becomes' | 'same' | 'elsewhere'> = {
  edit: () => type('Nội dung', 'Khách hẹn tuần sau'),
  send: () => press('Lưu chỉnh sửa'),
  becomes: { description: 'Khách hẹn tuần sau' },
  same: { description: 'Khách đã đồng ý' },
  elsewhere: { is_completed: 1, assigned_user_id: 777 },
};

testChanges({
  call: { ...opened('PhonePotentialCustomers', callStored), ...rewording, change: updateCallLeadById },
  meeting: { ...opened('MeetPotentialCustomers', meetingStored), ...rewording, change: updateMeetLeadById },
  'completed call': {
    ...opened('PhonePotentialCustomers', callStored),
    change: updateCallLeadById,
    // There is no `edit`, as the button is itself the change. `elsewhere` is therefore the
    // description here, and not `is_completed` as above.
    send: () => press('Đã hoàn thành'),
    becomes: { is_completed: 1 },
    elsewhere: { description: 'Khách đã đồng ý' },
  },
});
