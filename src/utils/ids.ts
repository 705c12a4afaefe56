type Id = string | number;

/** Ids come as numbers or as text. One that is missing is nobody's. */
export const isSameId = (one?: Id | null, other?: Id | null) =>
  one != null && one !== '' && String(one) === String(other);
