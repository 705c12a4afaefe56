/*
 * Describes the courier login and shows it through LoginScreen. Pressing the button awaits
 * `later()` before `logInCourier` runs with the typed key. If that calls back, the key is kept in
 * `unknownKey` and handed to UnknownPhone until it is closed.
 */
import { useState } from 'react';

import { later, useLater } from '@/app/later';
import scooter from '@/assets/animations/scooter.json';
import { QOV_ANDROID_KEY } from '@/constants/storageKeys';
import { ColorPalette, responsiveHeight } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { LoginScreen, type Login } from './LoginScreen';
import { courierDrawer, resumeCourier } from './storedSessions';

export const byKey = {
  button: 'Đăng nhập QOV',
  emptyText: 'Vui lòng nhập key trước khi đăng nhập',
};

/**
 * Built once outside the component, so each render passes the same object.
 */
const courierLogin: Login = {
  subApp: 'QOV',
  ...byKey,
  picture: <Animation source={scooter} size={responsiveHeight(220)} />,
  field: {
    kind: 'courierKey',
    label: 'Mã đăng nhập',
    placeholder: 'Nhập mã đăng nhập',
    edge: { active: ColorPalette.primary },
  },
  remembered: { label: 'Nhớ mã đăng nhập', name: QOV_ANDROID_KEY, asTyped: true },
  hasVersion: true,
  arrives: true,
  findSession: courierDrawer,
  resume: resumeCourier,
};

/** The login of couriers, with which the app begins. */
export function LoginIndex() {
  const [unknownKey, setUnknownKey] = useState<string>();
  // Empty until the later part is there, and UnknownPhone is left out meanwhile. The login itself
  // does not depend on this value, since it awaits `later()` on its own.
  const rest = useLater();

  return (
    <>
      <LoginScreen
        login={courierLogin}
        logIn={async (key) => (await later()).logInCourier(key, () => setUnknownKey(key))}
      />
      {rest && <rest.UnknownPhone androidKey={unknownKey} onClose={() => setUnknownKey(undefined)} />}
    </>
  );
}
