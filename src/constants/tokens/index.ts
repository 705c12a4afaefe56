export * from './BrandColors';
export * from './ColorPalette';
export * from './FontFamilies';
export * from './ResponsiveMetrics';
export * from './Spacings';
export * from './ThemeConstants';
