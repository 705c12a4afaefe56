import type { StepName } from './billSteps';

const takenAt = new Map<string, number>();

export const tellTaken = (step: StepName, bills: string[]) =>
  bills.forEach((bill) => takenAt.set(`${step} ${bill}`, Date.now()));

/**
 * A list of what is due, without the bills that have taken the step since it was loaded: whoever comes back from one does
 * not find it there again when no new list arrives.
 */
export function withoutTaken<Bill, List extends { items: Bill[]; loadedAt: number }>(
  step: StepName,
  list: List & { items: Bill[] },
  codesOf: (bill: Bill) => (string | undefined)[],
) {
  const isTaken = (code?: string) => (takenAt.get(`${step} ${code}`) ?? 0) > list.loadedAt;
  const left = () => list.items.filter((bill) => !codesOf(bill).some(isTaken));
  // An unchanged list is handed back as it is: otherwise thousands of rows would be drawn anew.
  const isCurrent = [...takenAt.values()].every((at) => at <= list.loadedAt);
  return isCurrent ? list : { ...list, items: left() };
}
