import { screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { checkTransportBooking } from '@/api/transport/loadReports';

async function choose(vehicleGroup: number, road: string) {
  openScreen('UpdateWaitingBook', {}, { as: 'storekeeper' });
  await screen.findByText('Liên tỉnh miền Nam');
  await pick('Kho báo tải', 'Kho Tân Bình');
  await press('Nhóm xe', 'combobox');
  await screen.findAllByRole('radio');
  await press(screen.getAllByRole('radio')[vehicleGroup]!.props.accessibilityLabel, 'radio');
  await pick('Tuyến', road);
}

test('a new report holds the warehouses after its origin, and the form stays for the next', async () => {
  await choose(1, 'Tân Bình - Tân An - Cần Thơ');
  await screen.findByText('Kho Cần Thơ');
  await fill('0', '1.234');
  await press('Hoàn tất');

  await screen.findByText('Tạo mới thành công');
  expect(sandbox.data.transport.loadReports[0]).toMatchObject({
    type: 1,
    wh_from_code: 'KTB',
    lines: [{ remain_amt: 0 }, { remain_amt: 1234 }],
  });
  await waitFor(() => expect(screen.queryByText('Kho Cần Thơ')).toBeNull());
});

test('an open report is taken up, and nothing is saved into it for a route whose check failed', async () => {
  const before = JSON.stringify(sandbox.data.transport.loadReports);
  await choose(0, 'Tân Bình - Sóng Thần - Biên Hòa');
  await screen.findByText('Cập nhật báo tải');

  sandbox.answer(checkTransportBooking, () => new Response(null, { status: 502 }));
  await pick('Tuyến', 'Tân Bình - Tân An - Cần Thơ');
  await screen.findByRole('button', { name: 'Thử lại' });
  await press('Hoàn tất');
  await screen.findByRole('button', { name: 'Thử lại' });

  expect(JSON.stringify(sandbox.data.transport.loadReports)).toBe(before);
  expect(currentRoute()?.name).toBe('UpdateWaitingBook');
});
