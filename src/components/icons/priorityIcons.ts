import { IconPriorityHigh } from './IconPriorityHigh';
import { IconPriorityLow } from './IconPriorityLow';
import { IconPriorityMedium } from './IconPriorityMedium';

/** By the letter of a priority. */
export const priorityIcons: Record<string, typeof IconPriorityLow | undefined> = {
  L: IconPriorityLow,
  M: IconPriorityMedium,
  H: IconPriorityHigh,
};
