import dayjs from 'dayjs';

import { dayOf } from '@/utils/days';

/** The morning, the afternoon, the whole day. */
export type DayPart = 'SA' | 'CH' | 'NN';

const wholeDay: DayPart[] = ['SA', 'CH', 'NN'];

/** What is ticked for a stored request. */
export const partsOf = (code?: string) => wholeDay.filter((part) => code === 'NN' || part === code);

/** The whole day never unticks itself. */
export function toggled(parts: DayPart[], part: DayPart) {
  if (part === 'NN') return wholeDay;
  return parts.includes(part) ? parts.filter((other) => other !== part) : [...parts, part];
}

export const halvesOf = (parts: DayPart[]) => parts.filter((part) => part !== 'NN');

/** How many days are asked for, and which part of them. Halves count on a single day only. */
export function extentOf(parts: DayPart[], days = 1): { total: number; code?: DayPart } {
  const halves = halvesOf(parts);
  if (days === 1 && halves.length === 1) return { total: 0.5, code: halves[0] };
  return { total: days, code: days > 1 || parts.length > 0 ? 'NN' : undefined };
}

/** Calendar days, the first and the last one counted. */
export function daysBetween(start?: string, end?: string) {
  const [first, last] = [dayOf(start), dayOf(end)];
  return first && last ? dayjs(last).diff(first, 'day') + 1 : undefined;
}
