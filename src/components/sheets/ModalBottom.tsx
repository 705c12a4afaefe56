/*
 * Wraps `Sheet` as a padded panel that cannot be dragged, with an optional search element above
 * its content.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Spacings, SpacingsRW } from '@/constants/tokens';
import { Sheet, type SheetProps } from './Sheet';

type Props = Pick<SheetProps, 'visible' | 'onClose' | 'label' | 'level' | 'backdropColor' | 'style' | 'children'> & {
  SearchComponent?: ReactNode;
};

/** A panel that stays where it is until its screen takes it away. */
export function ModalBottom({ SearchComponent, style, children, ...sheet }: Props) {
  // `drags` follows the spread, so it holds whatever is passed; the caller's `style` comes last
  // and can override the padding.
  return (
    <Sheet {...sheet} drags={false} style={[styles.content, style]}>
      {SearchComponent}
      {children}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: Spacings.x16, paddingHorizontal: SpacingsRW.x16, paddingBottom: Spacings.x44 },
});
