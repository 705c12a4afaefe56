import type { StyleSheet } from 'react-native';

/** As `StyleSheet.create`, but a browser looks at a style only when it is used: most of these long tables never are. */
export const styleTable: typeof StyleSheet.create = (styles) => styles;
