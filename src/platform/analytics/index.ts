import dayjs from 'dayjs';
import { Platform } from 'react-native';

import { COURIER_COPY_KEY } from '@/constants/storageKeys';
import { analytics } from '@/platform/firebase';
import { storage } from '@/platform/keyValue';

/** The events with names of their own. The others bear the name of the route or of the menu entry that was chosen. */
export const TrackingEventNames = {
  tap_login_qov: 'tap_login_qov',
  login_qov_success: 'login_qov_success',
  inapp: 'inapp',
};

type Properties = Record<string, string | number>;

/** The service takes texts alone. */
export const parseObjectValueToString = (properties: Properties) =>
  Object.fromEntries(Object.entries(properties).map(([key, value]) => [key, String(value)]));

export const setFirebaseUserProperties = (properties: Properties) =>
  analytics.describeUser(parseObjectValueToString(properties));

/** Counts what a courier does. Without a stored courier nothing is counted. */
export function trackingEvent(name: string, properties: Properties = {}) {
  const courier = storage.getObject<{ cbPartnerID?: string | number }>(COURIER_COPY_KEY);
  if (!courier || !name) return;

  const now = dayjs();
  const parameters = {
    userID: courier.cbPartnerID ?? '',
    platform: Platform.OS === 'ios' ? 'ios' : 'android',
    timestamp: now.unix(),
    event_datetime: now.format('YYYY-MM-DD HH:mm:ss'),
    ...properties,
  };
  analytics
    .log(name, parseObjectValueToString(parameters))
    .catch((error) => console.warn('TrackingEvent error', error));
}

export const trackingEventAll = ({ name, properties }: { name: string; properties?: Properties }) =>
  trackingEvent(name, properties);
