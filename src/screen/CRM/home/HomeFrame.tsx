/*
 * Stacks a page's header, the notice about missing figures, the content and a loading overlay.
 * Notice and overlay are fed from the same `loads`, and the overlay stays until none of them is
 * loading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MissingFigures } from '@/components/data/figures';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';

type Props = {
  title?: string;
  /**
   * Takes the place of the default header, in which case `title` is not used.
   */
  header?: ReactNode;
  /**
   * A page that loads nothing may leave this out, and the overlay then never shows.
   */
  loads?: { isLoading: boolean; retry?: () => void }[];
  children: ReactNode;
};

/** What stands above the bar of the home. */
export const HomeFrame = ({ title, header, loads = [], children }: Props) => (
  <View style={styles.page}>
    {header ?? <HeaderFilterCRM title={title} left={<View style={styles.blank} />} />}
    <MissingFigures loads={loads.map(({ retry }) => ({ askAgain: retry }))} />
    {children}
    <LoadingOverlay isLoading={loads.some(({ isLoading }) => isLoading)} text="Đang tải..." />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 }, blank: { width: 44 } });
