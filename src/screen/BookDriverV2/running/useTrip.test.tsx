import { setClock, watchVisits } from '@test/clock';
import { loseAnswers } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getTransportTripsByID } from '@/api/transport/trips';

// A phone lies in its mount while the coordinator goes on planning.

const inMinutes = (minutes: number) => setClock(new Date(Date.now() + minutes * 60_000).toISOString());
const changed = 'Chuyến xe đã có thay đổi. Vui lòng kiểm tra lại!';

function changeRoad() {
  const trip = sandbox.data.transport.trips.find(({ id }) => id === 6)!;
  trip.routing_road = { routing_road_name: 'Vòng Nhà Bè' };
}

afterEach(() => void jest.useRealTimers());

test('a trip that was open while the phone slept shows what has changed, and stays when no answer comes', async () => {
  const wake = watchVisits();
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');

  changeRoad();
  inMinutes(10);
  wake();
  await screen.findByText('Vòng Nhà Bè');

  loseAnswers(getTransportTripsByID);
  inMinutes(10);
  wake();
  expect(screen.getByText('Vòng Nhà Bè')).toBeVisible();
});

test.each([
  ['shows what has changed', false, changed],
  ['waits for no look on a dead line', true, /thành công/],
])('a step on a trip that has been shown for long %s', async (_, isDead, says) => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  changeRoad();
  inMinutes(10);
  if (isDead) loseAnswers(getTransportTripsByID);
  await act(async () => void fireEvent.press(screen.getAllByRole('button', { name: 'Vào trạm' })[0]!));
  await screen.findByText(says);
});
