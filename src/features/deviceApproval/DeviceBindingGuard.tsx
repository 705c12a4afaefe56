/*
 * Asks whenever the screen gets the focus whether the courier's key may be used on this phone, and
 * lays a dialog over its children while the answer is no. The rest follows the one state
 * `isBlocked`: the hidden content, the waiting codes, the camera, the back key and the menu.
 * Registering from the dialog does not lift the block by itself; it runs the same check again, and
 * that decides.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import { AppState, StyleSheet, View } from 'react-native';

import { NoCameraContext } from '@/components/capture/useCameraAccess';
import { useAction } from '@/components/data/useAction';
import { useBackKey } from '@/components/headers/useBackKey';
import { CodesWaitContext, hidden } from '@/components/overlay/OverlayHost';
import { ColorPalette } from '@/constants/tokens';
import { useMenuLock } from '@/features/session/menuLock';
import { useLogout } from '@/features/session/useLogout';
import { leaveFocus } from '@/platform/focus';
import { useCourier } from '@/store/useCourier';
import { showSuccessMessage } from '@/utils/messages';
import { askApproval, loginWithKey, needsApproval } from './approval';
import { PhoneNotice } from './PhoneNotice';

/** Closes what it holds, also to keys, codes and screen readers, while the courier's key is bound to another phone. */
export function DeviceBindingGuard({ children }: { children: ReactNode }) {
  const androidKey = useCourier()?.androidKey;
  const [isBlocked, setIsBlocked] = useState(false);

  // The latest question, told apart by object identity. Checks can overlap, as one may start from
  // the focus, from the return to the app or after a registration, and an older answer that
  // arrives late must not overwrite a newer one.
  const newest = useRef<object>(undefined);

  const check = useCallback(async () => {
    if (!androidKey) return;
    const question = {};
    newest.current = question;
    try {
      const { isApproved } = await askApproval(androidKey);
      if (newest.current !== question) return;
      // A key that needs no approval opens the screen whatever the service said. For the others
      // `false` blocks, `true` opens, and `undefined` leaves the state as it was, so a blocked
      // phone stays blocked.
      if (!needsApproval(androidKey)) setIsBlocked(false);
      else if (isApproved !== undefined) setIsBlocked(!isApproved);
    } catch {
      // Nobody is shut out, or let in, for lack of an answer.
    }
  }, [androidKey]);

  // `check` changes with the key, so a new key is asked about at once while the screen has the
  // focus.
  useFocusEffect(useCallback(() => void check(), [check]));

  // Who comes back from a call to HR may have been approved.
  useFocusEffect(
    useCallback(() => {
      // The listener lives only while the screen is both blocked and focused. The change of
      // `isBlocked` to false runs the cleanup.
      if (!isBlocked) return;
      const app = AppState.addEventListener('change', (state) => void (state === 'active' && check()));
      return () => app.remove();
    }, [isBlocked, check]),
  );

  // The steps depend on their order: if `loginWithKey` throws, neither the message nor the new
  // check follows.
  const [register, isRegistering] = useAction(async () => {
    await loginWithKey(androidKey!);
    showSuccessMessage('Đăng ký thiết bị thành công!');
    await check();
  });

  const [logOut, question] = useLogout('QOV');

  useBackKey(() => isBlocked);
  useMenuLock(isBlocked);
  // A wait that was set further out has to stay in force, so the provider below passes on either
  // reason and not just its own.
  const hasToWait = useContext(CodesWaitContext);
  useEffect(() => (isBlocked ? leaveFocus() : undefined), [isBlocked]);

  return (
    <View style={styles.screen}>
      <View style={styles.screen} {...(isBlocked && hidden)}>
        <CodesWaitContext value={isBlocked || hasToWait}>
          <NoCameraContext value={isBlocked}>{children}</NoCameraContext>
        </CodesWaitContext>
      </View>
      {isBlocked && (
        <View role="alertdialog" aria-modal style={styles.notice}>
          <PhoneNotice
            text="Androidkey đã được sử dụng trên một thiết bị khác, vui lòng thoát khỏi thiết bị cũ và bấm nút đăng ký bên dưới để đăng ký thiết bị này (liên hệ bộ phận nhân sự hoặc IT để được phê duyệt thiết bị)"
            actions={[
              { title: 'Đăng ký thiết bị', color: ColorPalette.primary, isRunning: isRegistering, onPress: register },
              { title: 'Đăng xuất', color: ColorPalette.secondary1, onPress: logOut },
            ]}
          />
        </View>
      )}
      {question}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  notice: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    elevation: 10,
    justifyContent: 'center',
    padding: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
