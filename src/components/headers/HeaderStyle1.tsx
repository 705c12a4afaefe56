/*
 * Draws a card-like bar whose arrow goes back in the navigation, with the title right behind it
 * and the given actions at the other end.
 */
import { StyleSheet, View } from 'react-native';

import { navigationGoBack } from '@/navigation/ref';
import { HeaderBase } from './HeaderBase';
import { HeaderButton, type HeaderIcon } from './HeaderButton';

type Props = { title?: string; actions?: { icon?: HeaderIcon; onPress: () => void }[] };

/** A way back, a title that follows it, and actions. */
export function HeaderStyle1({ title, actions = [] }: Props) {
  // An action without an icon draws nothing. The icon is also the key, so two actions must not
  // share one.
  return (
    <HeaderBase
      look="card"
      height={50}
      isTitleLeft
      title={title}
      left={<HeaderButton icon="arrow-left" onPress={navigationGoBack} />}
      right={
        <View style={styles.actions}>
          {actions.map(({ icon, onPress }) => icon && <HeaderButton key={icon} icon={icon} onPress={onPress} />)}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
});
