/*
 * Holds the theme's fixed values: a colour table, a size table and text presets built from both.
 * The presets take their font sizes from the size table and their heading colour from the colour
 * table, so a change there reaches them too. Everything is worked out once, when the module loads,
 * so the stored width and height do not follow a later rotation or resize.
 */
import { Dimensions } from 'react-native';

import { frameWidth } from './ResponsiveMetrics';

/**
 * This is the screen, while ResponsiveMetrics measures the window; on Android the two can differ
 * by the system bars. Only the width goes through `frameWidth`: in a browser 1920 wide,
 * `SIZES.width` is 430 while `SIZES.height` stays that of the whole screen.
 */
const screen = Dimensions.get('screen');

/** The colours of the theme. */
export const COLORS = {
  primary: '#00BA87',
  primaryLight: 'rgba(0,186,135,.15)',
  carddark: 'rgba(255,255,255,.1)',
  secondary: '#090A15',
  success: '#0ecb81',
  danger: '#ff4a5c',
  info: '#627EEA',
  warning: '#ffb02c',
  yellow: '#fff346',
  white: '#fff',
  dark: '#2f2f2f',
  light: '#E6E6E6',
  placeholder: '#A9A9A9',
  disable: '#ECECEC',
  title: '#20212D',
  text: '#909090',
  background: '#FCFBFC',
  card: '#fff',
  border: '#eee',
  darkTitle: '#fff',
  darkText: 'rgba(255,255,255,.6)',
  darkBackground: '#080912',
  darkCard: '#161724',
  darkBorder: '#252739',
} as const;

/** Fixed sizes: unlike those of ResponsiveMetrics, they do not follow the screen. */
export const SIZES = {
  font: 14,
  fontSm: 13,
  fontXs: 12,

  radius: 10,
  radius_lg: 20,
  radius_sm: 6,

  padding: 15,
  margin: 15,

  h1: 40,
  h2: 28,
  h3: 24,
  h4: 20,
  h5: 18,
  h6: 16,

  width: frameWidth(screen.width),
  height: screen.height,
  contentArea: { paddingTop: 70, paddingBottom: 150 },
};

/**
 * Shared by h1 to h6. It sets neither size nor line height, so spreading it last overrides
 * nothing.
 */
const heading = { fontFamily: 'Poppins-SemiBold', color: COLORS.title };

/** Text presets of fixed size. `fontMedium` and `fontBold` are laid over a sized one. */
export const FONTS = {
  font: { fontSize: SIZES.font, lineHeight: 20, fontFamily: 'Poppins-Regular' },
  fontSm: { fontSize: SIZES.fontSm, lineHeight: 18, fontFamily: 'Poppins-Regular' },
  fontXs: { fontSize: SIZES.fontXs, lineHeight: 14, fontFamily: 'Poppins-Regular' },
  h1: { fontSize: SIZES.h1, lineHeight: 48, ...heading },
  h2: { fontSize: SIZES.h2, lineHeight: 34, ...heading },
  h3: { fontSize: SIZES.h3, lineHeight: 28, ...heading },
  h4: { fontSize: SIZES.h4, lineHeight: 26, ...heading },
  h5: { fontSize: SIZES.h5, lineHeight: 24, ...heading },
  h6: { fontSize: SIZES.h6, lineHeight: 20, ...heading },
  fontMedium: { fontFamily: 'Poppins-Medium' },
  fontBold: { fontFamily: 'Poppins-SemiBold' },
};
