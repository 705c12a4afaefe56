import { NoAnswer, tooLate } from './refusal';

/**
 * What takes longer than this (in ms) counts as unanswered: of a device, such as a printer that is switched off, nothing
 * may ever come.
 */
export async function inTime<Result>(work: Promise<Result>, patience = 15_000): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new NoAnswer({ code: tooLate })), patience);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}
