/*
 * Sends stamps to a printer and remembers the printer once a print on it has succeeded. Without a
 * remembered printer, the stamps are parked in waiting, which also opens the sheet, while a search
 * fills the device lists. Picking a device prints the parked stamps on it.
 */
import { useState } from 'react';

import { useAction } from '@/components/data/useAction';
import { printLabels } from '@/components/printing/printLabels';
import { BluetoothManager, type PrinterRecord } from '@/platform/printer';
import { Refusal } from '@/utils/refusal';
import { FlashMessageError, FlashMessageInfo } from '../shared/feedback';
import { PackageStampLayout, type Stamp } from './stamps';

export type Devices = { paired: PrinterRecord[]; found: PrinterRecord[]; isSearching: boolean };

/** Prints on the printer that has worked on this screen. Until there is one, the user chooses among those nearby. */
export function useStampPrinter() {
  const [printer, setPrinter] = useState<PrinterRecord>();
  const [waiting, setWaiting] = useState<Stamp[]>();
  const [devices, setDevices] = useState<Devices>({ paired: [], found: [], isSearching: false });

  const [printOn, isPrinting] = useAction(async (_, device: PrinterRecord, stamps: Stamp[]) => {
    // Closes the sheet before printing starts. The stamps are not lost, as they came in as an
    // argument.
    setWaiting(undefined);
    if (await printLabels(PackageStampLayout, stamps, device, { connected: '', failed: '' })) setPrinter(device);
    else FlashMessageError('Lỗi kết nối với thiết bị bluetooth, vui lòng kiểm tra lại !');
  });

  async function discover(paired: PrinterRecord[]) {
    // The paired printers can be picked at once while the search runs. A finished search replaces
    // both lists, and a failed one keeps the paired printers.
    setDevices({ paired, found: [], isSearching: true });
    try {
      setDevices({ ...(await BluetoothManager.scanDevices()), isSearching: false });
    } catch {
      setDevices({ paired, found: [], isSearching: false });
      FlashMessageInfo('Cảnh báo', 'Lỗi Bluetooth, không thể tìm thiết bị khác !');
    }
  }

  async function print(stamps: Stamp[]) {
    if (printer) return printOn(printer, stamps);
    try {
      // The search is not awaited, so the sheet opens while it is still running. The catch below
      // therefore covers enabling Bluetooth, and discover handles a failed search itself.
      void discover(await BluetoothManager.enableBluetooth());
      setWaiting(stamps);
    } catch (error) {
      // The text of a Refusal is shown as it is; any other error gets the general message.
      FlashMessageError(error instanceof Refusal ? error.message : 'Không thể bật bluetooth, vui lòng thử lại !');
    }
  }

  const sheet = {
    visible: !!waiting,
    devices,
    // Letting the stamps go is what hides the sheet, so closing it also gives up the print.
    onClose: () => setWaiting(undefined),
    onPick: (device: PrinterRecord) => waiting && printOn(device, waiting),
  };
  return { print, isPrinting, sheet };
}
