/*
 * Checks rules of the chat, the party, the profile and the survey by calling their functions
 * directly, without opening a screen. Each test builds plain data, passes it through one or two
 * functions and compares the outcome.
 */
import { messageOf, newestFirst, noConversation, reconnected, withHistory } from './chat/conversation';
import { readInvitation } from './party/party';
import { objectionTo, updateOf } from './profile/profile';
import { answered, isComplete } from './surveys/happiness';

test('after a reconnect no message stands twice, and an own one that never arrived says so', () => {
  // Sender and time are equal in these messages, so just the text and the number of copies can
  // tell them apart.
  const mine = (message: string) => messageOf({ message, user_id: 1, created_at: '2026-03-18T09:00:00' });
  // Two 'ok' are held here, but the reloaded history below has one, so one of them has to come out
  // as lost.
  const before = { ...noConversation, history: [mine('ok')], live: [mine('arrived'), mine('ok')] };
  const after = withHistory(reconnected(before), [mine('ok'), mine('arrived')], '1');
  expect(newestFirst(after).map(({ text, isLost }) => [text, !!isLost])).toEqual([
    ['ok', true],
    ['arrived', false],
    ['ok', false],
  ]);
});

test('a message that is older than the last hundred is not taken for lost', () => {
  const at = (time: string, message: string) => messageOf({ message, user_id: 1, created_at: `2026-03-18T${time}` });
  // The answer holds a hundred messages from 10:00. 'old' from 09:00 may simply lie before them,
  // while 'last' from 10:01 should have been among them and so is lost.
  const hundred = Array.from({ length: 100 }, (_, n) => at('10:00', `message ${n}`));
  const before = { ...noConversation, live: [at('09:00', 'old'), ...hundred, at('10:01', 'last')] };
  expect(withHistory(reconnected(before), hundred, '1').lost).toMatchObject([{ text: 'last' }]);
});

/**
 * The blank after the name and the time in the card's date are there for updateOf to take off.
 */
const profile = {
  full_name: 'Lê Thị Lan ',
  phone: '0901234567',
  identity_card: '079090000123',
  date_of_identity_card: '2021-06-22T09:00:00',
  place_of_identity_card: 'Cục',
};
const district = { province_of_residence_id: 1, district_of_residence_id: 2 };

// The last two cases differ just in the flag for a district without wards, which turns the missing
// ward from an objection into none.
test.each([
  [{ full_name: ' ' }, false, 'Vui lòng nhập đầy đủ thông tin'],
  [{ emergency_phone_02: '12' }, false, 'Số điện thoại liên hệ không hợp lệ'],
  [{ identity_card: '12' }, false, 'Số CMND không hợp lệ'],
  [district, false, 'Vui lòng chọn đầy đủ thông tin địa chỉ thường trú'],
  [district, true, undefined],
])('a profile with %j, in a district without wards: %s', (changes, residence, objection) => {
  expect(objectionTo({ ...profile, ...changes }, { residence, temporary: false })).toBe(objection);
});

test('a profile goes back whole, with its name split and without invented dates', () => {
  const held = { ...profile, bank: 'X', date_of_birth: 'n/a', address_of_residence: 'old' };
  expect(updateOf(held)).toMatchObject({
    bank: 'X',
    last_name: 'Lê Thị',
    first_name: 'Lan',
    date_of_birth: 'n/a',
    date_of_identity_card: '2021-06-22',
  });
  expect(updateOf(held)).not.toHaveProperty('address_of_residence');
});

test('several marks in one question make up for no other', () => {
  const question = { questionId: 1, isSingleChoice: 'N', answerList: [{ answerId: 1 }, { answerId: 2 }] };
  // Both marks fall in one question, so the pair with the untouched question is still incomplete,
  // and so is an empty list.
  const marked = answered(answered(question, 0), 1);
  expect([[], [marked, question], [marked]].map(isComplete)).toEqual([false, false, true]);
});

// A number with leading zeros is read as 123, while a code with letters stays text and brings no
// name.
test.each([
  ['0123-Lê Lan-4-Kho-7', { ma_nv: 123, ho_ten: 'Lê Lan' }],
  ['NV0123', { ma_nv: 'NV0123', ho_ten: undefined }],
])('the invitation %s', (text, guest) => expect(readInvitation(text)).toMatchObject(guest));
