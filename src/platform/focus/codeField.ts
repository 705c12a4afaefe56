let withCursor: object | undefined;

/** Told by each field that a hardware scanner types into, when it gets the cursor and when it loses it. */
export function cursorInCodeField(field: object, isThere: boolean) {
  if (isThere) withCursor = field;
  else if (withCursor === field) withCursor = undefined;
}

export const hasCodeField = () => withCursor !== undefined;
