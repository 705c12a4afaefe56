/** What is asked of a device, such as a printer that is switched off, may never be answered: it then fails. */
export async function inTime<Result>(
  work: Promise<Result>,
  patience = 15_000,
  failure = new Error('The device does not answer'),
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(failure), patience);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}
