import { responsiveWidth } from './ResponsiveMetrics';

const shared = {
  x2: 2,
  x4: 4,
  x6: 6,
  x8: 8,
  x10: 10,
  x12: 12,
  x14: 14,
  x16: 16,
  x18: 18,
  x20: 20,
  x22: 22,
  x24: 24,
  x30: 30,
  x32: 32,
  x36: 36,
  x40: 40,
  x44: 44,
  x48: 48,
};

/** For vertical gaps. */
export const Spacings = { ...shared, x21: 21 };

const scaled = { ...shared, x26: 26 };

/** For horizontal gaps and those on all sides: they follow the width of the screen. */
export const SpacingsRW = Object.fromEntries(
  Object.entries(scaled).map(([key, value]) => [key, responsiveWidth(value)]),
) as typeof scaled;
