import type { Doubt } from './doubts';

/** What can be learnt about an earlier request whose answer was lost. */
export type Fate =
  | 'stored'
  /** It may still arrive. */
  | 'missing'
  /** The service answers, but its list does not come, or does not tell the record from an older one. */
  | 'unclear'
  /** Nobody answers. */
  | 'silent';

/** What a press makes of an earlier request about the same thing. */
export type Verdict =
  /** The two have nothing to do with each other. */
  | 'leave'
  /** Its record is what is sent now. */
  | 'done'
  /** Its user hears that it is stored, and presses again for what stands on the screen. */
  | 'tell'
  /** What is sent now takes its place, with all that was to follow it. */
  | 'replace'
  /** Nothing goes before its fate is known. */
  | 'wait'
  /** Its user hears that it may be stored, and decides by the next press. */
  | 'ask';

export type Press = {
  visit: string;
  now: number;
  /** There can be only one such record. */
  isOnlyOne: boolean;
  /** It is taken out there, and may be repeated: nobody waits for what cannot be looked up. */
  isUrgent?: boolean;
};

const minutes = 60_000;
export const isRecent = ({ at }: Pick<Doubt, 'at'>, now: number) => now - at < 10 * minutes;

/** Whoever presses again in the same form so soon means the same record, also when something has been changed. */
export const isSamePress = (doubt: Pick<Doubt, 'visit' | 'at'>, { visit, now }: Pick<Press, 'visit' | 'now'>) =>
  doubt.visit === visit && isRecent(doubt, now);

/** `isLike`: its content is sent again. */
export function judge(
  doubt: Pick<Doubt, 'visit' | 'at' | 'isAsked'>,
  fate: Fate,
  isLike: boolean,
  press: Press,
): Verdict {
  const isSame = press.isOnlyOne || isSamePress(doubt, press);
  if (fate === 'stored') return isLike && isSame ? 'done' : 'tell';
  if (!isLike && !isSame) return 'leave';
  if (fate === 'missing' || press.isUrgent) return 'replace';
  // Who has gone to look, and enters the same anew, may mean another one.
  if (doubt.isAsked) return isSame ? 'replace' : 'leave';
  return fate === 'silent' && isRecent(doubt, press.now) ? 'wait' : 'ask';
}
