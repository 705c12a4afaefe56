/*
 * Draws a card-like bar 56 high, with a back arrow on the left and a title in the middle. The
 * arrow goes back in the navigation unless onBack is given, and a background replaces the colour
 * of the card.
 */
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { Feather } from '@/components/icons/Feather';
import { ColorPalette } from '@/constants/tokens';
import { navigationGoBack } from '@/navigation/ref';
import { HeaderBase } from './HeaderBase';

type Props = { title: string; onBack?: () => void; background?: string };

/** The bar of the management dashboards. */
export const Header = ({ title, onBack = navigationGoBack, background }: Props) => (
  <HeaderBase
    look="card"
    height={56}
    title={title}
    style={!!background && { backgroundColor: background }}
    left={
      <View style={styles.side}>
        <IconPress label="Quay lại" onPress={onBack}>
          <Feather name="chevron-left" size={24} color={ColorPalette.title} />
        </IconPress>
      </View>
    }
    right={<View style={styles.side} />}
  />
);

/**
 * The empty right end is as wide as the arrow's, which keeps the title in the middle.
 */
const styles = StyleSheet.create({ side: { width: 44 } });
