/*
 * Renders text in one of three named styles, plain unless told otherwise. The caller's style is
 * applied after the named one, so it can change single properties, such as the weight, and keep
 * the rest.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { BrandColors } from '@/constants/tokens';

type Props = { look?: keyof typeof looks; style?: StyleProp<TextStyle>; children: ReactNode };

export const ScanText = ({ look = 'plain', style, children }: Props) => (
  <Text style={[looks[look], style]}>{children}</Text>
);

const color = BrandColors.neutral_2_1;

const looks = StyleSheet.create({
  plain: { fontSize: 14, color },
  heading: { fontSize: 16, fontWeight: '600', color },
  hint: { fontSize: 13, color: BrandColors.neutral_2_2 },
});
