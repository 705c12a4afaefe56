/*
 * Plays a complaint on the open screen, from typing a bill's code to sending its photos, and reads
 * messages, photo buttons and the route. Small helpers type a code, choose a reason and add a
 * photo, and the cases are built from them. Much turns on the photos: which bill they belong to,
 * how many are needed, and what is said when one doesn't get through.
 */
import { silence } from '@test/line';
import { testKept } from '@test/kept';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { imageQueue } from '@/api/common/uploads';
import { navigationRef } from '@/navigation/ref';
import { leastPhotos } from './complaint';

const user = userEvent.setup();
/**
 * The former code stays in the field, so it is cleared first. submitEditing plays the enter key
 * that hands the code over.
 */
const typeBill = async (code: string) => {
  const field = await screen.findByLabelText('Nhập mã DO hoặc phiếu gửi');
  await user.clear(field);
  await user.type(field, code, { submitEditing: true });
};

async function choose(label: string, name: string) {
  await user.press(await screen.findByRole('combobox', { name: label }));
  await user.press(await screen.findByRole('radio', { name }));
}

/** Adds a photo to the first or the second card. */
async function addPhoto(card: 0 | 1) {
  // Counted over both cards before the press, so that the wait below ends with the new photo and
  // not with one that was there already.
  const count = screen.queryAllByRole('button', { name: /^Xem ảnh/ }).length;
  // Both cards have a button of this name, so the index chooses: 0 is the record of the incident,
  // 1 the goods.
  await user.press(screen.getAllByRole('button', { name: 'Chụp ảnh' })[card]!);
  await press('Chọn ảnh có sẵn');
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Xem ảnh/ })).toHaveLength(count + 1));
}

async function sendAndRead(text: string) {
  await press('Gửi');
  expect(await screen.findByText(text)).toBeVisible();
}

/** The photos that are tried, of which every third is lost. */
function badLine() {
  const tried: unknown[] = [];
  sandbox.answer(imageQueue, ({ type_img, bill, org_code, type_complaint_id, type_cargo_id }) => {
    tried.push([type_img, bill, org_code, type_complaint_id, type_cargo_id].join(' '));
    // Silence meets the third try alone. The list keeps growing, so the fourth and later tries are
    // answered with success.
    return tried.length === 3 ? silence() : { status: 'success' };
  });
  return tried;
}

test('a complaint says what it lacks, goes out photo by photo, and tells of photos that wait', async () => {
  const tried = badLine();
  openScreen('BillComplaint', { params: { nobill: true } });
  await screen.findByText('Ảnh HH, SP bất thường (03 ảnh)');
  await sendAndRead('Vui lòng nhập mã vận đơn trước');
  await typeBill('KV999');
  expect(await screen.findByText('Không tìm thấy vận đơn')).toBeVisible();
  await sendAndRead('Vận đơn không hợp lệ');

  await typeBill('KV1002001');
  await press('Gửi');
  // Once for each of the two choices, complaint and cargo.
  expect(await screen.findAllByText('Không được để trống')).toHaveLength(2);
  await choose('Chọn loại khiếu nại', 'Bể vỡ');
  await choose('Chọn loại hàng hoá', 'Gốm sứ, thuỷ tinh');
  await sendAndRead('Chụp ảnh biên bản sự cố trước!');
  await addPhoto(0);
  await addPhoto(1);
  await addPhoto(1);
  await sendAndRead('Vui lòng chụp ít nhất 3 ảnh HH,SP bất thường');
  await addPhoto(1);
  // Nothing may have been sent while a check still failed.
  expect(tried).toEqual([]);

  await press('Gửi');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).not.toBe('BillComplaint'));
  expect(screen.getByText('Còn 1 ảnh chưa gửi: KV1002001')).toBeVisible();
  const goods = 'RSK KV1002001 50 1000300 1000401';
  // One upload for the record, marked BB, then three for the goods, marked RSK. The third of the
  // four met silence, which is the one photo still waiting in the message. slice(0, 4) ignores
  // tries that may come after.
  expect(tried.slice(0, 4)).toEqual(['BB KV1002001 50 1000300 1000401', goods, goods, goods]);
});

test('photos stay with the bill that they were taken for', async () => {
  openScreen('BillComplaint', { params: { nobill: true } });
  await screen.findByText('Ảnh HH, SP bất thường (03 ảnh)');
  await addPhoto(1); // before the bill is known
  await typeBill('KV1002001');
  // Pressed only to have the bill looked up; the two missing choices stop the sending after that.
  await press('Gửi');
  await screen.findAllByText('Không được để trống'); // the bill has been found
  await typeBill('KV1002002');
  // Each of the two cards is empty for the second bill and names the bill that has the photos.
  expect(await screen.findAllByText('Ảnh đã chụp là của vận đơn KV1002001')).toHaveLength(2);
  await typeBill('DO5002001'); // the first bill by its other code
  // The form is filed under the bill that the lookup returns, not under the code that was typed,
  // so the other code leads back to the same photo.
  expect(await screen.findByRole('button', { name: 'Xem ảnh 1' })).toBeVisible();
});

test.each([
  ['quality control', '[{"roleID":1000154}]', 3],
  ['another role', '[{"roleID":1000025}]', 7],
  ['no role', '', 7],
])('%s needs so many photos of the goods', (_, datarole, least) => {
  // Roles arrive as JSON text. An empty text is no error here: it counts as having no role and
  // asks for 7 photos.
  expect(leastPhotos({ androidKey: '', partnerId: '', datarole, type: 'QOV' })).toBe(least);
});

test('a photo that is taken while the code is mistyped joins those of the bill', async () => {
  openScreen('BillComplaint', { params: { nobill: true } });
  await typeBill('KV1002001');
  await addPhoto(1);
  await addPhoto(1);
  await typeBill('KV999');
  await screen.findByText('Không tìm thấy vận đơn');
  // KV999 finds no bill, so this photo has no owner yet. It must be added to the two taken before,
  // neither replacing them nor getting lost: 2 + 1 = 3.
  await addPhoto(1);
  await typeBill('KV1002001');
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Xem ảnh/ })).toHaveLength(3));
});

testKept({
  complaint: {
    open: () => openScreen('BillComplaint', { params: { nobill: true } }),
    fill: async () => {
      await typeBill('KV1002001');
      await choose('Chọn loại khiếu nại', 'Bể vỡ');
      await choose('Chọn loại hàng hoá', 'Gốm sứ, thuỷ tinh');
      await addPhoto(0);
      // Three photos are enough for the courier of these tests. They are added one after another
      // because addPhoto waits for its own to appear.
      for (let n = 1; n <= 3; n++) await addPhoto(1);
    },
    // The form is filed by bill, so the code has to be typed again before its contents can show.
    isKept: () => typeBill('KV1002001'),
    send: () => press('Gửi'),
    success: 'Cập nhật thành công',
  },
});
