import { StyleSheet, View } from 'react-native';

import { navigationGoBack } from '@/navigation/ref';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';

type Props = {
  title?: string;
  /** What the arrow does in place of going back. */
  onBack?: () => void;
};

/** A way back and a title in the middle. */
export function HeaderBar({ title, onBack = navigationGoBack }: Props) {
  return (
    <HeaderBase
      look="card"
      height={48}
      title={title}
      left={
        <View style={styles.side}>
          <HeaderButton icon="arrow-left" onPress={onBack} />
        </View>
      }
      right={<View style={styles.side} />}
    />
  );
}

const styles = StyleSheet.create({
  side: { width: 44 },
});
