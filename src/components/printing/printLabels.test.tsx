/*
 * Prints through the real layouts and reads the result back from the simulated paper, so commands,
 * parsing and picture are tested together. Paper draws the labels, printed() reads them by their
 * accessible text, and every message to the user lands in one shared list. The later tests cover
 * runs that overlap and printers that are not paired, fail halfway or never answer.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';

import { ROZER_DATA_PRINTER } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { ALIGN, BluetoothManager, paperWidth } from '@/platform/printer';
import { tearOffPaper, usePrintedPaper } from '@/platform/printer/paper';
import { onMessage } from '@/utils/messages';
import { code128, textOfCode128 } from './code128';
import { LabelPicture } from './LabelPicture';
import { ParcelLabelLayout, parcelsOf, ProjectParcelLabelLayout } from './parcelLabel';
import { printLabels, type LabelLayout } from './printLabels';
import { readLabels } from './readLabels';

const order = {
  billcode: 'MES08239984',
  PackageNo: '3',
  receiveCity: 'TP. Đà Nẵng',
  receiveDistrictName: 'Quận Hải Châu',
  serviceName: 'Chuyển phát nhanh',
};

function Paper() {
  return readLabels(usePrintedPaper()).map((lines, index) => <LabelPicture key={index} lines={lines} />);
}
/**
 * One list of texts for each label. The picture joins its lines with line breaks, so splitting
 * brings them back, without the empty ones.
 */
const printed = () => screen.queryAllByRole('img').map((label) => label.props['aria-label'].split('\n'));

const messages: string[] = [];
onMessage(({ text }) => messages.push(text));

// Paper, storage and messages outlive a single test, so each starts from a paired printer and
// nothing printed. The message list is emptied in place because the listener keeps pushing into
// that same array.
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  storage.set(ROZER_DATA_PRINTER, '{"name":"DEV-PRINTER","address":"00:11:22:33:44:55"}');
  messages.length = 0;
  tearOffPaper();
  render(<Paper />);
});
// Done here and not in the tests, so that a test that fails midway leaves no fake timers or mocks
// to the next.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * act lets the paper be drawn again before anything is expected, and passes on the answer of the
 * run. The comma after Item keeps TSX from reading it as a tag.
 */
const print = <Item,>(layout: LabelLayout<Item>, records: Item[]) => act(() => printLabels(layout, records));

test.each([ParcelLabelLayout, ProjectParcelLabelLayout])('every parcel of an order has a label', async (layout) => {
  await print(layout, parcelsOf(order));
  // Accents and the dot are gone from the names. 'Chuyen phat nhanh' has 17 letters in a column of
  // 16, so its last word wraps to a line of its own.
  const places = ['MES08239984', 'TP Da Nang', 'Quan Hai Chau'];
  // The bars and the square hold the same code.
  expect(printed()).toEqual([
    [...places, 'MES08239984PK1', 'MES08239984PK1', expect.stringMatching(/^Chuyen phat +1\/3$/), 'nhanh'],
    [...places, 'MES08239984PK2', 'MES08239984PK2', expect.stringMatching(/^Chuyen phat +2\/3$/), 'nhanh'],
    [...places, 'MES08239984PK3', 'MES08239984PK3', expect.stringMatching(/^Chuyen phat +3\/3$/), 'nhanh'],
  ]);
  // Three labels, one message: the connection is announced once for a run.
  expect(messages).toEqual(['Kết nối máy in thành công']);
});

test.each([
  ['02', 2],
  [1, 1],
  ['0', 0],
  ['', 0],
  ['vài kiện', 0],
  [undefined, 0],
])('an order of %p packages has %p labels', (PackageNo, count) => {
  expect(parcelsOf({ ...order, PackageNo })).toHaveLength(count);
});

test('a bar code that is too wide for the paper is narrowed, not lost', async () => {
  const { result } = renderHook(() => readLabels(usePrintedPaper()));
  // The two-digit number makes the code 15 characters long, MES08239984PK10.
  await print(ParcelLabelLayout, [{ ...order, number: 10 }]);
  const { content, barWidth } = result.current[0]!.find(({ kind }) => kind === 'barcode')!;
  expect(textOfCode128(content)).toBe('MES08239984PK10');
  // Each digit is the width of a bar or gap in modules, so their sum times barWidth is the printed
  // width in dots.
  const modules = Array.from(code128(content), Number).reduce((sum, width) => sum + width);
  expect(modules * barWidth).toBeLessThanOrEqual(paperWidth);
});

test('labels of two runs are never mixed', async () => {
  const line: LabelLayout<string> = (name) => [
    ['printerInit'],
    ['printColumn', [12, 20], [ALIGN.LEFT, ALIGN.RIGHT], ['Kho den:', name]],
    ['printColumn', [12, 20], [ALIGN.LEFT, ALIGN.RIGHT], ['So don:', '5']],
  ];
  // The second run starts without waiting for the first, and its label must still come out whole
  // and second. Columns of 12 and 20 make lines of 32 characters, padded with spaces.
  await act(() => Promise.all([printLabels(line, ['Kho A']), printLabels(line, ['Kho B'])]));
  expect(printed().map(([first]) => first)).toEqual([
    'Kho den:                   Kho A',
    'Kho den:                   Kho B',
  ]);
});

test.each([undefined, '{"name":"DEV-PRINTER"}', 'not JSON'])(
  'without a paired printer (%s) the user is told',
  async (record) => {
    // The record of beforeEach has to go first, since the undefined row stores nothing in its
    // place.
    storage.delete(ROZER_DATA_PRINTER);
    if (record) storage.set(ROZER_DATA_PRINTER, record);
    expect(await print(ParcelLabelLayout, parcelsOf(order))).toBe(false);
    expect(messages).toEqual(['Vui lòng kết nối máy in trước']);
  },
);

test('a printer that fails halfway ends the run and says so', async () => {
  // The first write succeeds and later ones reject, so exactly two calls show that nothing more is
  // sent after the failure.
  const write = jest.spyOn(BluetoothManager, 'write').mockResolvedValueOnce().mockRejectedValue(new Error('Gone'));
  expect(await print(ParcelLabelLayout, parcelsOf(order))).toBe(false);
  expect(write).toHaveBeenCalledTimes(2);
  expect(messages.at(-1)).toBe('Không thể kết nối máy in');
});

test('a printer that never answers ends the run, and the next one can print', async () => {
  jest.useFakeTimers();
  storage.set(ROZER_DATA_PRINTER, '{"name":"OFF-PRINTER","address":"00:11:22:33:44:66"}');
  // Not awaited yet: under fake timers the run can end only once the clock is moved on.
  const run = printLabels(ParcelLabelLayout, parcelsOf(order));
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(await run).toBe(false);
  expect(messages).toEqual(['Không thể kết nối máy in']);

  // Passed as the third argument, it is used in place of the stored printer, which is still the
  // silent one. Three labels show that the earlier run neither blocks this one nor adds to its
  // paper.
  const answering = { name: 'DEV-PRINTER', address: '00:11:22:33:44:55' };
  await act(() => printLabels(ParcelLabelLayout, parcelsOf(order), answering));
  expect(printed()).toHaveLength(3);
});
