export type ContractTerm = { startDate: string | null; endDate: string | null };

/** The ends of a contract, from "first day, last day". One without an end is said to end in 1900. */
export function splitDates(term = ''): ContractTerm {
  const parts = term.split(',').map((part) => part.trim());
  const [start = '', end = ''] = parts;
  if (parts.length === 2) return { startDate: start, endDate: end.includes('1900') ? '' : end };
  return { startDate: start || null, endDate: end || null };
}
