// `shapes.js` is not kept in the repository: scripts/shapes.js writes it from the declarations' types.

/** What a value may be. Other shapes are named by their place in `shapes`. */
export type Shape = {
  /** s: text, n: a number, b: true or false, 0: null, u: absent, *: anything. */
  is: string;
  /** The value may be a list, with rows of this shape. */
  rows?: number;
  /** The value may be a record, with fields of these shapes. */
  fields?: Record<string, number>;
  /** The value may be a record under keys of the service's choice, with entries of this shape. */
  entries?: number;
};

export const shapes: Shape[];

/** The key is the address as a declaration writes it. */
export const replyShapes: Partial<Record<string, number>>;
