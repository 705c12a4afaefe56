import type { Who } from '@sandbox/logins/demo';
import { letPass } from '@test/clock';
import { endApp } from '@test/kept';
import { openScreen } from '@test/openScreen';
import { pressBack, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';

const openNote = ({ id = 501, as }: { id?: number; as?: Who } = {}) =>
  openScreen('CreateLeadNotePotentialCustomers', { id }, { as });

const note = 'Kho ở tầng 2';
const day = 24 * 60;

test.each([
  { outcome: 'its user finds it', finds: note },
  { outcome: 'its user finds it six days later', meanwhile: () => letPass(6 * day), finds: note },
  { outcome: 'after a week it is old', meanwhile: () => letPass(7 * day), finds: '' },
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
  await act(async () => {});
  expect(field).toHaveDisplayValue(finds);
});
