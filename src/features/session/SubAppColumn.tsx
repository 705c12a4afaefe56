/*
 * Draws a scrolling column of icons, picked from subAppColumns by the name of the current sub-app.
 * A press hands the entry to open, which navigates if the entry has a screen and otherwise says
 * that the feature is in development.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconPress } from '@/components/buttons/IconPress';
import { Picture } from '@/components/Picture';
import { subAppColumns, type SubAppItem, type SubAppName } from '@/constants/subApps';
import { responsiveHeight, responsiveWidth } from '@/constants/tokens';
import { navigateFromMenu } from '@/navigation/ref';
import { showErrorMessage } from '@/utils/messages';

type Props = { subApp: SubAppName; background: string };

/** At the edge of a sub-app's menu: the ways to the others. */
export function SubAppColumn({ subApp, background }: Props) {
  // Pads the content, not the column, so the last icon can be scrolled clear of the inset while
  // the background still reaches the edge.
  const { bottom } = useSafeAreaInsets();

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.column, { backgroundColor: background }]}
      contentContainerStyle={[styles.icons, { paddingBottom: bottom }]}
    >
      {subAppColumns[subApp].map((app) => (
        <IconPress key={app.type} label={app.label} style={styles.icon} onPress={() => open(app)}>
          <Picture name={app.icon} style={styles.picture} />
        </IconPress>
      ))}
    </ScrollView>
  );
}

function open({ screen }: SubAppItem) {
  if (screen) navigateFromMenu(screen);
  else showErrorMessage('Tính năng đang được phát triển');
}

/**
 * A ScrollView grows by default; flexGrow 0 holds the column to its width beside its neighbours in
 * a row.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 0, width: responsiveWidth(80) },
  icons: { paddingTop: 8 },
  icon: { height: responsiveHeight(66) },
  picture: { width: responsiveWidth(42), height: responsiveHeight(42) },
});
