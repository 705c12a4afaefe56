/*
 * Draws a round button in the bottom right corner, with a popover that lists the entries of
 * switcherList. A tap closes the popover and hands the entry to open, which navigates, or shows a
 * message when the shop is asked for without a fitting stored user. That user is read at the
 * moment of the tap, so a login made after the last render counts.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PressBase } from '@/components/buttons/PressBase';
import { Popover } from '@/components/overlay/Popover';
import { Picture } from '@/components/Picture';
import { Text } from '@/components/text';
import { subApps, switcherList, type SubAppItem } from '@/constants/subApps';
import { ColorPalette, shadow, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { storedUser } from '@/store/users';
import { showErrorMessage } from '@/utils/messages';

/** Floats over a login, as its last child, and leads to the other sub-apps. */
export function AppSwitcherFab() {
  // Added to the fixed distance: an inset of 34 puts the button 50 above the bottom edge.
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.corner, { bottom: bottom + 16 }]}>
      <Popover
        label="Chuyển ứng dụng"
        anchorStyle={styles.button}
        anchor={<Picture name="sortIcon" size={24} tint={ColorPalette.kavora} />}
        style={styles.list}
      >
        {(close) =>
          switcherList.map((app) => (
            <PressBase
              key={app.label}
              style={styles.row}
              onPress={() => {
                // Closing comes first, so the popover does not stay open over the screen or
                // message that follows.
                close();
                open(app);
              }}
            >
              <View style={styles.frame}>
                <Picture name={app.icon} size={45} />
              </View>
              <Text style={styles.label}>{app.label}</Text>
            </PressBase>
          ))
        }
      </Popover>
    </View>
  );
}

/** The staff shop serves the couriers of the logistics brand, by their own login. */
const mayShop = () => storedUser('Ecom')?.type === 'QOV';

/**
 * The shop is tested first, because its screen would also satisfy the second branch. It needs a
 * user of type 'QOV' in the 'Ecom' record; with no user there the optional chaining gives
 * undefined, which is refused as well. An entry without a screen does nothing.
 */
function open({ screen }: SubAppItem) {
  if (screen === subApps.Ecom.drawer && !mayShop()) {
    showErrorMessage('Vui lòng đăng nhập vào app Zudo nhận trước');
  } else if (screen) {
    navigate(screen, {});
  }
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 16 },
  button: {
    ...shadow,
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.black,
  },
  list: { paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12, paddingRight: 24, paddingVertical: 4 },
  frame: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  label: textStyle(15, 'medium', 500, ColorPalette.black),
});
