/*
 * Holds the styles and colours of the fields as one table, from which SelectBase takes a row by
 * its name. Most rows are made from another by spreading it and replacing parts, so what comes
 * later in an object wins and a base has to be declared above the rows that use it. The responsive
 * sizes are worked out once, when the module is loaded.
 */
import type { TextStyle, ViewStyle } from 'react-native';

import {
  BrandColors,
  ColorPalette,
  COLORS,
  GlobalStyleSheet,
  responsiveFont,
  responsiveHeight,
  responsiveWidth,
  SIZES,
  textStyle,
} from '@/constants/tokens';

/**
 * With the label on the edge, SelectBase leaves out the hint of a field that has a label: an empty
 * one in the outlined look shows only its label.
 */
export type Look = {
  /** The label stands on the upper edge of the box, above the box, or in it above the text. */
  labelPlace: 'edge' | 'above' | 'inside';
  label: TextStyle;
  /** What follows the label of a required field. */
  mark: { text: string; color?: string };
  box: ViewStyle;
  /**
   * Colours of the border. `active` may be missing, so whoever reads it needs a fallback.
   */
  edge: { rest: string; active?: string; error: string };
  readOnly: ViewStyle;
  /**
   * SelectBase turns the vertical padding into a margin, taking `paddingVertical` or else
   * `padding`: the 14 of outlined becomes a margin of 14 above and below. A padding given only as
   * `paddingTop` or `paddingBottom` would be lost there, as both are set to 0.
   */
  text: TextStyle;
  /**
   * A colour, not the hint itself.
   */
  placeholder: string;
  /** The hint of a field to choose from, where it differs. */
  selectPlaceholder?: string;
  message: TextStyle;
  error: string;
  info: string;
  /** Whether the line of the error stands there without a text too. */
  keepsErrorLine?: boolean;
};

/** What a thumb needs, inside an edge. */
const least = 46;

/**
 * Shared by outlined and bordered, and through bordered by the looks built on it; only the form
 * look brings its own.
 */
const message = { fontSize: SIZES.fontXs, paddingHorizontal: 12, paddingVertical: 4 };

/** The forms of the fleet, trip, HR and CRM screens. */
const outlined: Look = {
  labelPlace: 'edge',
  label: { fontSize: SIZES.fontXs },
  mark: { text: ' *' },
  box: { minHeight: 48, borderWidth: 1, borderRadius: 12, backgroundColor: ColorPalette.white },
  edge: { rest: ColorPalette.primary, active: ColorPalette.primary, error: ColorPalette.error },
  readOnly: { backgroundColor: ColorPalette.background },
  text: { fontSize: SIZES.font, fontWeight: '500', color: ColorPalette.black, padding: 14 },
  placeholder: ColorPalette.placeHolder,
  message,
  error: ColorPalette.error,
  info: ColorPalette.secondaryText,
};

/**
 * The base of all looks but outlined and form, directly or through search and scan, so a change
 * here reaches every one that does not replace the part. That includes the error line that is kept
 * without a text. The height follows the screen but never falls below 46: if responsiveHeight(50)
 * gave 42, the box would still get 46.
 */
const bordered: Look = {
  labelPlace: 'above',
  label: { ...textStyle(13, 'regular', 400, ColorPalette.black), paddingBottom: responsiveHeight(5) },
  mark: { text: ' (*)', color: ColorPalette.secondary2 },
  box: {
    minHeight: Math.max(least, responsiveHeight(50)),
    borderWidth: responsiveWidth(1),
    borderRadius: responsiveWidth(11),
    backgroundColor: ColorPalette.white,
  },
  edge: { rest: ColorPalette.border, active: ColorPalette.primary, error: ColorPalette.secondary2 },
  readOnly: { backgroundColor: ColorPalette.gray, opacity: 0.8 },
  text: { ...textStyle(14, 'regular', 400, BrandColors.black), paddingVertical: 8, paddingHorizontal: 15 },
  placeholder: BrandColors.placeholder,
  message,
  error: ColorPalette.secondary2,
  info: ColorPalette.secondaryText,
  keepsErrorLine: true,
};

/**
 * A spread copies only the outer level, so label, box, edge and text are each spread again; a
 * label with nothing but its colour would lose its size and its room below. `readOnly` is replaced
 * whole and therefore repeats the opacity.
 */
const borderedDark: Look = {
  ...bordered,
  label: { ...bordered.label, color: ColorPalette.white },
  box: { ...bordered.box, backgroundColor: ColorPalette.inputdarkmode },
  edge: { ...bordered.edge, active: ColorPalette.yellow1 },
  readOnly: { backgroundColor: ColorPalette.darkmodedisable, opacity: 0.8 },
  text: { ...bordered.text, color: BrandColors.white },
};

/** The courier's forms. */
const form: Look = {
  labelPlace: 'above',
  label: { fontSize: SIZES.fontXs, color: COLORS.title, marginBottom: 6 },
  mark: { text: ' *' },
  box: {
    ...GlobalStyleSheet.formControl,
    ...GlobalStyleSheet.shadow,
    height: 'auto',
    minHeight: least,
    backgroundColor: COLORS.card,
  },
  edge: { rest: ColorPalette.borderColor, error: 'red' }, // seen in the sun and on a white card
  readOnly: { backgroundColor: COLORS.disable },
  text: { fontSize: SIZES.font, fontWeight: '500', color: COLORS.title, paddingVertical: 10, paddingHorizontal: 16 },
  placeholder: COLORS.placeholder,
  selectPlaceholder: COLORS.title,
  message: { fontSize: SIZES.fontXs, marginBottom: 10 },
  error: 'red',
  info: 'green',
};

/** The logins. */
const card: Look = {
  ...bordered,
  labelPlace: 'inside',
  label: { fontSize: 13, color: BrandColors.black, paddingLeft: 15, paddingTop: 5 },
  mark: { text: ' *', color: 'red' },
  box: { ...bordered.box, borderWidth: 1, backgroundColor: BrandColors.white },
  edge: { rest: ColorPalette.Neutral_2_3, active: ColorPalette.Neutral_2_3, error: ColorPalette.secondary2 },
  readOnly: { backgroundColor: '#E7E7E7' },
  text: { fontSize: responsiveFont(14), fontWeight: '500', color: BrandColors.black, paddingHorizontal: 14 },
};

/** The first row of a list sheet. */
const search: Look = {
  ...bordered,
  box: { minHeight: least, paddingHorizontal: responsiveWidth(12), backgroundColor: ColorPalette.background },
  text: { ...textStyle(14, 'regular', 400, ColorPalette.black), paddingVertical: 8, paddingHorizontal: 6 },
  placeholder: ColorPalette.blackText3,
};

/** Under the title of a header. */
const header: Look = {
  ...search,
  box: {
    minHeight: Math.max(least, responsiveHeight(48)),
    paddingHorizontal: responsiveWidth(4),
    borderRadius: responsiveHeight(8),
    backgroundColor: ColorPalette.whiteOpacityx50,
  },
  text: { ...textStyle(15, 'regular', 400, ColorPalette.black), paddingHorizontal: 12 },
  placeholder: ColorPalette.shadow,
};

/** Between the buttons of a header, where the hint needs all the room. */
const narrow: Look = {
  ...search,
  box: { minHeight: least, borderRadius: 8, backgroundColor: ColorPalette.white },
  text: { ...textStyle(14, 'regular', 400, ColorPalette.black), paddingLeft: 8 },
  placeholder: ColorPalette.shadow,
};

/**
 * The minimum height comes after the spread and so replaces the one that grows with the screen.
 */
const scan: Look = {
  ...bordered,
  box: { ...bordered.box, minHeight: least, borderRadius: responsiveWidth(6) },
  text: { ...bordered.text, fontWeight: '500' },
};

/**
 * Built on scan and not on borderedDark, so the edge, the placeholder and the read-only box are
 * those of bordered.
 */
const scanDark: Look = {
  ...scan,
  box: { ...scan.box, backgroundColor: ColorPalette.darkmode },
  text: { ...scan.text, color: ColorPalette.white },
};

/** The warehouse app. */
const warehouse: Look = {
  ...bordered,
  label: { fontSize: 15, fontWeight: '500', color: BrandColors.neutral_2_1, paddingBottom: 6 },
  mark: { text: ' *', color: BrandColors.accent_4_2 },
  edge: { ...bordered.edge, rest: BrandColors.neutral_2_3, active: undefined },
  readOnly: { backgroundColor: BrandColors.custom1_s },
  text: { fontSize: 16, fontWeight: '500', color: BrandColors.neutral_2_1, paddingVertical: 8, paddingHorizontal: 10 },
};

/**
 * The keys are the names that fields pass as `look`, such as the two that SelectField chooses
 * between.
 */
export const looks = {
  warehouse,
  outlined,
  bordered,
  borderedDark,
  form,
  card,
  search,
  header,
  narrow,
  scan,
  scanDark,
};
