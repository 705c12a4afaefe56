/*
 * Runs the search for a printer and the connection to it, and keeps the chosen one in storage. A
 * search tries the first known device in the background while it scans, and a tap can start
 * another connection meanwhile; both go through connect, which lets the latest request win.
 */
import { useRef, useState } from 'react';

import { useAsk } from '@/components/data/useAction';
import { ROZER_DATA_PRINTER } from '@/constants/storageKeys';
import { useStoredObject } from '@/platform/keyValue';
import { BluetoothManager, type PrinterRecord } from '@/platform/printer';
import { inTime } from '@/utils/inTime';
import { failureText, showErrorMessage, showSuccessMessage } from '@/utils/messages';

const showFailed = (error: unknown) => showErrorMessage(failureText(error, 'Không thể kết nối máy in'));

/** Finds printers, and stores the one that answers. The first one that the phone knows is tried unasked. */
export function usePairing() {
  const [printer, setPrinter] = useStoredObject<PrinterRecord>(ROZER_DATA_PRINTER);
  const [devices, setDevices] = useState<{ paired: PrinterRecord[]; found: PrinterRecord[] }>();
  // A ref, because a connect that is still waiting must see the newest request and not the value
  // of its own render.
  const wanted = useRef<PrinterRecord>(undefined);

  /** The device that was asked for last wins, whichever answers last. */
  async function connect(device: PrinterRecord) {
    wanted.current = device;
    // A failure throws here, so the stored printer and the open list stay as they were.
    await inTime(BluetoothManager.connect(device.address));
    if (wanted.current !== device) return;
    setPrinter(device);
    setDevices(undefined);
    showSuccessMessage('Kết nối máy in thành công');
  }

  const [search, isSearching] = useAsk(async () => {
    if (!(await BluetoothManager.isBluetoothEnabled()))
      return showErrorMessage('Vui lòng mở bluetooth để kết nối thiết bị');
    const known = await BluetoothManager.enableBluetooth().catch((error: Error) => showErrorMessage(error.message));
    if (!known) return;
    // Not awaited, so the scan starts at once. Nobody asked for this try, hence a failure is only
    // logged.
    if (known[0]) connect(known[0]).catch((error) => console.warn('The paired printer does not answer', error));
    // If the scan reports no paired devices, the list falls back on those known from enabling
    // Bluetooth.
    await BluetoothManager.scanDevices()
      .then(({ paired, found }) => setDevices({ paired: paired.length > 0 ? paired : known, found }))
      .catch(showFailed);
  });

  const [pick, isConnecting] = useAsk((_, device: PrinterRecord) => connect(device).catch(showFailed));

  return { printer, devices, isBusy: isSearching || isConnecting, search, pick, close: () => setDevices(undefined) };
}
