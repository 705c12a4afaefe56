import { act, screen, waitFor } from '@testing-library/react-native';
import { queries } from '@/components/data/queries';
import { changedMeanwhile, goneMeanwhile } from '@/components/data/useChange';
import { letPass, watchVisits } from './clock';
import { isOf, loseAnswer, loseRequest } from './line';
import { sandbox } from './setup';

/** A screen that changes a record which was loaded before, or decides about it, as its user works with it. */
export type Change = {
  change: { address: string };
  /** The record as the service keeps it: a colleague changes it there. */
  stored: () => object;
  /** Opens the screen and waits for the record. */
  open: () => unknown;
  /** What the user changes. Without it he only decides. */
  edit?: () => Promise<unknown>;
  send: () => Promise<unknown>;
  /** What the user reads once it is stored. */
  success: string | RegExp;
  /** What the record holds then. */
  becomes: object;
  /** Whether it is a step that is taken once. Its lost answers are tested in the folder's `forms.test.tsx`. */
  isMade?: boolean;
  /** What a colleague has changed meanwhile: elsewhere in the record, in the same field, or what the press rests on. */
  elsewhere?: object;
  same?: object;
  standing?: object;
};

const news = new RegExp(`${changedMeanwhile}|${goneMeanwhile}`);
const read = (text: string | RegExp) => screen.findAllByText(text);

/** How often the service has been asked for the change. */
function countSent({ change }: Change) {
  const { fetch } = sandbox;
  const count = { sent: 0 };
  sandbox.fetch = (request: Request) => {
    if (isOf(change, request)) count.sent++;
    return fetch(request);
  };
  return count;
}

async function begin(one: Change) {
  await one.open();
  await one.edit?.();
  return countSent(one);
}

/** What must be true of every screen that changes a record on which colleagues work, too. */
export function testChanges(changes: Record<string, Change>) {
  const rows = Object.entries(changes);
  const rowsWith = (name: keyof Change) => rows.filter(([, one]) => one[name]);
  const each = (name: keyof Change) => (rowsWith(name).length > 0 ? test.each(rowsWith(name)) : () => undefined);

  each('elsewhere')('%s: what a colleague has changed elsewhere in the record stays', async (_, one) => {
    await begin(one);
    Object.assign(one.stored(), one.elsewhere);
    await one.send();
    await read(one.success);
    expect(one.stored()).toMatchObject({ ...one.elsewhere, ...one.becomes });
  });

  each('same')('%s: a colleague has changed the same while the phone slept, which is said once', async (_, one) => {
    const wake = watchVisits();
    const count = await begin(one);
    Object.assign(one.stored(), one.same);
    letPass(2);
    wake();
    jest.useRealTimers();
    await act(() => new Promise((resolve) => setTimeout(resolve)));
    await waitFor(() => expect(queries.isFetching()).toBe(0)); // the page may have loaded anew, beneath what was entered
    await one.send();
    await read(news);
    expect(one.stored()).toMatchObject(one.same!);
    expect(count.sent).toBe(0);

    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    await one.send();
    await read(one.success);
    expect(one.stored()).toMatchObject(one.becomes);
  });

  each('standing')('%s: a colleague has changed what it rests on, and nothing is sent', async (_, one) => {
    const count = await begin(one);
    Object.assign(one.stored(), one.standing);
    await one.send();
    await read(news);
    expect(one.stored()).toMatchObject(one.standing!);
    expect(count.sent).toBe(0);
  });

  const steps = rowsWith('standing').filter(([, one]) => one.isMade);
  if (steps.length > 0)
    test.each(steps)('%s: a colleague has changed what it rests on since a try that got lost', async (_, one) => {
      const count = await begin(one);
      loseRequest(one.change);
      await one.send();
      await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
      const { sent } = count;
      Object.assign(one.stored(), one.standing);
      await one.send();
      await read(news);
      expect(one.stored()).toMatchObject(one.standing!);
      expect(count.sent).toBe(sent);
    });

  const updates = rows.filter(([, one]) => !one.isMade);
  if (updates.length === 0) return;
  test.each(updates)('%s: done, though its answer was lost', async (_, one) => {
    const count = await begin(one);
    loseAnswer(one.change);
    await one.send();
    await read(one.success);
    expect(one.stored()).toMatchObject(one.becomes);
    expect(count.sent).toBe(1);
  });
}
