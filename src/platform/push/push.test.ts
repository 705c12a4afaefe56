/*
 * Checks that a OneSignal module which throws as soon as it is read costs each push call one
 * warning and no exception.
 */
import { push } from './index';

jest.mock('react-native-onesignal', () => ({
  get OneSignal() {
    throw new Error('The native module is missing');
  },
}));

test('a push client that fails is reported, and nothing else fails', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  push.start('app', () => {});
  push.sendTags({ APP: 'QOV' });
  push.deleteTags(['APP']);
  expect(warn).toHaveBeenCalledTimes(3);
});
