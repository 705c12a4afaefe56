/*
 * Checks the rules for sizes, colours and shared layout against worked values. The expected sizes
 * hold only while the test window is at least 430 wide, since that is where `responsiveWidth`
 * stops growing.
 */
import { applyOpacity, ColorPalette, responsiveWidth, Spacings, SpacingsRW, textStyle } from '.';
import { GlobalStyles } from './GlobalStyles';
import { LayoutUtilityStyles } from './LayoutUtilityStyles';
import { TypographyStyles } from './TypographyStyles';

/** The tests' screen is wider than any phone: on a tablet texts grow no further than on the widest one. */
const scale = 430 / 375;

// Each row holds a label, the colour passed in and the colour expected back.
test.each([
  ['a key of the main table', 'red', '#EB5757'],
  ['a colour itself', '#001529', '#001529'],
  ['the text colour of that name, not the brand green', 'primary', '#3C454F'],
  ['the default', undefined, '#2a2a2a'],
] as const)('a text takes %s', (_, colour, color) => {
  // The weight goes in as the number 600 and must come out as a string. The size is 14 * 430 /
  // 375, about 16.05.
  expect(textStyle(14, 'medium', 600, colour)).toEqual({
    fontSize: 14 * scale,
    fontFamily: 'Roboto-Medium',
    fontWeight: '600',
    color,
  });
});

test('horizontal gaps follow the width of the screen, vertical ones do not', () => {
  expect(GlobalStyles.mTop16).toEqual({ marginTop: 16 });
  expect(GlobalStyles.mLeft16).toEqual({ marginLeft: responsiveWidth(16) });
  expect(responsiveWidth(16)).toBeCloseTo(16 * scale);
  // Each table has one step of its own, which must not leak into the other through the shared
  // part.
  expect(Object.keys(Spacings)).not.toContain('x26');
  expect(Object.keys(SpacingsRW)).not.toContain('x21');
});

test('the two sheets of the warehouse screens share their layout, not their texts', () => {
  expect(TypographyStyles.text_2_2_1_6).toEqual({ fontWeight: '500', fontSize: 17, color: '#001529' });
  expect(LayoutUtilityStyles.textTitle2).toEqual({ fontWeight: '700', fontSize: 16, color: ColorPalette.warning });
  expect(LayoutUtilityStyles.width50Percent).toEqual({ width: '50%' });
  // `mt5` comes from the shared helpers; the sizes of `mt` that TypographyStyles adds itself are
  // 16, 30 and 40.
  expect(LayoutUtilityStyles.mt5).toEqual(TypographyStyles.mt5);
});

test('a colour gets an opacity', () => {
  expect(applyOpacity('#FF8000', 0.5)).toBe('rgba(255, 128, 0, 0.5)');
});
