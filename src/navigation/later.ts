let arrived: typeof import('./everythingElse') | undefined;

/** What need not be there at the start: `const { logInToScan } = await later()`. On a phone it comes at once. */
export const later = async () => (arrived ??= await import('./everythingElse'));

export const hasArrived = () => arrived;
