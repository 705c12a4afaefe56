/*
 * Logs in with a key, for couriers and for scanning. Both ways ask `ownerOf` for the employee
 * behind the key, turn the reply into a session and hand it to `beginSession`; the courier's way
 * also has the phone checked in between. Failures are thrown before anything is stored, so a
 * refused login leaves no session.
 */
import { createTokenStringee } from '@/api/common/logins';
import {
  CALL_TOKEN_KEY,
  COURIER_COPY_KEY,
  COURIER_MENU_COPY_KEY,
  ROZER_MENU,
  ROZER_USER_DATA_KEY,
} from '@/constants/storageKeys';
import { askApproval, loginWithKey, needsApproval } from '@/features/deviceApproval/approval';
import { trackingEvent, TrackingEventNames } from '@/platform/analytics';
import { inAppMessages } from '@/platform/firebase';
import { storage } from '@/platform/keyValue';
import { push } from '@/platform/push';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { beginSession } from './beginSession';
import { keep, whole } from './keep';
import { courierSession, scanSession } from './sessions';
import { endForeignSessions, isOwnSession } from './storedSessions';

const problems: Record<string, string> = {
  '-1': localize('khoakhongtontai'),
  '-2': localize('keydakichhoat'),
  '-3': localize('loikichhoatkey'),
};

/** Whose key it is. One that nobody can work with is refused. */
async function ownerOf(androidKey: string, app?: Parameters<typeof loginWithKey>[1]) {
  trackingEvent(TrackingEventNames.tap_login_qov);
  inAppMessages.trigger(TrackingEventNames.tap_login_qov).catch(() => {});

  const reply = await loginWithKey(androidKey, app);
  const { partnerID = '', PostCode } = reply.data ?? {};
  // A known problem goes before the missing post office: `-2` gives its own text whether or not
  // there is a `PostCode`.
  const problem = problems[partnerID] ?? (PostCode ? '' : localize('chuaganbuucuc'));
  if (problem) throw new Refusal(problem, reply);
  // A reply with a post office but no `partnerID` gets this far, and `whole` turns it into a
  // failure.
  return { reply, employee: String(whole(reply.data, 'partnerID').partnerID) };
}

/**
 * Compared with the reason from the reply, so it has to match that text to the letter.
 */
const isWaiting = 'Thiết bị chưa được xác nhận từ HCNS';
const isUnknown = 'Thiết bị chưa được đăng ký, vui lòng liên hệ HCNS để đăng ký thiết bị này!';

async function checkPhone(androidKey: string, offerRegistration: () => void) {
  const { isApproved, reason } = await askApproval(androidKey);
  // Where no approval is needed, the reason is only shown and the login goes on.
  if (!needsApproval(androidKey)) return showErrorMessage(reason);
  if (isApproved) return;
  // The offer comes before the throw, since nothing after it would run.
  if (reason !== isWaiting) offerRegistration();
  throw new Refusal(reason ?? isUnknown);
}

/** Logs a courier in, if HR has approved the phone. A phone that HR does not know yet may be registered. */
export async function logInCourier(androidKey: string, offerRegistration: () => void) {
  const { reply, employee } = await ownerOf(androidKey);
  await checkPhone(androidKey, offerRegistration);

  const session = courierSession(androidKey, reply);
  beginSession('QOV', session);
  endForeignSessions();
  trackingEvent(TrackingEventNames.login_qov_success);
  keep({ [COURIER_COPY_KEY]: session[ROZER_USER_DATA_KEY], [COURIER_MENU_COPY_KEY]: session[ROZER_MENU] });
  // Not awaited: the login is complete without the token for calls.
  createTokenStringee({ userId: employee })
    .then(({ data }) => data?.token && storage.set(CALL_TOKEN_KEY, data.token))
    .catch(() => {}); // calls will ask for it again

  // Tags of an earlier login go first, as `APP` is not sent again here. `emp_id` stays while the
  // HR session is the courier's own.
  push.deleteTags(['APP', 'androidKey', 'EmpERP']);
  if (!isOwnSession('HRM')) push.deleteTags(['emp_id']);
  push.sendTags({ androidKey, EmpERP: employee });
}

export async function logInToScan(androidKey: string) {
  const { reply, employee } = await ownerOf(androidKey, { AppName: 'Warehoue', BuildNumber: '1.0.0' });
  beginSession('Scan', scanSession(androidKey, reply));
  trackingEvent(TrackingEventNames.login_qov_success);
  push.sendTags({ androidKey, EmpERP: employee, APP: 'QOV' });
}
