import { hasCodeField } from './codeField';

export { cursorInCodeField } from './codeField';

/** For a view that is pressed: the cursor stays in its field. */
export const keepsCursor = { onMouseDown: (event: Event) => event.preventDefault() };

/** Ends the editing of a field before something opens above it. Answers how to give the focus back afterwards. */
export function leaveFocus() {
  const before = document.activeElement;
  if (!(before instanceof HTMLElement)) return;
  before.blur();
  return () => {
    // What was covered can take the focus again from the next frame on.
    requestAnimationFrame(() => {
      if (document.activeElement === document.body) before.focus({ preventScroll: true });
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
    if (hasCodeField() && event.key !== 'Tab') return;
    event.preventDefault();
    event.stopPropagation();
  }
  window.addEventListener('keydown', swallow, true);
  return () => window.removeEventListener('keydown', swallow, true);
}
