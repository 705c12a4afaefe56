import { Platform } from 'react-native';

const iOS = Platform.OS === 'ios';

export const FontFamilies = {
  regular: iOS ? 'SFProText-Regular' : 'Roboto-Regular',
  semibold: iOS ? 'SFProText-Semibold' : 'Roboto-Bold',
  medium: iOS ? 'SFProText-Medium' : 'Roboto-Medium',
  bold: 'Roboto-Bold',
};
