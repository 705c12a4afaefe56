/*
 * With the keystore calls all rejecting, checks that storing and removing a password still resolve
 * and that reading it gives null, as if nothing had been remembered.
 */
import { secureStore } from './index';

async function mockBroken() {
  throw new Error('Keystore operation failed');
}

jest.mock('expo-secure-store', () => ({
  getItemAsync: mockBroken,
  setItemAsync: mockBroken,
  deleteItemAsync: mockBroken,
}));

test('a phone whose safe is broken has no remembered password, and nothing fails', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await secureStore.set('hrm_password', 'secret');
  expect(await secureStore.get('hrm_password')).toBeNull();
  await secureStore.remove('hrm_password');
});
