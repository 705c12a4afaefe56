/*
 * Runs the vehicle list, details and form against a sandbox service, and checks both the screen
 * and what the service has stored. Many tests break the line at a chosen moment, to see that a
 * lost answer or a failed reload neither repeats a change nor brings back old values. Vehicle 302,
 * the second in the sandbox, is the usual subject.
 */
import { people } from '@sandbox/cast';
import { testKept } from '@test/kept';
import { loseAfter, loseAnswer } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { empty, fill, pick, press, pressBack, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { addDriverInVehicleAPI, getVehicles, getVehiclesId, updateVehicleAPI } from '@/api/transport/vehicles';
import { navigate } from '@/navigation/ref';
import { nameOf } from './documents';

/**
 * Looked up at each use, so an assertion sees the sandbox as it stands by then.
 */
const vehicles = () => sandbox.data.transport.vehicles;

test('a choice asks at once, a search drops it, and its end asks for longer pages', async () => {
  const asked: object[] = [];
  // The comma records the query first and then answers with an empty list.
  sandbox.answer(getVehicles, (query) => (asked.push(query), { success: true, data: { data: [] } }));
  // Compares the whole of the latest query, so a filter that lingers from an earlier step fails
  // the test as surely as a missing one.
  const isAsked = (query: object) => waitFor(() => expect(asked.at(-1)).toEqual({ page: '1', limit: '10', ...query }));
  openScreen('CategoryDriver');
  await screen.findByText('Không tìm thấy xe');
  expect(asked).toHaveLength(1);

  await press('Lọc');
  await pick('Dịch vụ', 'Xe thuê');
  // This comes before "Hoàn tất" is pressed: the choice itself triggers the request.
  await isAsked({ service_type: 'Xe thuê', serviceId: '2' });
  await press('Hoàn tất');
  await press('Tìm kiếm');
  await fill('Tìm theo tên xe, ODO, tài xế', '51C');
  // No `service_type` is expected any more, although it was never emptied by hand.
  await isAsked({ search: '51C' });
  await type('Tìm theo tên xe, ODO, tài xế', '');
  // An emptied search is sent as an empty text and not left out.
  await isAsked({ search: '' });
  await press('Quay lại');
  // The page stays "1" while the limit goes from 10 to 20, so the longer list starts again from
  // the top.
  await isAsked({ limit: '20' });
});

test('a position at latitude 0 is none', async () => {
  // The longitude is a usable one; the zero latitude alone must rule the position out.
  sandbox.reply(checkOutEUP, { success: true, data: { lat: 0, lng: 106 } });
  openScreen('CategoryDriver');
  await press(`Vị trí xe ${vehicles()[0]!.vehicle_name}`);
  await screen.findByText('Không tìm thấy vị trí xe');
  expect(currentRoute()?.name).toBe('CategoryDriver');
});

async function chooseReceiver(code: string) {
  await press('Tài xế', 'combobox');
  await type('Nhập để tìm kiếm', code);
  await press(new RegExp(code), 'radio');
  // Waits for the progress bar to go, even one hidden from accessibility, before the caller
  // presses anything else.
  await waitFor(() => expect(screen.queryByRole('progressbar', { includeHiddenElements: true })).toBeNull());
}

test('whoever holds a vehicle hands it over from the list; closing the sheet forgets the receiver', async () => {
  openScreen('CategoryDriver'); // `demo` holds the second vehicle
  await press('Gán tài xế');
  await chooseReceiver('NV0152');
  pressBack();
  await press('Gán tài xế');
  // Pressed with no new choice. If NV0152 had outlived the closed sheet, this would hand the
  // vehicle over instead of asking for a driver.
  await press('Bàn giao');
  await screen.findByText('Vui lòng chọn tài xế');

  await chooseReceiver('NV0153');
  await press('Bàn giao');
  await waitFor(() => expect(currentRoute()?.params).toEqual({ id: 2, isVehicle: true, type: 1 }));
  expect(sandbox.data.transport.handovers[0]).toMatchObject({
    vehicle_id: 302,
    from_user_id: people.demo.id,
    to_user_id: people.coordinator.id,
    typeHandover: 1,
  });
});

test('the details switch a vehicle off and take its main driver out', async () => {
  // Taken before the removal, after which the support driver no longer stands at index 1.
  const support = vehicles()[1]!.users[1]!;
  openScreen('DetailsDriverV2', { id: '302' });
  // The switch must show the loaded state before it is pressed.
  await screen.findByRole('switch', { checked: true });
  await press('Trạng thái hoạt động', 'switch');
  await screen.findByRole('switch', { checked: false });

  await press('Xoá tài xế chính');
  await press('Đồng ý');
  await waitFor(() => expect(screen.queryByText('Tài xế chính')).toBeNull());
  // `toMatchObject` compares the length of arrays too, so a main driver left in `users` would fail
  // here.
  expect(vehicles()[1]).toMatchObject({ status: 'D', users: [support] });
});

test('a driver who was taken out is not seated again while the vehicle cannot be loaded', async () => {
  const [main, support] = vehicles()[1]!.users;
  openScreen('DetailsDriverV2', { id: '302' });
  await screen.findAllByText(support!.profile!.full_name!);
  // From the first crew change on, reloading the vehicle fails until `mendLine` is called, so the
  // screen has only the old crew to go by.
  const mendLine = loseAfter(addDriverInVehicleAPI, getVehiclesId);
  await press('Xoá tài xế phụ');
  await press('Đồng ý');
  await screen.findByText('Cập nhật thành công');
  await waitFor(() => expect(screen.queryByText('Tài xế phụ')).toBeNull());
  // Reckoned from the old crew, taking out the main driver would state the support driver as the
  // one who remains and seat him again. The test expects a retry button instead.
  await press('Xoá tài xế chính');
  await press('Đồng ý');
  await screen.findAllByRole('button', { name: 'Thử lại' });
  // The second removal changed nothing: the main driver is still there, and alone.
  expect(vehicles()[1]!.users).toMatchObject([{ id: main!.id }]);

  mendLine();
  await press('Thử lại');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Thử lại' })).toBeNull());
  expect(screen.queryByText('Tài xế phụ')).toBeNull();
});

testKept({
  'changes to a vehicle': {
    open: () => openScreen('UpdateDriver', { id: 302, isEdit: true }),
    fill: async () => {
      await type('KL chuyên chở (Kg)', '7.000');
      await press('Upload giấy tờ xe');
      await press('Chọn ảnh');
      // Two documents are stored, so the third link is the new photo.
      await waitFor(() => expect(screen.getAllByRole('link')).toHaveLength(3));
    },
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    isKept: true,
  },
});

test('a change that does not arrive is found again by whoever went back while it was sent', async () => {
  let fail = () => {};
  // The answer is held back until `fail` is called, and `fail` does nothing until the request has
  // arrived.
  sandbox.answer(updateVehicleAPI, () => new Promise((say) => (fail = () => say(new Response('', { status: 502 })))));
  openScreen('CategoryDriver');
  const open = () => act(async () => navigate('UpdateDriver', { id: 302, isEdit: true }));
  await open();
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await type('KL chuyên chở (Kg)', '7.000');
  await press('Cập nhật');
  pressBack();
  // `fail` is called on each attempt because the request may not have arrived at the first one.
  // Once the promise has settled, further calls have no effect.
  await waitFor(() => {
    fail();
    expect(screen.getByText('Lỗi hệ thống')).toBeVisible();
  });
  await open();
  // The service never took the new weight, so this text can only come from what the form kept.
  expect(await screen.findByDisplayValue('7.000')).toBeVisible();
});

describe('the form of a stored vehicle', () => {
  test('saves nothing before the vehicle has loaded', async () => {
    // A mock, so that the test can assert that no request was made, whatever the screen shows.
    const update = jest.fn(() => ({ success: true }));
    sandbox.answer(updateVehicleAPI, update);
    sandbox.reply(getVehiclesId, { success: false, message: 'Hệ thống bận' });
    openScreen('UpdateDriver', { id: 302, isEdit: true });
    await screen.findByText('Hệ thống bận');
    await press('Cập nhật');
    await screen.findByText(/Chưa tải được thông tin xe/);
    expect(update).not.toHaveBeenCalled();
  });

  test('sends nothing back that it held before the last save', async () => {
    openScreen('DetailsDriverV2', { id: 302 });
    await press('Chỉnh sửa');
    await screen.findByDisplayValue(vehicles()[1]!.license_plate_short!);
    await type('KL chuyên chở (Kg)', '7.000');
    // The save succeeds but the reload after it fails, which leaves the details with the weight
    // from before.
    const mendLine = loseAfter(updateVehicleAPI, getVehiclesId);
    await press('Cập nhật');
    await screen.findByText('Cập nhật thành công');

    await press('Chỉnh sửa');
    // Sending the form now could return the old weight, so an error is expected in place of a
    // save.
    await press('Cập nhật');
    await screen.findByText('Lỗi hệ thống');
    mendLine();
    await press('Thử lại');
    await screen.findByDisplayValue('7.000');
    // The weight is stored as a number, though the form shows it grouped as "7.000".
    expect(vehicles()[1]!.weight).toBe(7000);
  });

  // 1490.5 appears as "1.491", where the dot groups thousands. Were the decimal point kept, it
  // could be read as such a dot and make 14905 of the weight.
  test('shows a stored decimal rounded, so that a typed digit does not multiply it', async () => {
    vehicles()[1]!.weight = 1490.5;
    openScreen('UpdateDriver', { id: 302, isEdit: true });
    await screen.findByDisplayValue('1.491');
  });

  test('neither sends nor deletes a document again after a lost answer', async () => {
    const types = () => vehicles()[1]!.imgs!.map(({ type }) => type);
    openScreen('UpdateDriver', { id: 302, isEdit: true });
    await press('Xoá bao-hiem.pdf');
    await press('Đồng ý');
    await press('Upload giấy tờ xe');
    await press('Chọn ảnh');
    await waitFor(() => expect(screen.getAllByRole('link')).toHaveLength(2));
    // The service carries the update out, but its answer is lost and the line stays down until
    // `mend` is called.
    const mend = loseAnswer(updateVehicleAPI, { staysDown: true });
    await press('Cập nhật');
    await screen.findByText('Lỗi hệ thống');
    // Despite the error on the screen, the PDF is already gone and the photo is stored.
    expect(types()).toEqual(['image', 'image']);
    mend();
    await press('Cập nhật');
    await screen.findByText('Cập nhật thành công');
    // A repeated upload would show here as a third entry.
    expect(types()).toEqual(['image', 'image']);
  });

  test('a paper that was taken again after a lost answer replaces the first one', async () => {
    // Takes the number at the end of a type, so "VEHICLE_DOCUMENT_1" gives "1".
    const numbers = () => vehicles()[1]!.imgs!.map(({ object_type }) => object_type.split('_').at(-1));
    const before = numbers();
    const addPhoto = async () => {
      await press('Upload giấy tờ xe');
      await press('Chọn ảnh');
      // Three links fit both uses: the first photo is removed before the second is added.
      await waitFor(() => expect(screen.getAllByRole('link')).toHaveLength(3));
    };
    openScreen('UpdateDriver', { id: 302, isEdit: true });
    await screen.findByDisplayValue(vehicles()[1]!.license_plate_short!);
    await addPhoto();
    const mend = loseAnswer(updateVehicleAPI, { staysDown: true });
    await press('Cập nhật');
    await screen.findByText('Lỗi hệ thống');
    mend();
    // The last document is the one stored by the attempt whose answer was lost.
    const [blurred] = vehicles()[1]!.imgs!.slice(-1);

    await press(new RegExp(`^Xoá ${nameOf(blurred!)}`));
    await press('Đồng ý');
    await addPhoto();
    await press('Cập nhật');
    await screen.findByText('Cập nhật thành công');
    expect(vehicles()[1]!.imgs).not.toContainEqual(blurred);
    // The earlier documents keep their numbers, and the second photo gets one of its own.
    expect(numbers()).toEqual([...before, '3']);
  });

  test('empties what was emptied, and sends a document once although the drivers needed a second try', async () => {
    const crews: object[] = [];
    // `push` returns the new length: the first crew gives 1 and is refused, the second gives 2 and
    // is accepted.
    sandbox.answer(addDriverInVehicleAPI, (crew) => ({ success: crews.push(crew) > 1, message: 'Xe đang chạy' }));
    openScreen('UpdateDriver', { id: 302, isEdit: true });
    await press('Xoá bao-hiem.pdf');
    await press('Đồng ý');
    await press('Upload giấy tờ xe');
    await press('Chọn ảnh');
    await waitFor(() => expect(screen.getAllByRole('link')).toHaveLength(2));
    await type('KL chuyên chở (Kg)', '12.000');
    await empty('Dịch vụ');
    await empty('Tài xế phụ');

    await press('Cập nhật');
    await screen.findByText('Xe đang chạy');
    await press('Cập nhật');
    await screen.findByText('Cập nhật thành công');
    // The emptied support driver is not named, while the main one is stated again although he did
    // not change.
    expect(crews.at(-1)).toEqual({ vehicle_id: 302, main_driver_id: people.demo.id });
    // The list must have exactly two documents, so a photo sent with both attempts would fail the
    // test.
    expect(vehicles()[1]).toMatchObject({
      weight: 12_000,
      service_type: '',
      imgs: [{ object_type: 'VEHICLE_DOCUMENT_0' }, { object_type: 'VEHICLE_DOCUMENT_1', type: 'image' }],
    });
  });
});
