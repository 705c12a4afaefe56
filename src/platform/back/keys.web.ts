const handlers: (() => boolean)[] = [];

// On its way down to a field, which keeps its keys to itself.
window.addEventListener('keydown', ({ key }) => key === 'Escape' && handlers.findLast((handler) => handler()), true);

/** As on a phone, with Escape in place of the Back key: the newest handler first, until one answers true. */
export const BackHandler = {
  addEventListener(_: string, handler: () => boolean) {
    handlers.push(handler);
    return { remove: () => void handlers.splice(handlers.indexOf(handler), 1) };
  },
};
