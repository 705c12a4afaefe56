import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fetchFindBillEs, type TrackedBill } from '@/api/courier/bills';
import { navigate } from '@/navigation/ref';

function look(code: string) {
  const field = screen.getByLabelText('Nhập mã vận đơn');
  fireEvent.changeText(field, code);
  fireEvent(field, 'submitEditing');
}

const places = (...cities: string[]) => ({
  ReturnCode: '0',
  BillLocations: cities.map((City) => ({ City, Operation: 'Nhập kho' })),
});

test('a bill shows its way back from its last place, and never under the code of another one', async () => {
  const late: ((reply: TrackedBill) => void)[] = [];
  sandbox.answer(fetchFindBillEs, ({ Bill }) => {
    if (Bill === 'KV2') return new Promise<TrackedBill>((resolve) => void late.push(resolve));
    return Bill === 'KV1' ? places('Huế', 'Đà Nẵng') : { ReturnCode: '200', ReturnMessage: 'Không có vận đơn này' };
  });

  openScreen('FindBill', { barcodes: 'KV1' });
  await screen.findByText('Vận đơn KV1');
  expect(screen.getAllByText(/^- /).map(({ props }) => props.children)).toEqual([' - Đà Nẵng', ' - Huế']);

  look('KV2');
  await waitFor(() => expect(late).toHaveLength(1));
  expect(screen.queryByText(/Huế/)).toBeNull();

  act(() => navigate('FindBill', { barcodes: 'KV3' })); // read by another screen
  expect(await screen.findByText('Không có vận đơn này')).toBeVisible();
  await act(async () => late[0]!(places('Cần Thơ')));
  expect(screen.getByText('Không tìm thấy vận đơn')).toBeVisible();

  act(() => navigate('FindBill', { barcodes: 'KV1' }));
  expect(await screen.findByText(/Huế/)).toBeVisible();

  sandbox.reply(fetchFindBillEs, places('Vinh'));
  look('KV1'); // Return asks again
  expect(await screen.findByText(/Vinh/)).toBeVisible();
});
