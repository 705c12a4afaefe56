// `shapes.js` is not kept in the repository: scripts/shapes.js writes it from the declarations' types.

/** What a value may be. Other shapes are named by their place in `shapes`. */
export type Shape = {
  /** s: text, n: a number, b: true or false, 0: null, u: absent, *: anything. */
  is: string;
  /** It may be a list of these. */
  rows?: number;
  /** It may be a record with these. */
  fields?: Record<string, number>;
  /** It may be a record that has these under keys of the service's choice. */
  entries?: number;
};

export const shapes: Shape[];

/** By the address as a declaration writes it. */
export const replyShapes: Partial<Record<string, number>>;
