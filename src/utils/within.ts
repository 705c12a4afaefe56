import { inTime } from './inTime';
import { NoAnswer } from './refusal';

/** An answer that takes longer than this (in ms) counts as none. */
export const within = <Answer>(time: number, answer: Promise<Answer>) => inTime(answer, time, new NoAnswer({}));
