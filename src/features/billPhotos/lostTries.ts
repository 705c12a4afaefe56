import { allDoubts, forgetDoubt, keepDoubt, type Doubt } from '@/components/data/records/doubts';
import { allStoredEarlier } from '@/components/data/records/told';
import { userOf } from '@/platform/outbox/entries';
import { parseJson } from '@/utils/json';
import type { Finding, StepName } from './billSteps';

// Tries to take a bill through a step that have had no answer. They outlast a restart: their `args` hold what had been
// entered, once for each try in which that was something else.

/** The code under which a bill takes the step, and its own, if that is another one. */
export type Codes = [bill: string, ...names: string[]];

export const codesIn = ({ about, names = [] }: Doubt) => [about, ...names];

export const lostTryOf = (step: StepName, ...codes: string[]) =>
  allDoubts().find(
    (one) => one.kind === step && one.owner === userOf('QOV') && codesIn(one).some((code) => codes.includes(code)),
  );

export function rememberTry(step: StepName, [bill, ...names]: Codes, entered: string) {
  const at = Date.now();
  const known = lostTryOf(step, bill, ...names);
  const first = {
    id: `${step} ${bill} ${at}`,
    kind: step,
    owner: userOf('QOV'),
    about: bill,
    visit: '',
    since: at,
    at,
  };
  const args = [...new Set([...(known?.args ?? []), entered])];
  keepDoubt({ ...first, ...known, args, names: [bill, ...names] });
}

/** Forgets the tries of bills whose outcome the service has told. */
export function forgetTries(step: StepName, findings: Finding[]) {
  for (const { bill, isDone } of findings) {
    const known = isDone !== undefined && lostTryOf(step, bill);
    if (known) forgetDoubt(known);
  }
}

/**
 * What had been entered, to compare. It does not matter by which code the bill went, nor what some versions of the app
 * have kept beside it: their own number, and the transfer that follows from it.
 */
const enteredIn = (text: unknown) =>
  JSON.stringify(parseJson(String(text)), (name, value: unknown) =>
    ['bill', 'appVersion', 'transfer'].includes(name) ? undefined : value,
  );

/** How the user hears of bills that had taken the step already. */
export function tell(
  findings: Finding[],
  tryOf: (bill: string) => Doubt | undefined,
  textOf: (bill: string) => string,
) {
  const told = findings.filter(({ isDone, says }) => isDone && says);
  /** Bills that took the step in an earlier try, with other entries than now. */
  const others = told.flatMap(({ bill, says }) => {
    const known = tryOf(bill);
    const isOther = known?.args.some((text) => enteredIn(text) !== enteredIn(textOf(bill)));
    return isOther ? { bill, at: known!.at, args: known!.args, how: `${bill}, ${says}` } : [];
  });
  return {
    /** What the service says of the bills whose entries are the same as now. */
    says: told
      .filter(({ bill }) => !others.some((other) => other.bill === bill))
      .map(({ bill, says }) => `${bill}: ${says}`)
      .join('\n'),
    /** What the user has to read of the others: what was entered now is not stored. */
    changed: allStoredEarlier(others),
    /** What was entered for the others, in each of the tries that may be the one that counts. */
    tries: others.flatMap(({ args }) => args.map((text) => parseJson(String(text)))),
  };
}
