import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { StatementScreenStyles as shared } from './StatementScreenStyles';

/** Whether "Chọn tất cả" was the last to be pressed. It outlasts the picks. */
export type AllPicked = [boolean, (areAllPicked: boolean) => void];

/** Bills in the order of their picking. They stay picked when the list changes, until the screen is left. */
export function usePicks<Bill>(codeOf: (bill: Bill) => string) {
  const [picked, setPicked] = useState<Bill[]>([]);
  useFocusEffect(useCallback(() => setPicked([]), []));
  const isPicked = (bill: Bill) => picked.some((other) => codeOf(other) === codeOf(bill));
  const toggle = (bill: Bill) =>
    setPicked(isPicked(bill) ? picked.filter((other) => codeOf(other) !== codeOf(bill)) : [...picked, bill]);

  return { picked, setPicked, isPicked, toggle };
}

export const nothingPicked = 'Vui lòng chọn đơn để tạo bảng kê';

type Props = {
  title: string;
  /** Stand behind the title. */
  badges?: ReactNode;
  isPicked: boolean;
  /** Without it the bill cannot be picked, and has no mark. */
  onToggle?: () => void;
  /** Stands below what is pressed to pick. */
  action?: ReactNode;
  children: ReactNode;
};

export function PickCard({ title, badges, isPicked, onToggle, action, children }: Props) {
  return (
    <Card style={isPicked && styles.picked}>
      <PressBase role="checkbox" checked={isPicked} style={shared.body} onPress={onToggle}>
        <View style={styles.head}>
          <Text style={shared.title}>{title}</Text>
          <View style={styles.badges}>{badges}</View>
          {onToggle && (isPicked ? <IconRadioOn /> : <IconRadioOff />)}
        </View>
        {children}
      </PressBase>
      {action}
    </Card>
  );
}

/** The buttons below a list to pick from. */
export const PickBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

const styles = StyleSheet.create({
  picked: { backgroundColor: ColorPalette.Accent_3_4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badges: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
  bar: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 15,
    paddingVertical: 6,
    backgroundColor: ColorPalette.white,
  },
});
