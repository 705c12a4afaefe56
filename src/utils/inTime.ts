const patience = 15_000;

/** What is asked of a device, such as a printer that is switched off, may never be answered: it then fails. */
export async function inTime<Result>(work: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The device does not answer')), patience);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}
