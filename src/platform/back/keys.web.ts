const handlers: (() => boolean)[] = [];

// Heard before the field with the cursor, which keeps its keys to itself.
window.addEventListener('keydown', ({ key }) => key === 'Escape' && handlers.findLast((handler) => handler()), true);

/** As on a phone, with Escape in place of the Back key: the newest handler first, until one answers true. */
export const BackHandler = {
  addEventListener(_: string, handler: () => boolean) {
    handlers.push(handler);
    return { remove: () => void handlers.splice(handlers.indexOf(handler), 1) };
  },
};

/** Hears the browser's own Back, and keeps the page where it is. Answers how to stop. */
export function onHistoryBack(listener: () => boolean | void) {
  const history = window.navigation as Navigation | undefined; // older browsers have none
  function stay(event: NavigateEvent) {
    if (event.navigationType !== 'traverse' || !event.userInitiated || !event.cancelable) return;
    if (listener() !== false) event.preventDefault();
  }
  history?.addEventListener('navigate', stay);
  return () => history?.removeEventListener('navigate', stay);
}
