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
