// What time it is at the services. A phone's clock may be minutes off, and theirs date the records.

/** By how much the clock of each service was ahead at its last reply, by the setting that holds its address. */
const ahead = new Map<string, number>();

/** Takes the `Date` of a reply, which has whole seconds: the service's clock is never behind it. */
export function hearTime(baseUrl: string, date: unknown) {
  const time = Date.parse(String(date));
  if (time) ahead.set(baseUrl, time - Date.now());
}

/** What time it is there, or was when the phone's clock showed `shown`. */
export const timeAt = (baseUrl: string, shown = Date.now()) => shown + (ahead.get(baseUrl) ?? 0);
