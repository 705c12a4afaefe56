import { act, screen, waitFor } from '@testing-library/react-native';
import { allDoubts } from '@/components/data/records/doubts';
import { outbox } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';
import { letPass, setClock } from './clock';
import { haste } from './haste';
import { enter, findAgain, testKept, type KeptForm } from './kept';
import { breakLine, isOf, loseAnswer, loseRequest } from './line';
import { sandbox } from './setup';
import { pressBack } from './user';

/** A form that makes a record, or takes a step that must not happen twice, as its user works with it. */
export type Form = KeptForm & {
  make: { address: string };
  /** Changes something that was filled in. Without it, nothing can be changed. */
  change?: () => Promise<unknown>;
  /** What the user reads when there was no answer. */
  failure?: string | RegExp;
  /** How many the service has, where it refuses a repeat by itself. */
  stored?: () => number;
  /** Whether there can be only one such record, so that sending it again changes nothing. */
  isOnlyOne?: boolean;
  /** Success is the record itself, which shows as soon as it is known of. */
  showsItself?: boolean;
  /** What the user reads who fills it in anew, if that is no word of an earlier press. */
  storedAgain?: RegExp;
  /** Presses what changes the stored one, where another one would be one too many. */
  changeStored?: () => Promise<unknown>;
  /** What its screen shows once it is stored, where that leaves no form to be filled in anew. */
  whenStored?: string | RegExp;
  /** Whether the form lies in a sheet and leads on to another screen. The screen beneath then loads on the way back. */
  leadsOn?: boolean;
  /** The service does not list such records, so the user is told that it may be stored, and decides. */
  isNotListed?: boolean;
  /** Whether the form decides about a record that shows such steps: nothing is sent before that has been loaded. */
  needsLook?: boolean;
  /** Photos are taken for it, or something else is to follow it. */
  hasUploads?: boolean;
};

const mayBeStored = /Hệ thống có thể đã ghi nhận/;
const storedEarlier = /Lần gửi lúc .* đã được ghi nhận/;

/** How often the service has carried out what the form asks, and what it was asked for after the last time. */
function countStored({ make, stored }: Form) {
  const { fetch } = sandbox;
  const count = { stored: 0, loadsSince: 0 };
  sandbox.fetch = async (request: Request) => {
    const isMaking = isOf(make, request);
    const answer = await fetch(request);
    if (isMaking && answer.ok) Object.assign(count, { stored: stored?.() ?? count.stored + 1, loadsSince: 0 });
    else count.loadsSince++;
    return answer;
  };
  return count;
}

/** A message may say what the list beneath says as well. */
const read = (text: string | RegExp) => screen.findAllByText(text);

/** Presses again, as soon as the screen takes it. */
async function sendAgain(form: Form) {
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await form.send();
}

async function begin(form: Form) {
  await form.open();
  await form.fill();
}

// In the morning: forms refuse some hours, and midnight changes their day.
beforeEach(() => void setClock(new Date(new Date().setHours(10, 0, 0, 0))));

/** As after a restart, a minute later: only what the phone keeps is still known. */
async function beginAnew(form: Form) {
  letPass(1); // the services date a record to the second
  screen.unmount();
  await begin(form);
}

const failureOf = (form: Form) => read(form.isNotListed ? mayBeStored : (form.failure ?? commonFailure));

/** Sends it on a line that breaks before the answer comes, and is back when the user has read of it. */
async function loseIt(form: Form, lose = loseAnswer) {
  const mend = lose(form.make, { staysDown: true });
  await form.send();
  await failureOf(form);
  mend();
}

const nameOf = ({ method, url }: Request) => `${method} ${new URL(url).pathname}`;

/** Does something with each request. `isMade`: the form's own has gone before. */
function watch({ make }: Form, see: (request: Request, isMade: boolean) => Response | undefined | void) {
  const { fetch } = sandbox;
  let isMade = false;
  sandbox.fetch = async (request: Request) => {
    const answer = see(request, isMade);
    isMade ||= isOf(make, request);
    return answer ?? fetch(request);
  };
}

/** What must be true of every form: on a weak line, or with `TAPS=1` of one whose user taps on. */
export const testForms = (forms: Record<string, Form>) => (process.env.TAPS ? testTaps : testLine)(forms);

function testLine(forms: Record<string, Form>) {
  const rows = Object.entries(forms);
  const listed = rows.filter(([, form]) => !form.isNotListed);

  if (listed.length > 0)
    test.each(listed)('%s: stored, and the answer lost: the next press finds it', async (_, form) => {
      const count = countStored(form);
      await begin(form);
      await loseIt(form);
      await sendAgain(form);
      await read(form.success);
      expect(count.stored).toBe(1);
    });

  const changeable = listed.filter(([, form]) => form.change);
  if (changeable.length > 0)
    test.each(changeable)('%s: what was changed after a lost answer is never said to be stored', async (_, form) => {
      const count = countStored(form);
      await begin(form);
      await loseIt(form);
      await form.change!();
      await sendAgain(form);
      await read(storedEarlier);
      expect(count.stored).toBe(1);
      if (!form.showsItself) expect(screen.queryByText(form.success)).toBeNull();
      if (form.isOnlyOne) return;
      if (form.changeStored) {
        await sendAgain({ ...form, send: form.changeStored });
        await read(/^Cập nhật( .*)? thành công$/);
        return expect(count.stored).toBe(1);
      }
      await sendAgain(form);
      await read(form.success);
      await waitFor(() => expect(count.stored).toBe(2));
    });

  const repeatable = listed.filter(([, form]) => !form.isOnlyOne);
  if (repeatable.length > 0)
    test.each(repeatable)('%s: one that never arrived is sent, though its like is there', async (_, form) => {
      const count = countStored(form);
      await begin(form);
      await form.send();
      await read(form.success);
      await beginAnew(form);
      await loseIt(form, loseRequest);
      await sendAgain(form);
      await read(form.success);
      expect(count.stored).toBe(2);
    });

  test.each(rows)('%s: filled in anew after a lost answer, it is stored twice only on purpose', async (_, form) => {
    const count = countStored(form);
    const entered = form.isKept && (await enter(form));
    if (!entered) await begin(form);
    const mend = loseAnswer(form.make, { staysDown: true });
    let list: string | undefined; // what is asked first after the loss
    watch(form, (request, isMade) => void (isMade && (list ??= nameOf(request))));
    await form.send();
    await failureOf(form);
    mend();
    if (form.isNotListed) return expect(count.stored).toBe(1);
    if (form.whenStored) {
      screen.unmount();
      await form.open();
      return read(form.whenStored);
    }
    if (entered) await findAgain(form, entered);
    else await beginAnew(form);
    await form.send();
    await read(form.storedAgain ?? (form.isOnlyOne ? form.success : storedEarlier));
    expect(count.stored).toBe(1);
    if (form.isOnlyOne || form.storedAgain || form.needsLook) return;

    // Half an hour later another one is wanted, while the service fails on the list of such records, and on that alone.
    letPass(30);
    watch(form, (request, isMade) =>
      !isMade && nameOf(request) === list ? new Response('', { status: 500 }) : undefined,
    );
    await sendAgain(form);
    await read(form.success);
    expect(count.stored).toBe(2);
  });

  const kept = rows.filter(([, form]) => form.isKept);
  if (kept.length > 0) testKept(Object.fromEntries(kept));

  const proven = rows.filter(([, form]) => form.hasUploads);
  if (proven.length > 0)
    test.each(proven)(
      '%s: without a signal its photos are kept, and a corrected one replaces them',
      async (_, form) => {
        await begin(form);
        const mend = breakLine(() => 'request');
        await form.send();
        await read(/^Có lỗi xảy ra/);
        expect(outbox.all()).not.toEqual([]);
        mend();
        await form.change?.();
        await sendAgain(form);
        await waitFor(() => expect([outbox.all(), allDoubts()]).toEqual([[], []]));
      },
    );

  const left = rows.filter(([, form]) => !form.leadsOn);
  test.each(left)('%s: whoever goes back while it is sent finds it there', async (_, form) => {
    const count = countStored(form);
    const { fetch } = sandbox;
    let answer = () => {};
    const isAnswered = new Promise<void>((resolve) => (answer = resolve));
    sandbox.fetch = async (request: Request) => {
      const reply = await fetch(request);
      if (isOf(form.make, request)) await isAnswered;
      return reply;
    };
    await begin(form);
    await form.send();
    await waitFor(() => expect(count.stored).toBe(1));
    pressBack();
    const before = await quiet(count);
    await act(async () => answer());
    await waitFor(() => expect(count.loadsSince).toBeGreaterThan(before));
  });
}

/** How many loads there were once no more come. */
async function quiet(count: { loadsSince: number }) {
  let before = -1;
  while (before !== count.loadsSince) {
    before = count.loadsSince;
    await act(async () => void (await new Promise((resolve) => setTimeout(resolve, 50))));
  }
  return before;
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

function testTaps(forms: Record<string, Form>) {
  let before = 0;
  beforeEach(() => void letPass(30 * before++)); // no phone's clock goes back
  afterEach(() => jest.restoreAllMocks());

  test.each(Object.entries(forms))('%s: whoever taps on stores it once', async (_, form) => {
    await form.open();
    const count = countStored(form);
    const tapOn = haste();
    await form.fill();
    const { fetch } = sandbox;
    sandbox.fetch = (request: Request) => pause(800).then(() => fetch(request));
    await form.send();
    for (let taps = 1; taps < 4; taps++) {
      await act(() => pause(500));
      tapOn(taps);
    }
    await act(() => pause(2000));
    expect(count.stored).toBe(1);
  });
}
