import { EXPRESS_PRINTER_KEY, ROZER_DATA_PRINTER } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { BluetoothEscposPrinter, BluetoothManager, type PrinterRecord } from '@/platform/printer';
import { inTime } from '@/utils/inTime';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

type Commands = typeof BluetoothEscposPrinter;
type Command = { [Name in keyof Commands]: [name: Name, ...Parameters<Commands[Name]>] }[keyof Commands];

/** What a label prints of its record, command by command. */
export type LabelLayout<Item> = (record: Item) => Command[];

/** What the user is told. An empty text shows nothing. */
const usualTexts = { connected: 'Kết nối máy in thành công', failed: 'Không thể kết nối máy in' };

/** One printer serves both brands. A phone may still hold one under the express brand's own key. */
const pairedPrinter = () =>
  storage.getObject<PrinterRecord>(ROZER_DATA_PRINTER) ?? storage.getObject<PrinterRecord>(EXPRESS_PRINTER_KEY);

let lastRun: Promise<unknown> = Promise.resolve();

/**
 * Prints a label for each record, on the paired printer unless another is given. Runs wait for one another. It always
 * ends, also when the printer falls silent, tells the user how, and answers whether all labels were printed.
 */
export async function printLabels<Item>(
  layout: LabelLayout<Item>,
  records: Item[],
  printer = pairedPrinter(),
  texts = usualTexts,
) {
  if (!printer?.address) {
    showErrorMessage('Vui lòng kết nối máy in trước');
    return false;
  }

  const commands = records.flatMap(layout);
  const run = lastRun.then(() => print(printer.address, commands, texts));
  lastRun = run;
  return run;
}

async function print(address: string, commands: Command[], texts: typeof usualTexts) {
  try {
    await inTime(BluetoothManager.connect(address));
    showSuccessMessage(texts.connected);
    for (const command of commands) await inTime(BluetoothManager.write(bytesOf(command)));
    return true;
  } catch (error) {
    console.warn('Printing ended', error);
    showErrorMessage(error instanceof Refusal ? error.message : texts.failed);
    return false;
  }
}

function bytesOf([name, ...values]: Command) {
  const command = BluetoothEscposPrinter[name] as (...values: unknown[]) => number[];
  return command(...values);
}
