/*
 * Draws the line above the bills of one receiver: a button to choose the group, the name with a
 * chevron, the phone number and the number of bills. It holds no state: the parent says whether
 * the group is folded, and hears of presses through onFold and onChoose. Being memoised, it skips
 * drawing while its props stay the same, which helps only if the parent passes stable handlers and
 * keeps the group object of an unchanged group.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { PressBase } from '@/components/buttons/PressBase';
import type { Section } from '@/components/data/FoldableList';
import { ChevronDownIcon } from '@/components/icons/ChevronDownIcon';
import { ChevronRightSmallIcon } from '@/components/icons/ChevronRightSmallIcon';
import { PhoneIcon } from '@/components/icons/PhoneIcon';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { call } from '@/platform/links';
import { ChooseButton } from '../shared/ChooseButton';
import { DeliveryListStyles as common } from './DeliveryListStyles';

/** The bills of one receiver. */
export type Group = Section<DeliveryWorkItem>;

type Props = {
  group: Group;
  isFolded: boolean;
  onFold: (user: string) => void;
  onChoose: (group: Group) => void;
};

/** A receiver, above their bills. A press anywhere beside "Chọn" and the phone number folds the group. */
export const GroupHeader = memo(function GroupHeader({ group, isFolded, onFold, onChoose }: Props) {
  // onFold gets this key and not the name on screen, so receivers with the same name fold apart as
  // long as their keys differ.
  const { key: user, items: bills } = group;
  // The first bill speaks for the whole group, so its bills have to share name and phone number. A
  // group must hold at least one bill: with an empty one this line throws.
  const { tennguoinhan = '', sdt = '' } = bills[0]!;
  // Used by the header as a whole and by the name inside it; only the name also tells whether the
  // group is expanded.
  const fold = () => onFold(user);

  return (
    <PressBase onlySeen style={styles.header} onPress={fold}>
      <ChooseButton name={tennguoinhan} onPress={() => onChoose(group)} />
      <View style={styles.receiver}>
        <PressBase expanded={!isFolded} style={styles.name} onPress={fold}>
          <Text style={styles.nameText}>{tennguoinhan}</Text>
          <View style={styles.chevron}>{isFolded ? <ChevronRightSmallIcon /> : <ChevronDownIcon />}</View>
        </PressBase>
        <View style={common.row}>
          <PressBase label={`Gọi ${sdt}`} style={[common.row, styles.phone]} onPress={() => call(sdt)}>
            <PhoneIcon />
            <Text style={common.link}>{sdt}</Text>
          </PressBase>
          <Text>- Tổng đơn: {bills.length}</Text>
        </View>
      </View>
    </PressBase>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6 },
  receiver: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  nameText: { flex: 1, fontWeight: '600', color: ColorPalette.black },
  chevron: { width: 25, alignItems: 'center' },
  phone: { minHeight: 44 },
});
