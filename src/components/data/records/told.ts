import { dayText } from '@/utils/dateTexts';
import { commonFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { uniqueBy } from '@/utils/uniqueBy';
import type { AnyKind } from './kinds';

// What its user hears of an earlier request.

export const mayBeStored = ({ isShownNowhere }: AnyKind, says = '') =>
  `${says || commonFailure}\nHệ thống có thể đã ghi nhận${isShownNowhere ? '' : ', hãy kiểm tra trước khi gửi lại'}.`;

/** How much of what stands on the screen was not sent then. What is called unsent is sent again. */
const unsentTexts = {
  all: '\nNội dung trên màn hình chưa được gửi.',
  rest: '\nPhần còn lại trên màn hình chưa được gửi.',
  nothing: '',
};

/** For whoever has changed something since, or comes from a new form: success would be said of the wrong thing. */
export const storedEarlier = (at: number, how = '', unsent: keyof typeof unsentTexts = 'all') =>
  `Lần gửi lúc ${dayText(at, 'HH:mm DD/MM')} đã được ghi nhận${how && `: ${how}`}.${unsentTexts[unsent]}`;

export const minuteOf = (time: number) => Math.floor(time / 60_000);

/** The same of several. What was sent together is told together. */
export const allStoredEarlier = (presses: { at: number; how: string }[]) =>
  uniqueBy(presses, ({ at }) => minuteOf(at))
    .map(({ at }) => {
      const together = presses.filter((one) => minuteOf(one.at) === minuteOf(at));
      return storedEarlier(at, together.map(({ how }) => how).join('; '));
    })
    .join('\n');

/** What was sent earlier is stored, and what was asked for now has not been sent. */
export class StoredEarlier extends Refusal {
  constructor(
    private readonly says: string,
    next: string,
    readonly args: unknown[],
    /** When that was, by the phone's time. */
    readonly at: number,
    readonly row?: unknown,
    /** It was sent from the same form, and changed since. */
    readonly isChanged = false,
    /** Nothing stands on the screen that was not sent then. */
    readonly isAll = false,
  ) {
    super(`${says} ${next}`.trim());
  }

  /** The same, with another way to go on. */
  leadingTo = (next: string) => new Refusal(`${this.says} ${next}`);
}

/**
 * For the `catch` of a form of whose records one is enough: what was changed since a lost answer goes into the stored
 * one. `take` keeps that for the next press, unless it can no longer be changed.
 */
export const changeStored =
  <Row, Args extends unknown[] = unknown[]>(take: (row: Row, sent: Args) => boolean, next: string) =>
  (error: unknown): never => {
    if (error instanceof StoredEarlier && error.isChanged && error.row && take(error.row as Row, error.args as Args))
      throw error.leadingTo(next);
    throw error;
  };
