import { codeField } from './codeField';

export { cursorInCodeField, type CodeField } from './codeField';

/** For a view that is pressed: the cursor stays in its field. A field inside it can still be touched. */
export const keepsCursor = {
  onMouseDown: (event: Event) => {
    if (!(event.target as Element).closest('input, textarea')) event.preventDefault();
  },
};

/**
 * Ends the editing of a field before something opens above it. Answers how to give the focus back afterwards. What is
 * covered loses it here, so a field that takes codes is told what a scanner types on.
 */
export function leaveFocus() {
  const before = document.activeElement;
  if (!(before instanceof HTMLElement)) return;
  const field = codeField();
  const isFree = () => document.activeElement === document.body;
  function tell({ key }: KeyboardEvent) {
    if (isFree() && (key.length === 1 || key === 'Enter')) field?.hear(key);
  }
  before.blur();
  if (field) window.addEventListener('keydown', tell);
  return () => {
    // What was covered can take the focus again from the next frame on.
    requestAnimationFrame(() => {
      window.removeEventListener('keydown', tell);
      if (isFree()) before.focus({ preventScroll: true });
    });
  };
}

/**
 * Lets no key through but Back and the browser's own, and what is typed into a field for codes; the cursor stays where
 * it is. Answers how to end that.
 */
export function holdKeys() {
  function swallow(event: KeyboardEvent) {
    if (/^(Escape|F\d+)$/.test(event.key) || event.ctrlKey || event.metaKey || event.altKey) return;
    if (codeField() && event.key !== 'Tab') return;
    event.preventDefault();
    event.stopPropagation();
  }
  window.addEventListener('keydown', swallow, true);
  return () => window.removeEventListener('keydown', swallow, true);
}
