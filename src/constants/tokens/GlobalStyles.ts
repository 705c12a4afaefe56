import type { ViewStyle } from 'react-native';

import { ColorPalette } from './ColorPalette';
import { deviceHeight, deviceWidth, isIOS, responsiveHeight, responsiveWidth, textStyle } from './ResponsiveMetrics';
import { Spacings, SpacingsRW } from './Spacings';
import { styleTable } from './styleTable';

const shadow = (across: number, down: number, shadowOpacity: number, shadowRadius: number, elevation: number) => ({
  shadowColor: ColorPalette.shadow,
  shadowOffset: { width: across, height: down },
  shadowOpacity,
  shadowRadius,
  elevation,
});

/** Vertical gaps are the same on every phone, the others follow its width. */
const sides = {
  margin: { property: 'margin', scale: SpacingsRW },
  mLeft: { property: 'marginLeft', scale: SpacingsRW },
  mTop: { property: 'marginTop', scale: Spacings },
  mRight: { property: 'marginRight', scale: SpacingsRW },
  mBottom: { property: 'marginBottom', scale: Spacings },
  mVertical: { property: 'marginVertical', scale: Spacings },
  mHorizontal: { property: 'marginHorizontal', scale: SpacingsRW },
  padding: { property: 'padding', scale: SpacingsRW },
  pLeft: { property: 'paddingLeft', scale: SpacingsRW },
  pTop: { property: 'paddingTop', scale: Spacings },
  pRight: { property: 'paddingRight', scale: SpacingsRW },
  pBottom: { property: 'paddingBottom', scale: Spacings },
  pVertical: { property: 'paddingVertical', scale: Spacings },
  pHorizontal: { property: 'paddingHorizontal', scale: SpacingsRW },
};

type Step = 4 | 8 | 12 | 16 | 20 | 24;

/** `gaps(['mTop'], [4, 8])` gives `mTop4` and `mTop8`. */
function gaps<Side extends keyof typeof sides, Size extends Step>(names: Side[], sizes: Size[]) {
  const styles = names.flatMap((name) =>
    sizes.map((size) => [`${name}${size}`, { [sides[name].property]: sides[name].scale[`x${size}`] }]),
  );
  return Object.fromEntries(styles) as Record<`${Side}${Size}`, ViewStyle>;
}

/** Lifts the text to the middle of its button. */
const floatButtonLift = isIOS() ? (deviceHeight() >= 812 ? 6 : 3) : -4;

/** Layout, money texts, shadows, margins and paddings. */
export const GlobalStyles = styleTable({
  hide: { display: 'none' },
  flexCenter: { justifyContent: 'center', alignItems: 'center' },
  row: { flexDirection: 'row' },
  flexRow: { flexDirection: 'row', alignItems: 'center' },
  flexRowSpaceBetween: { flexDirection: 'row', justifyContent: 'space-between' },
  flex: { flex: 1 },
  alignLeft: { textAlign: 'left' },
  img: { width: '100%', height: '100%' },
  halfWidthWrapper: { width: deviceWidth() / 2 },
  widthGrid2: { width: (deviceWidth() - 40) / 2 },
  placeHolderListStyle: {
    backgroundColor: ColorPalette.white,
    paddingVertical: responsiveHeight(8),
    paddingHorizontal: responsiveWidth(16),
    width: deviceWidth(),
    alignSelf: 'center',
    justifyContent: 'flex-start',
    alignItems: 'center',
  },

  greenMoney: { color: ColorPalette.primary },
  redMoney: { color: ColorPalette.secondary2 },
  amountInputPrefixCurrency: {
    ...textStyle(20, 'medium', 600, ColorPalette.redMoney),
    textDecorationLine: 'underline',
  },
  floatButtonText: {
    height: responsiveHeight(26),
    textAlignVertical: 'center',
    marginTop: responsiveHeight(floatButtonLift),
  },

  shadow0: { ...shadow(0, 0, 0, 0, 0), shadowColor: 'transparent' },
  shadow: shadow(0, 2, 0.05, 1, 1),
  shadow2: shadow(2, 2, 0.1, 4, 2),
  shadow4: shadow(2, 4, 0.1, 4, 4),
  shadow8: shadow(4, 8, 0.1, 4, 8),
  shadow4Revert: shadow(-2, 4, 0.1, 4, 8),
  addBtnShadow: { ...shadow(2, 2, 0.6, 4, 4), shadowColor: '#000', borderWidth: 1, borderColor: 'transparent' },

  ...gaps(['margin', 'mLeft', 'mTop', 'mRight', 'mBottom'], [4, 8, 12, 16, 20]),
  ...gaps(['mVertical', 'mHorizontal'], [4, 8, 12, 16]),
  ...gaps(['padding', 'pLeft', 'pTop', 'pRight', 'pBottom', 'pVertical', 'pHorizontal'], [12, 16]),
  ...gaps(['padding', 'pLeft', 'pTop', 'pBottom', 'pVertical'], [8]),
  ...gaps(['pTop'], [4, 20]),
  ...gaps(['pBottom'], [24]),
  ...gaps(['pHorizontal'], [20]),
});
