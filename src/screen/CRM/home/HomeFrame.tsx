import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderFilterCRM } from '@/components/headers/HeaderFilterCRM';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';

type Props = { title?: string; header?: ReactNode; busy?: boolean; children: ReactNode };

/** What stands above the bar of the home. */
export const HomeFrame = ({ title, header, busy = false, children }: Props) => (
  <View style={styles.page}>
    {header ?? <HeaderFilterCRM title={title} leftComponent={<View style={styles.blank} />} />}
    {children}
    <LoadingOverlay isLoading={busy} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 }, blank: { width: 44 } });
