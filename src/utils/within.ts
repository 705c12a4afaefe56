import { NoAnswer } from './refusal';

/** An answer that takes longer than this (in ms) counts as none. */
export function within<Answer>(time: number, answer: Promise<Answer>) {
  let timer: ReturnType<typeof setTimeout>;
  const silence = new Promise<never>((_, reject) => (timer = setTimeout(() => reject(new NoAnswer({})), time)));
  return Promise.race([answer, silence]).finally(() => clearTimeout(timer));
}
