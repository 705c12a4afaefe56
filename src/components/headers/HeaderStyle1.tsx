import { StyleSheet, View } from 'react-native';

import { navigationGoBack } from '@/navigation/ref';
import { HeaderBase } from './HeaderBase';
import { HeaderButton, type HeaderIcon } from './HeaderButton';

type Props = {
  title?: string;
  iconname1?: HeaderIcon;
  rightPress1?: () => void;
  iconname2?: HeaderIcon;
  rightPress2?: () => void;
};

/** A way back, a title that follows it, and one or two actions. */
export function HeaderStyle1({ title, iconname1, rightPress1, iconname2, rightPress2 }: Props) {
  return (
    <HeaderBase
      look="card"
      height={50}
      isTitleLeft
      title={title}
      left={<HeaderButton icon="arrow-left" onPress={navigationGoBack} />}
      right={
        <View style={styles.actions}>
          {iconname1 && <HeaderButton icon={iconname1} onPress={rightPress1} />}
          {iconname2 && <HeaderButton icon={iconname2} onPress={rightPress2} />}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
});
