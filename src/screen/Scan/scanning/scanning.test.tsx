/*
 * Runs the scan field and the camera on whole screens against the sandbox service, from the typed
 * or read code to the message, the list and the stored items. `open` empties one of the sandbox's
 * codes and opens a screen on it; the kind of code decides whether the warehouse is checked first
 * and whether a partner code is asked for. The field's tests use real time, the camera's a fake
 * clock, since its rules depend on the time between reads.
 */
import { opened } from '@sandbox/Scan/tour';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, pressBack, scan, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { insertItemScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { APPSCAN_DEVICESCAN } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';

/**
 * Positions in the sandbox's list of codes; another order there would change what these tests
 * cover.
 */
const places = { intake: 0, transfer: 1, partner: 3 };

/** Opens an open code that holds nothing yet. */
async function open(route: 'ImportWarehouseQOV' | 'ScanPackageScreen', kind: keyof typeof places) {
  const code = sandbox.data.warehouse.codes[places[kind]]!;
  // Emptied before the screen opens, so that its list starts without items from the sandbox's
  // data.
  code.items = [];
  openScreen(route, opened(code));
  return code;
}

describe('the field', () => {
  // KV0 fares differently by kind: at intake the insertion itself refuses it as an unknown bill,
  // while a transfer asks the warehouse check first and ends there. Only some outcomes name the
  // code in their message.
  test.each([
    ['intake', 'KV0', 'Cảnh báo, Không tìm thấy bill : KV0'],
    ['intake', 'KV7000099', 'Cảnh báo, Đơn chưa được xác nhận : KV7000099'],
    ['intake', 'KV7000098', 'Cảnh báo, Vận đơn đang chờ duyệt sửa COD'],
    ['transfer', 'KV0', 'Lỗi, Đơn không tồn tại hoặc không nằm tại kho!'],
    ['transfer', 'KV7000061', 'Lỗi, Đơn không nằm tại kho!'],
  ] as const)('%s: %s is refused and listed', async (kind, bill, message) => {
    const code = await open('ImportWarehouseQOV', kind);
    await fill('Nhập mã', bill);
    await screen.findByText(message);
    await screen.findByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' });
    expect(code.items).toEqual([]);
  });

  test('a scanner’s code goes once, and is listed as an error when no answer comes', async () => {
    // Has to be set before the screen opens: the field is then found as "Quét mã" instead of "Nhập
    // mã".
    storage.set(APPSCAN_DEVICESCAN, '1');
    const sent: string[] = [];
    sandbox.answer(insertItemScannedWarehouse_QOV, ({ Bill }) => {
      sent.push(Bill);
      // The words are those of a duplicate, but with status 500 they are no verdict, so the scan
      // counts as unanswered.
      return Response.json({ message: 'Trùng Lặp Vận Đơn' }, { status: 500 });
    });
    await open('ImportWarehouseQOV', 'intake');
    const field = await type('Quét mã', 'KV1 ');
    fireEvent(field, 'submitEditing');
    // Submitting and leaving the field can both end an entry; the second must not send the code
    // again.
    fireEvent(field, 'blur');
    await screen.findByText('Lỗi, Có lỗi xảy ra. Vui lòng thử lại. : KV1');
    await press('Xem danh sách');
    await screen.findByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' });
    expect(sent).toEqual(['KV1']);
  });

  test('completing waits for the code that was still in the field, and misses its other stamps', async () => {
    const code = await open('ImportWarehouseQOV', 'transfer');
    await press('Hoàn thành');
    await screen.findByText('Không thể hoàn thành khi chưa có đơn kiện !');
    // Typed but not submitted: completing has to take it in first. It is the first of three
    // stamps, hence the two that are missing below.
    await type('Nhập mã', 'KV7000005PK1');
    await press('Hoàn thành');
    await screen.findByText('Thiếu tem kiện (2)');
    await press('Đồng ý');
    await screen.findByText('Bạn có muốn hoàn tất toàn bộ túi kiện ?');
    await press('Đồng ý');
    await screen.findByText('Xử lý thành công !');
    expect(code.status).toBe('CMP');
  });

  test('a bill waits in the field until its partner code is saved', async () => {
    const code = await open('ImportWarehouseQOV', 'partner');
    await fill('Nhập mã', 'KV7000001');
    await screen.findByPlaceholderText('Nhập mã đối tác');
    // Going back closes the dialog but leaves the bill in the field, so completing asks for its
    // partner code again instead of passing over it.
    await pressBack();
    await press('Hoàn thành');
    await type('Mã đối tác', 'DT1');
    await press('Lưu');
    await screen.findByText('Mã: KV7000001');
    expect(code.items).toMatchObject([{ bill: 'KV7000001', partnerCode: 'DT1' }]);
  });
});

describe('the camera', () => {
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());
  // Moves the fake clock inside `act`, so that promises and redraws caused by timers are done
  // before the next step. The tests pass 600 ms, just over the rest between two bills.
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

  test('a code that stays in view is sent once, however slow its answer', async () => {
    // Holds the answers back until the test lets them go, so the second read surely comes while
    // the first is under way.
    const answers: (() => void)[] = [];
    sandbox.answer(insertItemScannedWarehouse_QOV, async () => {
      await new Promise<void>((answer) => answers.push(answer));
      return { ReturnCode: '200' };
    });
    await open('ScanPackageScreen', 'intake');
    await scan('KV1');
    await waitFor(() => expect(answers).toHaveLength(1));
    await pass(600);
    await scan('KV1');
    answers[0]!();
    await screen.findByText('Quét đơn thành công !');
    await pass(600);
    // The answer is in by now, so this read is met with the verdict that was kept, and no request
    // goes out.
    await scan('KV1');
    await screen.findByText('Đơn này đã quét rồi !');
    expect(answers).toHaveLength(1);
  });

  test('neither a bill given up nor a partner code in view is paired with the next bill', async () => {
    const code = await open('ScanPackageScreen', 'partner');
    // Taken before the dialog covers it; the reads below are fired at it directly.
    const camera = await screen.findByTestId('camera'); // it reads on beneath the dialog
    await scan('KV7000001');
    await screen.findByPlaceholderText('Nhập mã đối tác');
    fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
    // KV7000009 comes 600 ms after DT2, within the second for which the partner code is shown
    // before it is sent, and so changes nothing.
    for (const read of ['KV7000002', 'KV7000002', 'DT2', 'KV7000009']) {
      await pass(600);
      fireEvent(camera, 'barcodeScanned', { data: read });
    }
    await screen.findByText('Quét đơn thành công !');
    await pass(600);
    await scan('DT2');
    expect(screen.queryByPlaceholderText('Nhập mã đối tác')).toBeNull();
    expect(code.items).toMatchObject([{ bill: 'KV7000002', partnerCode: 'DT2' }]);
  });
});
