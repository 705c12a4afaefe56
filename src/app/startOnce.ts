import { CommonActions } from '@react-navigation/native';

import { startOutbox } from '@/api/client/outbox';
import { startSettling } from '@/components/data/submitWithPhotos';
import { routeToOpen } from '@/constants/development';
import { ONE_SIGNAL_ID } from '@/constants/settings';
import { navigate, navigationRef, onceStarted } from '@/navigation/ref';
import { inAppMessages } from '@/platform/firebase';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage, securePasswords } from '@/platform/keyValue/migration';
import { askForLocation } from '@/platform/location';
import { push } from '@/platform/push';
import { parseObject } from '@/utils/json';

/** What runs once in the life of the app, beside its first screens. None of it waits for another. */
export function startOnce() {
  void askForLocation({
    title: 'Yêu cầu quyền truy cập vị trí',
    message: 'Bạn cần cho phép truy cập vị trí để checkin',
    buttonNeutral: 'Ask Me Later',
    buttonNegative: 'Cancel',
    buttonPositive: 'OK',
  });

  // The first screens are drawn before.
  requestIdleCallback(() => {
    startOutbox();
    startSettling();
    const move = hasMigratedFromAsyncStorage ? securePasswords : migrateFromAsyncStorage;
    move().catch(() => {}); // the next start tries again
  });

  push.start(ONE_SIGNAL_ID, () => onceStarted(() => navigate('NotiIndex')));
  inAppMessages.suppress(true).catch(() => {});

  const { name, params } = routeToOpen;
  if (name) onceStarted(() => navigationRef.dispatch(CommonActions.navigate(name, parseObject(params))));
}
