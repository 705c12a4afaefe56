import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ColorPalette } from '@/constants/tokens';

type Props = { wrapperStyle?: StyleProp<ViewStyle> };

/** A thin line across its parent. Callers give it room above and below. */
export function HorizontalSeparator({ wrapperStyle }: Props) {
  return <View style={[styles.line, wrapperStyle]} />;
}

const styles = StyleSheet.create({
  line: { borderTopWidth: 1, borderTopColor: ColorPalette.border, backgroundColor: ColorPalette.grayLight },
});
