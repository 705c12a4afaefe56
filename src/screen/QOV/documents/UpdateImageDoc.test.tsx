/*
 * Drives the screen that sends photos of documents, from typing a bill's code to what the sandbox
 * has stored. The helpers count the photos on screen and read the stored bills, and the tests
 * compare both after sending. They cover photos of two bills, a line that breaks for some photos,
 * a refusing service and photos that are kept.
 */
import { breakLine } from '@test/line';
import { testKept } from '@test/kept';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { imageQueue } from '@/api/common/uploads';

const user = userEvent.setup();
const shown = () => screen.queryAllByRole('button', { name: /^Xem ảnh/ }).length;
const stored = () => sandbox.data.courier.photos.map(({ bills }) => bills[0]);

async function find(code: string) {
  const field = await screen.findByLabelText('Nhập mã DO hoặc phiếu gửi');
  await user.clear(field);
  await user.type(field, code, { submitEditing: true });
}

/**
 * Waits for each photo before taking the next, counting from what is already there: with 2 shown,
 * the first one has to make 3.
 */
async function take(count: number) {
  const before = shown();
  for (let n = 1; n <= count; n++) {
    await press('Chụp ảnh');
    await press('Chọn ảnh có sẵn');
    await waitFor(() => expect(shown()).toBe(before + n));
  }
}

test('photos go to the bill that they were taken for', async () => {
  openScreen('UpdateImageDoc');
  await press('Gửi');
  expect(await screen.findByText('Vui lòng nhập mã vận đơn trước')).toBeVisible();

  // Taken before any code is entered, these two belong to the first bill found. DO5002001 leads to
  // KV1002001, as the message below shows.
  await take(2);
  await find('DO5002001');
  await find('KV1002002');
  expect(await screen.findByText('Ảnh đã chụp là của vận đơn KV1002001')).toBeVisible();
  await take(1);
  await press('Gửi');
  expect(await screen.findByText('Cập nhật thành công')).toBeVisible();
  expect(stored()).toEqual(['KV1002002']);

  // The two photos come back with their bill and are stored after the other's, one entry each.
  await find('KV1002001');
  await waitFor(() => expect(shown()).toBe(2));
  await press('Gửi');
  await waitFor(() => expect(stored()).toEqual(['KV1002002', 'KV1002001', 'KV1002001']));
});

test.each([
  { failing: [2], shows: 'Cập nhật thành công\nCòn 1 ảnh chưa gửi: KV1002001' },
  { failing: [1, 2, 3], shows: 'Còn 3 ảnh chưa gửi: KV1002001. Ứng dụng sẽ tự gửi tiếp.' },
])('of three photos, $failing fail: they stay, and are sent once more', async ({ failing, shows }) => {
  openScreen('UpdateImageDoc');
  await find('KV1002001');
  await take(3);

  const names: string[] = [];
  // A photo's number is the place where its file name first turned up. A repeated request keeps
  // that number, so with `failing: [2]` the second photo breaks off each time it is tried.
  const mendLine = breakLine(async (request) => {
    const [name] = (await request.text()).match(/\w+\.jpg/) ?? [];
    if (name && !names.includes(name)) names.push(name);
    return !!name && failing.includes(names.indexOf(name) + 1) && 'request';
  });
  await press('Gửi');
  expect(await screen.findByText(shows)).toBeVisible();
  expect(shown()).toBe(failing.length);

  mendLine();
  await press('Gửi');
  expect(await screen.findByText('Cập nhật thành công')).toBeVisible();
  // Exactly three are stored in the end: the second sending adds only those that had failed.
  expect([shown(), stored().length]).toEqual([0, 3]);
});

test('photos that the service refuses are not said to be on their way', async () => {
  openScreen('UpdateImageDoc');
  await find('KV1002001');
  await take(2);
  // Here the line holds and the service itself answers with an error, so the message must not
  // promise a later sending.
  sandbox.reply(imageQueue, { status: 'error' });
  await press('Gửi');
  expect(await screen.findByText('Không có ảnh nào được tải lên thành công')).toBeVisible();
});

testKept({
  'photos of documents': {
    open: () => openScreen('UpdateImageDoc'),
    fill: () => find('KV1002001').then(() => take(2)),
    isKept: () => find('KV1002001'),
    send: () => press('Gửi'),
    success: 'Cập nhật thành công',
  },
});
