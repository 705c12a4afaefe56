/*
 * Builds style entries from short lists of numbers and holds the layout entries that style sheets
 * spread into their own. The generators return plain objects whose keys join a name and a size,
 * typed so that a misspelt key fails the type check. A sheet may spread `layoutHelpers` and then
 * call a generator with the same name to add further sizes; where a key occurs twice, the later
 * spread wins.
 */
import type { TextStyle, ViewStyle } from 'react-native';

import { BrandColors } from './BrandColors';
import { ColorPalette } from './ColorPalette';

/**
 * The brand table is spread last, so a key found in both tables takes the brand's colour.
 */
const colours = { ...ColorPalette, ...BrandColors };

/** A text in the face of the platform, of a size that does not follow the screen. */
export const text = (fontWeight: TextStyle['fontWeight'], fontSize: number, colour: keyof typeof colours) =>
  ({ fontWeight, fontSize, color: colours[colour] }) as TextStyle;

/** `sized('mt', 'marginTop', [5, 10])` gives `mt5` and `mt10`. */
export function sized<Name extends string, Size extends number>(name: Name, property: string, sizes: Size[]) {
  // An empty list gives an empty object, and a repeated size still gives one key.
  const styles = sizes.map((size) => [`${name}${size}`, { [property]: size }]);
  // `Object.fromEntries` knows its keys only as strings; the cast brings back the exact names,
  // which callers rely on for completion and checks.
  return Object.fromEntries(styles) as Record<`${Name}${Size}`, ViewStyle>;
}

/** `widths([50])` gives `width50Percent`. */
export function widths<Size extends number>(sizes: Size[]) {
  // The value is a string such as '50%', measured against the parent. A bare 50 would be a fixed
  // width.
  const styles = sizes.map((size) => [`width${size}Percent`, { width: `${size}%` }]);
  return Object.fromEntries(styles) as Record<`width${Size}Percent`, ViewStyle>;
}

/** What both sheets of the warehouse screens hold. */
export const layoutHelpers = {
  textRight: { textAlign: 'right' },
  textCenter: { textAlign: 'center' },
  textLeft: { textAlign: 'left' },
  fl1: { flex: 1 },
  fullViewParent: { width: '100%', height: '100%' },

  row: { flexDirection: 'row' },
  rowCenter: { flexDirection: 'row', justifyContent: 'center' },
  rowBetween: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { flexDirection: 'column' },
  columnCenter: { flexDirection: 'column', justifyContent: 'center' },
  columnBetween: { flexDirection: 'column', justifyContent: 'space-between' },
  columnReverse: { flexDirection: 'column-reverse' },
  alignItemEnd: { alignItems: 'flex-end' },
  alignItemStart: { alignItems: 'flex-start' },

  ...sized('mt', 'marginTop', [0, 2, 3, 5, 8, 10, 11, 15, 20]),
  ...sized('mb', 'marginBottom', [0, 2, 3, 5, 10, 15, 20, 25, 40]),
  ...sized('ml', 'marginLeft', [5, 10, 20]),
  ...sized('mH', 'marginHorizontal', [16]),
  ...sized('p', 'padding', [10]),
  ...sized('pb', 'paddingBottom', [20]),
  ...sized('pr', 'paddingRight', [10]),
  ...sized('pH', 'paddingHorizontal', [16]),
  ...sized('pV', 'paddingVertical', [5, 10, 16]),
  ...widths([5, 6, 7, 8, 10, 15, 17, 20, 22, 23, 25, 27, 35, 40, 48, 50, 55, 60, 70, 73, 75, 77]),
  ...widths([80, 83, 85, 88, 90, 92, 93, 94, 95, 100]),

  shadow: {
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.29,
    shadowRadius: 10,
    elevation: 7,
  },
  lottieLoading: { width: 100, height: 100 },
} as const;
