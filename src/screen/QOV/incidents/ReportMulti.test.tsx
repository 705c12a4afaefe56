/*
 * Drives the screen that reports one incident on several bills, with answers scripted for each
 * bill or stored by the sandbox itself. A test sets up its answers, lists the codes and picks the
 * case, then confirms and looks at the rows, the requests and the photos. Together the tests pin
 * down that a bill already reported is not sent again and that a photo goes under the report of
 * its own bill.
 */
import { loseAnswer, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { imageQueue } from '@/api/common/uploads';
import { postReportGet } from '@/api/courier/incidents';
import { DRAFTS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { outbox } from '@/platform/outbox';

const user = userEvent.setup();
const codeField = () => screen.findByLabelText('Nhập mã DO hoặc phiếu gửi');

async function start(codes: string[]) {
  openScreen('ReportMulti', { params: { nobill: true } });
  // Submitting moves the code into the list and empties the field for the next one. A code that is
  // listed already stays in the field.
  for (const code of codes) await user.type(await codeField(), code, { submitEditing: true });
  await user.press(await screen.findByRole('combobox', { name: 'Chọn sự cố' }));
  await user.press(await screen.findByRole('radio', { name: 'Xe hỏng dọc đường' }));
}

/** Each bill gets these answers in turn, "" is none. Tells which bills were asked for, and which photos arrived. */
function service(answers: Record<string, string[]>) {
  const asked: unknown[] = [];
  const photos: Record<string, unknown> = {};
  sandbox.answer(postReportGet, ({ Bill = '' }) => {
    asked.push(Bill);
    // Each request uses up one answer. A bill asked for more often than scripted gets undefined,
    // which counts as no answer just like "".
    const answer = answers[Bill]!.shift();
    if (!answer) return silence();
    // Any text but "good" becomes a refusal with that text as its message.
    return answer === 'good'
      ? { errorCode: '200', recordID: `record of ${Bill}` }
      : { errorCode: '1', ReturnMessage: answer };
  });
  sandbox.answer(imageQueue, ({ bill, record_id, files }) => {
    photos[String(bill)] = [record_id, (files as File).name];
    return { status: 'success' };
  });
  return { asked, photos };
}

test('what fails stops nothing else and is sent again alone', async () => {
  const { asked } = service({ A: ['good'], B: ['', 'good'], C: ['Đã khoá sổ', 'good'], D: ['good'] });
  await start(['A', 'B', 'C']);
  await user.type(await codeField(), 'D'); // stands in the field still
  await press('Xác nhận');
  expect(await screen.findByText(/^Còn 2 vận đơn chưa báo cáo được: \S+, \S+$/)).toBeVisible();
  // Sorted because several requests run at once, so their order of arrival is not part of the
  // rule.
  expect(asked.sort()).toEqual(['A', 'B', 'C', 'D']);
  expect(screen.getAllByText('Đã báo cáo')).toHaveLength(2);
  await press('Lý do C');
  expect(screen.getByText('Đã khoá sổ')).toBeVisible();
  await user.press(screen.getByLabelText('Đóng'));

  // Emptied in place, since the handler keeps pushing to this same array; what follows counts the
  // second round alone.
  asked.length = 0;
  await press('Xác nhận');
  expect(await screen.findByText('Thành công')).toBeVisible();
  expect(asked.sort()).toEqual(['B', 'C']);
  expect(screen.getByText('Mã VĐ (0)')).toBeVisible();
});

test('what failed is found again with its report when the app has ended', async () => {
  const { asked } = service({ A: ['good'], B: ['', 'good'] });
  await start(['A', 'B']);
  await press('Xác nhận');
  await screen.findByText(/Còn 1 vận đơn chưa báo cáo được/);
  // Mounting anew stands for a restart: the rows and the report have to come from storage.
  screen.unmount();
  openScreen('ReportMulti', { params: { nobill: true } });
  expect(await screen.findByText('Đã báo cáo')).toBeVisible();
  await press('Xác nhận');
  expect(await screen.findByText('Thành công')).toBeVisible();
  // A is asked for once, as its restored row still counts as reported; B is asked for again after
  // its silence.
  expect(asked).toEqual(['A', 'B', 'B']);
  expect(storage.getString(DRAFTS_KEY)).not.toMatch('appointment'); // the next report's is its own day
});

test('a bill has its own photo or the common one, under its own report', async () => {
  const { photos } = service({ A: ['good'], B: ['good'], C: ['good'] });
  await start(['A', 'B', 'C']);
  // Index 1 is the button in the row of B, so only that bill gets a photo of its own.
  await user.press(screen.getAllByRole('button', { name: 'Chụp ảnh' })[1]!);
  await user.press(await screen.findByRole('button', { name: 'Chụp' }));
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Chọn ảnh');
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Xem ảnh 1' })).toHaveLength(2));
  expect(screen.getAllByRole('button', { name: 'Chụp ảnh' })).toHaveLength(1); // for the common one

  await press('Xác nhận');
  await waitFor(() => expect(Object.keys(photos)).toHaveLength(3));
  const name = expect.stringMatching(/^\w{32}\.jpg$/);
  expect(photos).toEqual({ A: ['record of A', name], B: ['record of B', name], C: ['record of C', name] });
  const [A, B, C] = ['A', 'B', 'C'].map((bill) => (photos[bill] as string[])[1]);
  // The file name tells the photos apart: A and C share the common one, while B has another.
  expect([A === C, A === B]).toEqual([true, false]);
});

test('a listed code is not added again, typed or read', async () => {
  await start(['A', 'A']);
  expect(screen.getByText('Mã VĐ (1)')).toBeVisible();
  // The refused second "A" stays in the field, whereas a new code would have cleared it.
  expect(await codeField()).toHaveDisplayValue('A');
  // Reading the listed A leaves the count at 1, and reading B raises it to 2.
  for (const [data, count] of [
    ['A', 1],
    ['B', 2],
  ] as const) {
    await press('Quét');
    fireEvent(await screen.findByTestId('camera'), 'barcodeScanned', { data });
    expect(await screen.findByText(`Mã VĐ (${count})`)).toBeVisible();
  }
  await press('Xoá A');
  expect(screen.getByText('Mã VĐ (1)')).toBeVisible();
  expect(screen.getByText('B')).toBeVisible();
});

test('a report whose answer is lost is stored once, and its photo waits for another one', async () => {
  const { bills, incidents } = sandbox.data.courier;
  const { code } = bills.find(({ deliveredAt }) => !deliveredAt)!;
  // Kept as a number because the array itself grows when the report is stored.
  const before = incidents.length;
  await start([code]);
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  loseAnswer(postReportGet);
  await press('Xác nhận');
  await screen.findByText(new RegExp(`^Báo cáo đã được ghi nhận, nhưng chưa có ảnh: ${code}`));
  await screen.findByText('Mã VĐ (0)'); // another press sends nothing
  expect(incidents).toHaveLength(before + 1);
  // The bill has left the list, but its photo is held in the outbox under its code.
  expect(outbox.held()).toMatchObject([{ codes: [code] }]);
});
