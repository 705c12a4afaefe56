/** A field that a hardware scanner types into. */
export type CodeField = {
  /** Ends its editing, as if the cursor had left it. */
  leave: () => void;
  /** Takes a key that was typed while something lay above it. */
  hear: (key: string) => void;
};

let withCursor: CodeField | undefined;

/** Told by each such field when it gets the cursor and when it loses it. */
export function cursorInCodeField(field: CodeField, isThere: boolean) {
  if (isThere) withCursor = field;
  else if (withCursor === field) withCursor = undefined;
}

export const codeField = () => withCursor;
