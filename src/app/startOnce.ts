import { CommonActions } from '@react-navigation/native';

import { routeToOpen } from '@/constants/development';
import { ONE_SIGNAL_ID } from '@/constants/settings';
import { later } from '@/navigation/later';
import { navigate, navigationRef, onceStarted } from '@/navigation/ref';
import { inAppMessages } from '@/platform/firebase';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage, securePasswords } from '@/platform/keyValue/migration';
import { push } from '@/platform/push';
import { parseObject } from '@/utils/json';

const whyLocation = {
  title: 'Yêu cầu quyền truy cập vị trí',
  message: 'Bạn cần cho phép truy cập vị trí để checkin',
  buttonNeutral: 'Ask Me Later',
  buttonNegative: 'Cancel',
  buttonPositive: 'OK',
};

/** What runs once in the life of the app, beside its first screens. None of it waits for another. */
export function startOnce() {
  // The first screens are drawn before.
  requestIdleCallback(() => {
    const move = hasMigratedFromAsyncStorage ? securePasswords : migrateFromAsyncStorage;
    move().catch(() => {}); // the next start tries again

    later()
      .then(({ askForLocation, startOutbox, startSettling }) => {
        void askForLocation(whyLocation);
        startOutbox();
        startSettling();
      })
      .catch(() => {}); // whatever is opened next asks for the file again
  });

  push.start(ONE_SIGNAL_ID, () => onceStarted(() => navigate('NotiIndex')));
  inAppMessages.suppress(true).catch(() => {});

  const { name, params } = routeToOpen;
  if (name) onceStarted(() => navigationRef.dispatch(CommonActions.navigate(name, parseObject(params))));
}
