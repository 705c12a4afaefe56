import { ear } from './ear';

export { ear };

const isField = ({ target }: Event) => !!(target as Element).closest('input, textarea');
const isEar = (element: unknown) => element === ear.current;

/** For a view that is pressed: the cursor stays in its field. A field inside it can still be touched. */
export const keepsCursor = {
  onMouseDown: (event: Event) => {
    if (!isField(event)) event.preventDefault();
  },
};

/** For a view around everything. While codes are taken, only the touch of another field takes the cursor, as on a phone. */
export const keepsEar = {
  onMouseDown: (event: Event) => {
    if (ear.current) keepsCursor.onMouseDown(event);
  },
};

/** What its user types into, or has come to with the keyboard. */
function withCursor() {
  const element = document.activeElement;
  return element instanceof HTMLElement && !isEar(element) && element.matches(':focus-visible') ? element : undefined;
}

/** Gives the cursor to the scanner, unless a field that is seen has it. */
export function listen() {
  if (!withCursor()) ear.current?.focus();
}

/** Ends the editing of a field, such as before something opens above it. Answers how to give the focus back afterwards. */
export function leaveFocus() {
  const before = withCursor();
  before?.blur();
  ear.current?.focus();
  return () => {
    // What was covered can take the focus again from the next frame on.
    requestAnimationFrame(() => {
      if (!withCursor()) before?.focus({ preventScroll: true });
    });
  };
}

/** Lets no key through but Back, the browser's own and a scanner's. Answers how to end that. */
export function holdKeys() {
  const giveBack = ear.current ? leaveFocus() : undefined;
  function swallow(event: KeyboardEvent) {
    if (/^(Escape|F\d+)$/.test(event.key) || event.ctrlKey || event.metaKey || event.altKey) return;
    if (isEar(event.target) && event.key !== 'Tab') return;
    event.preventDefault();
    event.stopPropagation();
  }
  window.addEventListener('keydown', swallow, true);
  return () => {
    window.removeEventListener('keydown', swallow, true);
    giveBack?.();
  };
}
