import type { ClearanceSection, ResignationValues } from '@/api/tickets/ticketValues';
import type { ClearingDepartment } from '@/constants/tickets';
import { amountOf } from '@/utils/numbers';

const isApproved = (entry: ResignationValues[string]): entry is ClearanceSection =>
  typeof entry === 'object' && entry?.isApproved === true;

export const hasCleared = ({ child }: ClearingDepartment, values?: ResignationValues) =>
  Object.keys(child).every((key) => isApproved(values?.[key]));

/** Every number of a section is an amount. Of its texts only `value` is one, which was typed. */
const amountIn = ([field, content]: [string, unknown]) => {
  if (field === 'value' && typeof content === 'string') return amountOf(content) || 0;
  return typeof content === 'number' && !field.includes('debtType') ? content : 0;
};

/** What somebody who leaves owes, by the approved sections. Below 0 it is the company that owes. */
export const clearanceTotal = (values: ResignationValues) =>
  Object.values(values)
    .filter(isApproved)
    .flatMap((section) => Object.entries(section).map((field) => amountIn(field) * (Number(section.debtType) || 1)))
    .reduce((sum, amount) => sum + amount, 0);
