/*
 * Draws the bar above a group of bills, with a title, the number of bills and small buttons. It
 * keeps no state: whether the group is folded comes from the parent, and presses go back through
 * callbacks, except the phone call, which is started here.
 */
import SectionExpandIcon from 'lucide-react-native/icons/chevron-down';
import SectionCollapseIcon from 'lucide-react-native/icons/chevron-up';
import Directions from 'lucide-react-native/icons/navigation';
import Phone from 'lucide-react-native/icons/phone';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { call } from '@/platform/links';
import { localize } from '@/utils/localize';

type Props = {
  /**
   * Also part of the spoken labels of the buttons, which keep to the bare name even when `title`
   * shows more.
   */
  name: string;
  /** What stands in the bar before the number of bills, if more than the name. */
  title?: string;
  count: number;
  phone?: string;
  isFolded: boolean;
  onFold: () => void;
  /**
   * Without a handler its button is not drawn; the same holds for `onDirections`. The delivery
   * list passes neither, as its bills are chosen one by one.
   */
  onChoose?: () => void;
  onDirections?: () => void;
};

const { white, black, qox } = ColorPalette;

/** A customer or a receiver, above their bills. */
export function CustomerHeader({ name, title = name, count, phone, isFolded, onFold, onChoose, onDirections }: Props) {
  // The icon shows what a press will do: down opens a folded group, up closes an open one.
  const Chevron = isFolded ? SectionExpandIcon : SectionCollapseIcon;

  return (
    <View style={styles.bar}>
      {onChoose && (
        <IconPress label={`Chọn ${name}`} onPress={onChoose}>
          <Text style={styles.choose}>{localize('chon')}</Text>
        </IconPress>
      )}
      <Text style={styles.title}>{`${title} - (${count})`}</Text>
      <IconPress label={`Gọi ${name}`} onPress={() => call(phone)}>
        <Phone size={20} color={white} />
      </IconPress>
      {onDirections && (
        <IconPress label={`${localize('chiduong')} ${name}`} onPress={onDirections}>
          <Directions size={20} color={white} />
        </IconPress>
      )}
      <IconPress label={`${isFolded ? 'Mở' : 'Thu gọn'} ${name}`} expanded={!isFolded} onPress={onFold}>
        <Chevron size={23} color={white} />
      </IconPress>
    </View>
  );
}

/**
 * `overflow: 'hidden'` is there because iOS does not otherwise clip the background of a text to
 * its rounded corners.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: qox,
  },
  choose: {
    overflow: 'hidden',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 6,
    color: black,
    backgroundColor: '#BDBDBD',
  },
  title: { flex: 1, paddingLeft: 8, fontSize: 16, fontWeight: '700', color: white },
});
