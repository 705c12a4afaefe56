import { StyleSheet } from 'react-native';

import { responsiveHeight, Spacings } from '@/constants/tokens';
import { Sheet, type SheetProps } from './Sheet';

type Props = Pick<SheetProps, 'visible' | 'onClose' | 'label' | 'header' | 'style' | 'children'>;

/** A sheet as high as its content, for a question or a small form. */
export function ModalizeBottom({ style, ...sheet }: Props) {
  return <Sheet {...sheet} style={[styles.content, style]} />;
}

const styles = StyleSheet.create({
  content: {
    minHeight: responsiveHeight(200),
    paddingTop: Spacings.x12,
    paddingHorizontal: Spacings.x16,
    paddingBottom: responsiveHeight(44),
  },
});
