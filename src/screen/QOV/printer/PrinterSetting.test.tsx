/*
 * Drives the printer screen through its texts and checks which printer ends up in storage, with
 * single Bluetooth calls replaced by mocks.
 */
import { openScreen } from '@test/openScreen';
import { press } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { ROZER_DATA_PRINTER } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { BluetoothManager } from '@/platform/printer';
import { Refusal } from '@/utils/refusal';

// Without this the connect mocks of the first test would still answer in the second.
afterEach(() => void jest.restoreAllMocks());

test('the printer that was tapped stays, though the paired one answers later', async () => {
  // Kept outside the promise, so that the test decides when the first connection answers. The
  // mocks are used up in order: the unasked try hangs, the first tap fails, the second succeeds.
  let answerLate = () => {};
  jest
    .spyOn(BluetoothManager, 'connect')
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
    .mockRejectedValueOnce(new Error('Out of reach'))
    .mockResolvedValue();
  openScreen('PrinterSetting');
  await press('Kết nối máy in');
  await press('OFF-PRINTER');
  await screen.findByText('Không thể kết nối máy in');
  // The failed tap has left the list open, so the same row can be tapped again.
  await press('OFF-PRINTER');
  await screen.findByText('Kết nối máy in thành công');
  // The unasked try succeeds only now, and must not replace the stored printer.
  await act(async () => answerLate());
  expect(storage.getObject(ROZER_DATA_PRINTER)).toMatchObject({ name: 'OFF-PRINTER' });
});

test('a refused permission says so, and the next press pairs', async () => {
  jest.spyOn(BluetoothManager, 'enableBluetooth').mockRejectedValueOnce(new Refusal('Vui lòng cho phép Bluetooth'));
  openScreen('PrinterSetting');
  await press('Kết nối máy in');
  await screen.findByText('Vui lòng cho phép Bluetooth');
  await press('Kết nối máy in');
  await screen.findByText('Kết nối máy in thành công');
  expect(storage.getObject(ROZER_DATA_PRINTER)).toMatchObject({ name: 'DEV-PRINTER' });
});
