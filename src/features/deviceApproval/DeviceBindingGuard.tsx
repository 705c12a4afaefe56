import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAction } from '@/components/data/useAction';
import { useBackKey } from '@/components/headers/useBackKey';
import { ColorPalette } from '@/constants/tokens';
import { useMenuLock } from '@/features/session/menuLock';
import { leaveFocus } from '@/platform/focus';
import { logout } from '@/store/logout';
import { useCourier } from '@/store/useCourier';
import { showSuccessMessage } from '@/utils/messages';
import { askApproval, loginWithKey, needsApproval } from './approval';
import { PhoneNotice } from './PhoneNotice';

/** Covers its screen, as the last child there, while the courier's key is bound to another phone. */
export function DeviceBindingGuard() {
  const androidKey = useCourier()?.androidKey;
  const [isBlocked, setIsBlocked] = useState(false);

  const newest = useRef<object>(undefined);

  const check = useCallback(async () => {
    if (!androidKey) return;
    const question = {};
    newest.current = question;
    try {
      const { isApproved } = await askApproval(androidKey);
      if (newest.current !== question) return;
      if (!needsApproval(androidKey)) setIsBlocked(false);
      else if (isApproved !== undefined) setIsBlocked(!isApproved);
    } catch {
      // Nobody is shut out, or let in, for lack of an answer.
    }
  }, [androidKey]);

  useFocusEffect(useCallback(() => void check(), [check]));

  const [register, isRegistering] = useAction(async () => {
    await loginWithKey(androidKey!);
    showSuccessMessage('Đăng ký thiết bị thành công!');
    await check();
  });

  useBackKey(() => isBlocked);
  useMenuLock(isBlocked);
  // A hardware scanner would go on typing into the field beneath.
  useEffect(() => (isBlocked ? leaveFocus() : undefined), [isBlocked]);

  if (!isBlocked) return null;
  return (
    <View role="alertdialog" aria-modal style={styles.screen}>
      <PhoneNotice
        text="Androidkey đã được sử dụng trên một thiết bị khác, vui lòng thoát khỏi thiết bị cũ và bấm nút đăng ký bên dưới để đăng ký thiết bị này (liên hệ bộ phận nhân sự hoặc IT để được phê duyệt thiết bị)"
        actions={[
          { title: 'Đăng ký thiết bị', color: ColorPalette.primary, isRunning: isRegistering, onPress: register },
          { title: 'Đăng xuất', color: ColorPalette.secondary1, onPress: () => logout('QOV') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    elevation: 10,
    justifyContent: 'center',
    padding: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
