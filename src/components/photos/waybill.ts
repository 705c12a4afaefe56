/** A bill's code, or several codes of one bill. */
export type ExpectedCode = string | string[];

/** Of a single code, a part is enough: bills carry theirs with and without a suffix. */
export function matches(read: string, expected?: ExpectedCode) {
  if (!read || !expected) return false;
  return Array.isArray(expected) ? expected.includes(read) : expected.includes(read);
}
