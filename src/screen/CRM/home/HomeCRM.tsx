/*
 * Holds the home's pages and the tab bar below them. The index in `shown` is the one state: it
 * picks the page from `slots`, marks the selected tab and changes by a press or when the screen
 * gains focus. The pages get no props and load what they need themselves.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Picture } from '@/components/Picture';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { ControlPage } from './ControlPage';
import { EmployeePage } from './EmployeePage';
import { HomePageCRM } from './HomePageCRM';
import { MenuPage } from './MenuPage';

/**
 * The position is the page's identity, so the gap for the emblem counts as index 2 and the last
 * page has index 4. An icon must exist both under its name, for the selected tab, and with
 * "-outline" added, for the others.
 */
const slots = [
  { label: 'Trang chủ', icon: 'home', Page: HomePageCRM },
  { label: 'Kiểm soát', icon: 'shield-check', Page: ControlPage },
  undefined, // the emblem
  { label: 'Tác vụ', icon: 'view-grid', Page: MenuPage },
  { label: 'Nhân viên', icon: 'account-group', Page: EmployeePage },
] as const;

/** Four pages above a bar. Each begins anew when it is chosen, and every return leads to the first. */
export default function HomeCRM() {
  const [shown, setShown] = useState(0);
  // `useCallback` keeps the function the same between renders. A new function each time would make
  // the focus effect run again after every render, and a press on a tab would at once lead back to
  // the first page.
  useFocusEffect(useCallback(() => setShown(0), []));
  // The slot is there because `shown` starts at 0 and is otherwise set just by tabs, which the
  // empty slot does not draw. `Page` is a different component per tab, so React unmounts the old
  // page on a change and its state is lost.
  const { Page } = slots[shown]!;

  // The screen has no header because the pages bring their own through `HomeFrame`.
  return (
    <Screen header={null}>
      <Page />
      <View role="tablist" style={styles.bar}>
        {slots.map((slot, index) =>
          slot ? (
            <PressBase
              key={index}
              role="tab"
              selected={index === shown}
              style={styles.slot}
              onPress={() => setShown(index)}
            >
              <MaterialCommunityIcons
                name={index === shown ? slot.icon : `${slot.icon}-outline`}
                size={26}
                color={ColorPalette.ink}
              />
              <Text maxFontSizeMultiplier={1} style={[styles.label, index === 0 && styles.first]}>
                {slot.label}
              </Text>
            </PressBase>
          ) : (
            <View key={index} style={[styles.slot, styles.emblem]}>
              <Picture name="iconcrm" size={48} />
            </View>
          ),
        )}
      </View>
    </Screen>
  );
}

/**
 * `top` lifts the emblem by 12 without moving its neighbours. The bar's height is fixed at 60, so
 * the labels are kept from growing with the system's font size.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 60, borderTopWidth: 1, borderColor: ColorPalette.divider },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  emblem: { top: -12 },
  label: { fontSize: 12, color: ColorPalette.secondaryText },
  first: { color: ColorPalette.black },
});
