import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';

type Props = {
  header: ReactNode;
  /** The header leaves with the page, in place of staying above it. */
  scrollsHeader?: boolean;
  /** Boxes, one below the other. */
  children: ReactNode;
};

/** A tab of a courier's home, of either brand. */
export function HomePage({ header, scrollsHeader = false, children }: Props) {
  const top = (
    <View style={styles.header}>
      {header}
      <WaitingPhotos />
    </View>
  );

  return (
    <Screen header={scrollsHeader ? null : top} background={ColorPalette.background}>
      <ScrollView>
        {scrollsHeader && top}
        <View style={styles.page}>{children}</View>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 1 }, // its shadow falls on the page
  // The scan button stands out from the bar below.
  page: { gap: 12, paddingTop: 12, paddingBottom: 32 },
});
