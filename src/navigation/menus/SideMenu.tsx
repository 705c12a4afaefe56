/*
 * Draws one menu component for whichever sub-app it is given, from that sub-app's entry in
 * `sideMenus`. The stored user supplies the lines at the top, and the courier's roles decide which
 * entries are listed. A press is counted where the sub-app wants it, and then goes either to the
 * logout or to `pressEntry`.
 */
import { useDrawerStatus } from '@react-navigation/drawer';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PressBase } from '@/components/buttons/PressBase';
import { hidden } from '@/components/overlay/OverlayHost';
import { Text } from '@/components/text';
import { VERSION } from '@/constants/settings';
import type { SubAppName } from '@/constants/subApps';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { SubAppColumn } from '@/features/session/SubAppColumn';
import { useLogout } from '@/features/session/useLogout';
import { trackingEventAll } from '@/platform/analytics';
import { useDarkTheme } from '@/store';
import { holdsRole, useCourier } from '@/store/useCourier';
import { useUser } from '@/store/users';
import { pressEntry } from './pressEntry';
import { sideMenus, type SideMenuEntry } from './sideMenus';

/** What a sub-app's drawer holds: the other sub-apps, who is signed in, and the menu. */
export function SideMenu({ subApp }: { subApp: SubAppName }) {
  const { Avatar, columnColour, countsPresses, showsVersion, userLines, entries } = sideMenus[subApp];
  const user = useUser(subApp);
  const courier = useCourier();
  // An entry without `roles` is for everybody. `UnlockAndroidKey` in QOV, for one, needs a role
  // from `dataRoleHR`.
  const shown = entries.filter(({ roles }) => !roles || holdsRole(courier, roles));
  // With nobody signed in, both lines stay empty. HRM and Scan give one line, so `role` is
  // undefined there. The cast is needed because each `userLines` takes another record; it holds as
  // long as user and menu are read for the same `subApp`.
  const [name, role] = user ? userLines(user as never) : [];
  const isDark = useDarkTheme();
  // The top inset pads the whole menu, the bottom one just the panel, so the column of sub-apps
  // runs down to the screen's edge.
  const { top, bottom } = useSafeAreaInsets();
  const isClosed = useDrawerStatus() === 'closed';
  const color = isDark ? ColorPalette.white : ColorPalette.black;

  // The hook gives a function for the press and an element, `question`, which has to be drawn
  // below for it to appear.
  const [logOut, question] = useLogout(subApp);

  function press({ type }: SideMenuEntry) {
    // Counting comes first, so a logout is counted too. 'printer' is counted in QOV but not in
    // QOX, whose `countsPresses` is false.
    if (countsPresses) trackingEventAll({ name: type });
    // The logout has to be caught here: `pressEntry` knows no screen for it and would say that the
    // feature is still being developed.
    if (type === 'Logout') return logOut();
    // The partner's id matters for 'checkinadmin', which is refused without one.
    void pressEntry(type, subApp, courier?.partnerId);
  }

  return (
    <View
      collapsable={false}
      style={[styles.menu, { paddingTop: top }, isDark && styles.dark]}
      {...(isClosed && hidden)}
    >
      <SubAppColumn subApp={subApp} background={isDark ? ColorPalette.darkmode : columnColour} />
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <View style={styles.user}>
          <Avatar />
          <View style={styles.lines}>
            <Text numberOfLines={2} style={[styles.name, { color }]}>
              {name}
            </Text>
            <Text numberOfLines={1} style={[styles.role, { color }]}>
              {role}
            </Text>
          </View>
        </View>
        <ScrollView keyboardShouldPersistTaps="handled">
          {shown.map((entry) => (
            <PressBase key={entry.title} style={styles.entry} onPress={() => press(entry)}>
              <Text numberOfLines={1} style={[styles.title, { color }]}>
                {entry.title}
              </Text>
            </PressBase>
          ))}
        </ScrollView>
        {showsVersion && <Text style={[styles.version, { color }]}>Phiên bản: {VERSION}</Text>}
      </View>
      {question}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, flexDirection: 'row', backgroundColor: ColorPalette.white },
  dark: { backgroundColor: ColorPalette.darkmode },
  panel: { flex: 1 },
  user: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  lines: { flex: 1, gap: 2 },
  name: textStyle(14, 'semibold', 600),
  role: textStyle(14, 'regular', 400),
  entry: {
    minHeight: 48,
    justifyContent: 'center',
    marginHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divider,
  },
  title: textStyle(14, 'medium', 500),
  version: { ...textStyle(12), padding: 12 },
});
