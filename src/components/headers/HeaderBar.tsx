import { StyleSheet, View } from 'react-native';

import { navigationGoBack } from '@/navigation/ref';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';

type Props = {
  title?: string;
  leftIcon?: 'back';
  /** What the arrow does in place of going back. */
  onPressBack?: () => void;
};

/** A way back and a title in the middle. */
export function HeaderBar({ title, leftIcon, onPressBack = navigationGoBack }: Props) {
  return (
    <HeaderBase
      look="card"
      height={48}
      title={title}
      left={<View style={styles.side}>{leftIcon && <HeaderButton icon="arrow-left" onPress={onPressBack} />}</View>}
      right={<View style={styles.side} />}
    />
  );
}

const styles = StyleSheet.create({
  side: { width: 44 },
});
