/**
 * The face of every text: it has all Vietnamese letters. It is one family of four weights, so that `fontWeight` means
 * the same everywhere. Native builds carry its files (see expo-font in app.json), which costs no time at the start.
 */
export const face = 'Be Vietnam Pro';
