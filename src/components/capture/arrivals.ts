/** A reader may miss a code that it sees for about so long. */
export const away = 1500;

/** Tells the codes that come into view from those that stay there, which a reader reports again and again. */
export function arrivals() {
  const lastSeen = new Map<string, number>();

  return {
    /** A code counts again only after it has been away. */
    isNew(code: string) {
      const before = lastSeen.get(code) ?? -Infinity;
      lastSeen.set(code, Date.now());
      return Date.now() - before > away;
    },
    /** The camera starts again: what it saw last may still lie there. */
    resume() {
      for (const code of lastSeen.keys()) lastSeen.set(code, Date.now());
    },
  };
}
