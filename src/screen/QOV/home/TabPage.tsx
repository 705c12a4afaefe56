import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { HeaderStyle3 } from '@/features/courierHome/HeaderStyle3';
import { DeviceBindingGuard } from '@/features/deviceApproval/DeviceBindingGuard';

type Props = {
  /** The header leaves with the page, in place of staying above it. */
  scrollsHeader?: boolean;
  /** Boxes, one below the other. */
  children: ReactNode;
};

/** A tab of the courier's home, for a phone that is approved. */
export function TabPage({ scrollsHeader = false, children }: Props) {
  const header = (
    <View style={styles.header}>
      <HeaderStyle3 />
      <WaitingPhotos />
    </View>
  );

  return (
    <View style={styles.tab}>
      <Screen header={scrollsHeader ? null : header} background={ColorPalette.background}>
        <ScrollView>
          {scrollsHeader && header}
          <View style={styles.page}>{children}</View>
        </ScrollView>
      </Screen>
      <DeviceBindingGuard />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  header: { zIndex: 1 }, // its shadow falls on the page
  // The scan button stands out from the bar below.
  page: { gap: 12, paddingTop: 12, paddingBottom: 32 },
});
