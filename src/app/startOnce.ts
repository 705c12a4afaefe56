import { startOutbox } from '@/api/client/outbox';
import { ONE_SIGNAL_ID } from '@/constants/settings';
import { startSettling } from '@/features/billPhotos/billSteps';
import { onceStarted, openAbove } from '@/navigation/ref';
import { inAppMessages } from '@/platform/firebase';
import { hasMigratedFromAsyncStorage, migrateFromAsyncStorage, securePasswords } from '@/platform/keyValue/migration';
import { askForLocation } from '@/platform/location';
import { push } from '@/platform/push';
import { startFollowUps } from './followUps';

/** What runs once in the life of the app, beside its first screens. None of it waits for another. */
export function startOnce() {
  void askForLocation();

  startOutbox();
  startSettling();
  startFollowUps();
  const move = hasMigratedFromAsyncStorage ? securePasswords : migrateFromAsyncStorage;
  move().catch(() => {}); // the next start tries again

  push.start(ONE_SIGNAL_ID, () => onceStarted(() => openAbove('NotiIndex')));
  inAppMessages.suppress(true).catch(() => {});
}
