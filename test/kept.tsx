import { screen, waitFor } from '@testing-library/react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { queries } from '@/components/data/queries';
import { DRAFTS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { pressBack } from './user';

/** A form whose user finds it as it was when the phone has ended the app. */
export type KeptForm = {
  /** Opens it above the screen that its user comes from. */
  open: () => unknown;
  fill: () => Promise<unknown>;
  send: () => Promise<unknown>;
  /** What the user reads once it is stored. */
  success: string | RegExp;
  /** A function does what brings the fields to the front again: it opens their sheet, or enters their bill. */
  isKept?: true | (() => Promise<unknown>);
};

/** What the screen shows, line by line. */
const shown = () => (screen.toJSON() as ReactTestRendererJSON).children as string[];

/** Fills it in, and answers with what it shows of that. */
export async function enter({ open, fill, isKept }: KeptForm) {
  await open();
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  const before = shown();
  await fill();
  if (isKept === true) await waitFor(() => expect(shown()).not.toContain('dialog ""')); // in which was chosen
  const entered = shown().filter((line) => !before.includes(line));
  expect(entered).not.toEqual([]);
  return entered;
}

/** Ends the app. What it has loaded ends with it. */
export function endApp() {
  screen.unmount();
  queries.clear();
}

/** Opens it in an app that was ended. */
export async function findAgain({ open, isKept }: KeptForm, entered: string[]) {
  endApp();
  await open();
  if (typeof isKept === 'function') await isKept();
  await waitFor(() => expect(shown()).toEqual(expect.arrayContaining(entered)));
}

export const testKept = (forms: Record<string, KeptForm>) =>
  test.each(Object.entries(forms))('%s: outlasts the end of the app, until it is sent', async (_, form) => {
    await findAgain(form, await enter(form));
    await form.send();
    await screen.findAllByText(form.success);
    if (form.isKept !== true) pressBack(); // the screen has stayed
    await waitFor(() => expect(storage.getString(DRAFTS_KEY)).toBe('[]'));
  });
