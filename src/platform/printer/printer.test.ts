/*
 * Checks the Bluetooth manager and the printer's text commands against a mocked Bluetooth library.
 * `phone` sets the system, its version and the answer to the permission request; single tests then
 * replace what the library does, mostly for one call.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import Bluetooth, { type BluetoothDevice } from 'react-native-bluetooth-classic';

import { BluetoothEscposPrinter } from './escpos';
import { BluetoothManager } from './index';

jest.mock('react-native-bluetooth-classic', () => ({
  __esModule: true,
  default: {
    getBondedDevices: async () => [{ name: 'Printer', address: 'A1', bonded: true }],
    isBluetoothEnabled: jest.fn(async () => true),
    startDiscovery: jest.fn(async () => [{ name: 'Other', address: 'B2' }]),
    cancelDiscovery: jest.fn(async () => true),
    connectToDevice: jest.fn(),
    writeToDevice: jest.fn(async () => true),
  },
}));

function phone(OS: 'android' | 'ios', version: number, answer = 'granted') {
  jest.replaceProperty(Platform, 'OS', OS);
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  return jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockResolvedValue({ connect: answer, scan: 'granted' } as never);
}

// Clears the recorded calls, on which the counts and "not called" checks rely; the mocks keep
// their behaviour.
afterEach(() => void jest.clearAllMocks());

// Android asks for Bluetooth permissions at run time from version 31 on. On iOS the mock would
// offer B2 as well, so the empty list shows that no search result is used there.
test.each([
  ['android', 30, 0, ['B2']],
  ['android', 31, 1, ['B2']],
  ['ios', 18, 0, []],
] as const)('%s %d asks for Bluetooth %d times and finds %j', async (OS, version, times, addresses) => {
  const asked = phone(OS, version);
  const { paired, found } = await BluetoothManager.scanDevices();
  expect(asked).toHaveBeenCalledTimes(times);
  expect(paired).toEqual([{ name: 'Printer', address: 'A1' }]);
  expect(found.map(({ address }) => address)).toEqual(addresses);
});

test('a search that never begins or never ends still shows the paired printers', async () => {
  phone('android', 30);
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  // The search promise never settles, so only a time limit in `scanDevices` can end it, and it has
  // to fall within the 15 seconds below.
  jest.mocked(Bluetooth.startDiscovery).mockReturnValueOnce(new Promise(() => {}));
  const search = BluetoothManager.scanDevices();
  await jest.advanceTimersByTimeAsync(15_000);
  jest.useRealTimers();
  expect(await search).toEqual({ paired: [{ name: 'Printer', address: 'A1' }], found: [] });
});

test('the phone does not search while it connects', async () => {
  phone('android', 34);
  const steps: string[] = [];
  const step =
    <Result>(name: string, result: Result) =>
    async () => {
      steps.push(name);
      return result;
    };
  let answer = () => {};
  jest.mocked(Bluetooth.cancelDiscovery).mockImplementationOnce(step('cancelled', true));
  jest.mocked(Bluetooth.startDiscovery).mockImplementationOnce(step('searching', []));
  jest.mocked(Bluetooth.connectToDevice).mockImplementationOnce(async () => {
    steps.push('connecting');
    await new Promise<void>((resolve) => (answer = resolve));
    steps.push('connected');
    return {} as BluetoothDevice;
  });
  const connection = BluetoothManager.connect('A1');
  // Begun while the connection is still being made, without waiting for it.
  const search = BluetoothManager.scanDevices();
  // Gives the search real time to start too early; "searching" would then stand before
  // "connected".
  await new Promise((resolve) => setTimeout(resolve, 10));
  answer();
  await Promise.all([connection, search]);
  expect(steps).toEqual(['cancelled', 'connecting', 'connected', 'searching']);
});

test('an iPhone says at first that Bluetooth is off', async () => {
  phone('ios', 18);
  // Only the first answer is false and the next is the mock's true, so the manager has to ask
  // again before it believes that Bluetooth is off.
  jest.mocked(Bluetooth.isBluetoothEnabled).mockResolvedValueOnce(false);
  expect(await BluetoothManager.isBluetoothEnabled()).toBe(true);
  jest.mocked(Bluetooth.isBluetoothEnabled).mockResolvedValue(false);
  expect(await BluetoothManager.isBluetoothEnabled()).toBe(false);
});

test('a refused permission is said in words, and nothing is connected', async () => {
  phone('android', 34, 'never_ask_again');
  await expect(BluetoothManager.connect('A1')).rejects.toThrow('Vui lòng cho phép');
  expect(Bluetooth.connectToDevice).not.toHaveBeenCalled();
});

test('every byte reaches the printer as it is, and one that takes nothing fails', async () => {
  phone('android', 34);
  await BluetoothManager.connect('A1');
  // Bytes from 0x80 up are the ones a wrong encoding would spoil: as UTF-8 text, 0x80 would arrive
  // as 0xc2 0x80.
  await BluetoothManager.write([0x1b, 0, 0x80, 0xff]);
  const [address, text, encoding] = jest.mocked(Bluetooth.writeToDevice).mock.lastCall!;
  // Decodes the text with the encoding that was passed along, so the test does not depend on which
  // one is used.
  expect([address, ...Buffer.from(text as string, encoding)]).toEqual(['A1', 0x1b, 0, 0x80, 0xff]);

  // The library reports this failure as `false` without throwing; the manager must turn it into an
  // error.
  jest.mocked(Bluetooth.writeToDevice).mockResolvedValueOnce(false);
  await expect(BluetoothManager.write([10])).rejects.toThrow();
});

test('control characters in a text give the printer no commands', () => {
  const { printText } = BluetoothEscposPrinter;
  // ESC, GS and NUL each become a question mark and the tab a space, while the letters after them
  // stay as plain text.
  expect(printText('Anh\x1b@\x1dV\x00\tBa\r\n')).toEqual(printText('Anh?@?V? Ba\r\n'));
});
