import { PermissionsAndroid, Platform } from 'react-native';
import Bluetooth from 'react-native-bluetooth-classic';

import { BluetoothEscposPrinter } from './escpos';
import { BluetoothManager } from './index';

jest.mock('react-native-bluetooth-classic', () => ({
  __esModule: true,
  default: {
    getBondedDevices: async () => [{ name: 'Printer', address: 'A1', bonded: true }],
    startDiscovery: jest.fn(async () => [{ name: 'Other', address: 'B2' }]),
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

afterEach(() => void jest.clearAllMocks());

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

test('a refused permission is said in words, and nothing is connected', async () => {
  phone('android', 34, 'never_ask_again');
  await expect(BluetoothManager.connect('A1')).rejects.toThrow('Vui lòng cho phép');
  expect(Bluetooth.connectToDevice).not.toHaveBeenCalled();
});

test('every byte reaches the printer as it is, and one that takes nothing fails', async () => {
  phone('android', 34);
  await BluetoothManager.connect('A1');
  await BluetoothManager.write([0x1b, 0, 0x80, 0xff]);
  const [address, text, encoding] = jest.mocked(Bluetooth.writeToDevice).mock.lastCall!;
  expect([address, ...Buffer.from(text as string, encoding)]).toEqual(['A1', 0x1b, 0, 0x80, 0xff]);

  jest.mocked(Bluetooth.writeToDevice).mockResolvedValueOnce(false);
  await expect(BluetoothManager.write([10])).rejects.toThrow();
});

test('control characters in a text give the printer no commands', () => {
  const { printText } = BluetoothEscposPrinter;
  expect(printText('Anh\x1b@\x1dV\x00\tBa\r\n')).toEqual(printText('Anh?@?V? Ba\r\n'));
});
