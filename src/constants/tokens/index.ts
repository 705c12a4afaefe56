// The long tables of styles are imported from their own files: the first screen does without them.
export * from './BrandColors';
export * from './ColorPalette';
export * from './FontFamilies';
export * from './GlobalStyleSheet';
export * from './ResponsiveMetrics';
export * from './Spacings';
export * from './ThemeConstants';
