/*
 * Follows what is typed into a form through the end of the app, Back, a lost request and another
 * user, and checks what the next opening finds. Most tests drive real screens: they type, call
 * `endApp()` and open the screen again, so the draft on the phone is what links the two runs. One
 * test renders `useKeptForm` alone to catch the moment before the draft has been read.
 */
import type { Who } from '@sandbox/logins/demo';
import { letPass } from '@test/clock';
import { endApp } from '@test/kept';
import { breakLine, isOf, loseAnswer, type Fault } from '@test/line';
import { logInAs, openScreen } from '@test/openScreen';
import { press, pressBack, type } from '@test/user';
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import { createLeadNoteById } from '@/api/crm/leadActivities';
import { DRAFTS_KEY } from '@/constants/storageKeys';
import { navigate } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { readDraft } from '@/platform/outbox/drafts';
import { commonFailure } from '@/utils/messages';
import { useKeptForm } from './useKeptForm';

const openNote = ({ id = 501, as }: { id?: number; as?: Who } = {}) =>
  openScreen('CreateLeadNotePotentialCustomers', { id }, { as });

const note = 'Kho ở tầng 2';

test.each([
  { outcome: 'its user finds it', finds: note },
  { outcome: 'its user finds it eleven hours later', meanwhile: () => letPass(11 * 60), finds: note },
  { outcome: 'after twelve hours it is old', meanwhile: () => letPass(12 * 60), finds: '' },
  { outcome: 'whoever went back has given it up', meanwhile: pressBack, finds: '' },
  { outcome: 'another customer has none', opened: { id: 502 }, finds: '' },
  { outcome: 'another user of the phone does not see it', opened: { as: 'manager' as const }, finds: '' },
])('a note was typed when the app ended: $outcome', async ({ meanwhile, opened, finds }) => {
  openNote();
  await type('Nội dung', note);
  meanwhile?.();
  endApp();
  openNote(opened);
  const field = await screen.findByLabelText('Nội dung');
  // The draft is read asynchronously. Without this pause an empty field would pass before a draft
  // could have filled it.
  await act(async () => {});
  expect(field).toHaveDisplayValue(finds);
});

test('a note that does not arrive is found again by whoever went back while it was sent', async () => {
  openScreen('TTKhachHangPotentialCustomers', { id: 501 });
  await act(async () => navigate('CreateLeadNotePotentialCustomers', { id: 501 }));
  await type('Nội dung', note);
  let lose = (_: Fault) => {};
  // The request hangs until `lose` is called, so that Back comes first and ends the draft while
  // the outcome is still open. The failure then has to bring the draft back.
  const lost = new Promise<Fault>((resolve) => void (lose = resolve));
  const mend = breakLine((request) => isOf(createLeadNoteById, request) && lost);
  await press('Lưu');
  pressBack();
  lose('request');
  await screen.findByText(commonFailure);
  mend();

  await act(async () => navigate('CreateLeadNotePotentialCustomers', { id: 501 }));
  await screen.findByDisplayValue(note);
  await press('Lưu');
  pressBack();
  // This time the note arrives, so nothing may be left to find, although its user went back here
  // too.
  await waitFor(() => expect(storage.getString(DRAFTS_KEY)).toBe('[]'));
});

test('what is typed before the kept form has been read is newer', async () => {
  logInAs('demo');
  for (const text of [note, 'Kho ở tầng 3']) {
    const { result, unmount } = renderHook(() => useKeptForm('CRM note on 501', { note: '' }));
    // Typed before the reading has come back. In the first round the phone has no draft; in the
    // second it has the first round's text, which must not replace the new one.
    act(() => result.current[1]({ note: text }));
    await act(async () => {});
    expect(result.current[0]).toEqual({ note: text });
    expect(await readDraft('CRM note on 501')).toEqual({ note: text });
    unmount();
  }
});

test('only what its user has changed is kept: the rest is as it is today', async () => {
  const open = (email: string) => openScreen('CreateEmailPotentialCustomers', { id: 501, email });
  open('an@example.com');
  await type('Tiêu đề', 'Báo giá');
  endApp();
  open('binh@example.com');
  expect(await screen.findByDisplayValue('Báo giá')).toBeVisible();
  // The address was filled in by the opening and not typed, so it is no part of the draft and
  // comes from the second opening.
  expect(screen.getByDisplayValue('binh@example.com')).toBeVisible();
});

test('a note that turned out to be stored is not found again', async () => {
  openNote();
  await type('Nội dung', note);
  const mend = loseAnswer(createLeadNoteById, { staysDown: true });
  await press('Lưu');
  await screen.findByText(commonFailure);
  endApp();
  // The app ends before the line is mended, so its first run cannot learn that the note had
  // arrived. The second press has to find that out and end the draft.
  mend();

  openNote();
  await screen.findByDisplayValue(note);
  await press('Lưu');
  await screen.findByText(/ghi nhận: [^\n]+\. Nhấn lại nếu muốn gửi thêm\.$/); // nothing is called unsent
  endApp();
  expect(await readDraft('CRM note on 501')).toBeUndefined();
});
