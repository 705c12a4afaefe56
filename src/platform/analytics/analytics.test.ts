/*
 * Checks what the tracking functions log, as recorded in the `sent` array. Each row gives a stored
 * courier, a call and the events expected from it.
 */
import { sent } from '@/platform/firebase/index.web';
import { storage } from '@/platform/keyValue';
import { trackingEvent, trackingEventAll } from '.';

const courier = { cbPartnerID: 1000123 };

beforeEach(() => {
  // The array is shared with the module that fills it, so it is emptied in place and not replaced.
  sent.length = 0;
  jest.useFakeTimers({ now: new Date('2025-03-31T17:30:00Z') }); // half past midnight in Vietnam
});
afterEach(() => jest.useRealTimers());

/**
 * 17:30 UTC is 00:30 the next day at UTC+7, so the date reads 1 April. The Unix time does not
 * depend on the zone. Numbers are expected as texts.
 */
const parameters = {
  userID: '1000123',
  platform: 'android',
  timestamp: '1743442200',
  event_datetime: '2025-04-01 00:30:00',
};

test.each([
  ['a menu entry', courier, () => trackingEventAll({ name: 'OptionApp' }), [{ name: 'OptionApp', params: parameters }]],
  [
    'an event that says more, and otherwise',
    courier,
    () => trackingEvent('inapp', { platform: 'scanner', bills: 3 }),
    [{ name: 'inapp', params: { ...parameters, platform: 'scanner', bills: '3' } }],
  ],
  [
    'a courier without a number',
    {},
    () => trackingEvent('inapp'),
    [{ name: 'inapp', params: { ...parameters, userID: '' } }],
  ],
  ['no name', courier, () => trackingEventAll({ name: '' }), []],
  ['nobody logged in', undefined, () => trackingEvent('inapp'), []],
])('%s', (_, record, track, events) => {
  // A row without a record stores nothing, so it counts on storage holding no courier from an
  // earlier row.
  if (record) storage.set('Datauser', JSON.stringify(record));
  track();
  expect(sent).toEqual(events);
});
