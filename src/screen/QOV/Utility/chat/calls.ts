/*
 * Gets the phone ready for video calls: it stores a push token, asks for the permissions and
 * fetches the token of a call. StartChat runs registerToken whenever it opens a room. ChatScreen
 * runs mayCall before fetchCallToken and goes on only if the answer is exactly true.
 */
import { Platform } from 'react-native';

import { HttpInstance } from '@/api/client/http';
import { baseUrls, CHAT_SERVICE_TOKEN } from '@/constants/settings';
import { CALL_PUSH_TOKEN_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { devicePushToken } from '@/platform/localNotifications';
import { checkPermission, requestPermission } from '@/platform/permissions';
import { showMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

type PushToken = { value: string; type: 'fcm' };

/** How the call service reaches this phone. */
export const TokenManager = {
  // Gives null when nothing is stored. Calling set without a token deletes the entry.
  get: () => storage.getObject<PushToken>(CALL_PUSH_TOKEN_KEY) ?? null,
  set: (token?: PushToken) =>
    token ? storage.set(CALL_PUSH_TOKEN_KEY, JSON.stringify(token)) : storage.delete(CALL_PUSH_TOKEN_KEY),
};

/** A room opens without the token, too. */
export async function registerToken() {
  if (Platform.OS !== 'android') return;
  // A failure here becomes undefined, which leaves the stored token as it was. The caller does not
  // wait and would not catch it.
  const value = await devicePushToken().catch(() => undefined);
  if (value) TokenManager.set({ value, type: 'fcm' });
}

/**
 * The answers are matched to these names by index.
 */
const needed = ['camera', 'microphone'] as const;

/** Asks for camera and microphone. "blocked": only the phone's settings can allow them. */
export async function mayCall(): Promise<boolean | 'blocked'> {
  const answers = await Promise.all(needed.map(checkPermission));
  // Comes before the check for "blocked" and wins over it: "unavailable" with "blocked" still
  // gives true.
  if (answers.includes('unavailable')) return true;
  if (answers.includes('blocked')) return 'blocked';

  const denied = needed.filter((_, index) => answers[index] === 'denied');
  if (denied.length === 0) return answers.includes('granted');

  let isGranted = true;
  // One request after the other, and a refusal does not end the loop, so each denied permission
  // gets its question.
  for (const permission of denied) if ((await requestPermission(permission)) !== 'granted') isGranted = false;
  const text = denied.length > 1 ? 'One of the permissions was not granted' : 'Permission not granted';
  if (!isGranted) showMessage({ title: 'Error', text, kind: 'danger' });
  return isGranted;
}

/** The key to a video call. The service answers in plain text, also when it refuses. */
export async function fetchCallToken(userName: string) {
  // With validateStatus null a refusal comes back as a normal reply whose text can be read. Only a
  // request that fails altogether ends in the catch, as undefined.
  const reply = await HttpInstance.get<string>(
    `${baseUrls.baseUrlVideocall}v1/chat/web/getToken?userName=${encodeURIComponent(userName)}`,
    { headers: { Authorization: CHAT_SERVICE_TOKEN, Accept: '*/*' }, responseType: 'text', validateStatus: null },
  ).catch(() => undefined);
  if (reply && reply.status < 300) return reply.data;
  // Shows the service's own words, or the fixed text if there was no reply or an empty one.
  throw new Refusal(reply?.data || 'API not available');
}
