/*
 * Lays out a sheet with the given fields and one action button below them. The title, visibility
 * and closing go straight to the sheet, and `button` takes the props of `AssetButton` whole, so
 * the caller keeps all state.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { AssetButton } from './AssetButton';

type Props = {
  visible: boolean;
  title: string;
  onClose: () => void;
  button: ComponentProps<typeof AssetButton>;
  children: ReactNode;
};

/** A few fields above one button. */
export const FormSheet = ({ button, children, ...sheet }: Props) => (
  <ModalListLocation {...sheet} style={styles.content}>
    {children}
    <View style={styles.row}>
      <AssetButton {...button} />
    </View>
  </ModalListLocation>
);

const styles = StyleSheet.create({
  content: { gap: 10, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 20 },
  row: { flexDirection: 'row' },
});
