import { breakLine, silence } from '@test/line';
import { endApp, testKept } from '@test/kept';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { weightcontrolexchangeinfo } from '@/api/courier/weightControl';
import { OUTBOX_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';

const user = userEvent.setup();
const waiting = () => JSON.parse(storage.getString(OUTBOX_KEY) ?? '[]') as object[];
const controlsOf = (bill: string) => sandbox.data.courier.weightControls.filter((record) => record.bill === bill);
const photos = () => sandbox.data.courier.photos;

async function type(label: string, text: string) {
  const field = await screen.findByLabelText(label);
  await user.clear(field);
  await user.type(field, text, { submitEditing: true });
}

const find = (code: string) => type('Nhập mã DO hoặc phiếu gửi', code);

/** Adds a line of packages, with photos. */
async function measure(weight: string, photoCount: number) {
  const before = screen.queryAllByText(/^Thùng loại/).length;
  await type('TL cân lại', weight);
  await press('Thêm');
  await screen.findByText(`Thùng loại ${before + 1}`);
  const shown = screen.queryAllByRole('button', { name: /^Xem ảnh/ }).length;
  for (let n = 1; n <= photoCount; n++) {
    await press('Chọn ảnh');
    await waitFor(() => expect(screen.getAllByRole('button', { name: /^Xem ảnh/ })).toHaveLength(shown + n));
  }
}

async function send() {
  await press('So sánh');
  await press('Gửi');
}

test('a photo that fails holds up no other, and goes out later without a second record', async () => {
  openScreen('CorectWeight');
  await find('KV1002001');
  await measure('5', 2);
  await measure('3', 1);
  await press('Xoá Thùng loại 2');
  await measure('4', 1);

  let isBad = true;
  let first: string | undefined;
  breakLine(async (request) => {
    const [name] = (await request.text()).match(/\w+\.jpg/) ?? [];
    return !!name && name === (first ??= name) && isBad && 'request';
  });
  await send();
  expect(await screen.findByText('Gửi thành công\nCòn 1 ảnh chưa gửi: KV1002001')).toBeVisible();
  expect(photos()).toHaveLength(2);
  expect(screen.queryByText('Kích thước đo lại')).toBeNull();

  isBad = false;
  await press(/^Còn 1 ảnh chưa gửi/);
  await press('Gửi lại');
  await waitFor(() => expect(photos()).toHaveLength(3));
  expect(controlsOf('KV1002001')).toMatchObject([
    {
      listpacket: [
        { packetName: 'Thùng loại 1', packageWeight: 5 },
        { packetName: 'Thùng loại 2', packageWeight: 4 },
      ],
    },
  ]);
});

test.each([
  { lost: 'answer', shows: 'KV1002001: Vận đơn đã được kiểm soát', stored: 1 },
  { lost: 'request', shows: 'Có lỗi xảy ra khi gửi dữ liệu. Vui lòng thử lại.', stored: 0 },
] as const)('a record whose $lost is lost is created once', async ({ lost, shows, stored }) => {
  openScreen('CorectWeight');
  await find('KV1002001');
  await measure('5', 1);
  let losses = 1;
  breakLine(({ url }) => url.includes('createWeightControl') && losses-- > 0 && lost, silence);
  await send();
  expect(await screen.findByText(shows)).toBeVisible();
  expect([controlsOf('KV1002001').length, photos().length]).toEqual([stored, stored]);

  if (!stored) {
    await send();
    expect(await screen.findByText('Gửi thành công')).toBeVisible();
  }
  expect([controlsOf('KV1002001').length, photos().length, waiting().length]).toEqual([1, 1, 0]);
});

test('what was measured belongs to its bill, whenever the answer comes', async () => {
  openScreen('CorectWeight');
  await find('KV1002001');
  await measure('5', 0);
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  sandbox.answer(weightcontrolexchangeinfo, () => late.then(() => ({ Dimension_Weight: 9 })));
  await type('TL cân lại', '7');
  await press('Thêm');

  await find('KV1002002'); // it waits for the answer
  await act(async () => answer());
  expect(await screen.findByText('Số kiện: 2')).toBeVisible();
  expect(screen.queryByText(/^Thùng loại/)).toBeNull();

  fireEvent.changeText(screen.getByLabelText('Nhập mã DO hoặc phiếu gửi'), 'KV1002001'); // not looked up yet
  await waitFor(() => expect(screen.queryByText('So sánh')).toBeNull());
  await find('KV1002001');
  expect(await screen.findByText('Thùng loại 2')).toBeVisible();
});

test('after a line nothing is added before something is typed', async () => {
  openScreen('CorectWeight');
  await find('KV1002001');
  await measure('5', 0);
  await press('Thêm');
  expect(await screen.findAllByText('Không được để trống')).not.toHaveLength(0);
  expect(screen.queryByText('Thùng loại 2')).toBeNull();
  await type('Số kiện', '2');
  await press('Thêm');
  expect(await screen.findByText('Thùng loại 2')).toBeVisible();
});

test('what was measured of another bill is found again when the app ends while photos are sent', async () => {
  openScreen('CorectWeight');
  for (const code of ['KV1002002', 'KV1002001']) {
    await find(code);
    await measure('5', 1);
  }
  let fail = () => {};
  const isEnded = new Promise<'request'>((resolve) => (fail = () => resolve('request')));
  breakLine(async (request) => /\w+\.jpg/.test(await request.text()) && isEnded);
  await send();
  await screen.findByText('0/1');
  endApp();
  fail();

  openScreen('CorectWeight');
  await find('KV1002001');
  await act(async () => {});
  expect(screen.queryByText('Thùng loại 1')).toBeNull();
  await find('KV1002002');
  expect(await screen.findByText('Thùng loại 1')).toBeVisible();
});

testKept({
  'measured packages': {
    open: () => openScreen('CorectWeight'),
    fill: () => find('KV1002001').then(() => measure('5', 2)),
    isKept: () => find('KV1002001'),
    send,
    success: 'Gửi thành công',
  },
});
