const digit = (count: number, first = 0) => (first + Math.floor(Math.random() * count)).toString(16);

/** A random name, in the form of version 4. It is no secret. */
export const uuid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (mark) => (mark === 'x' ? digit(16) : digit(4, 8)));
