export { BackHandler } from 'react-native';

/** A phone has no history beside its Back key. */
export const onHistoryBack = (_listener: () => boolean | void) => () => {};
