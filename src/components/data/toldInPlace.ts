const inPlace = new WeakSet<Error>();

/** A list tells its failure where its rows stand. A message would read like the failure of what was just done. */
export const tellInPlace = (error: Error) => void inPlace.add(error);

export const isToldInPlace = (error: Error) => inPlace.has(error);
