import { letPass, watchVisits } from '@test/clock';
import { breakLine, isOf, loseAnswers, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getTransportTripsByID } from '@/api/transport/trips';
import { CheckInTripAPI } from '@/api/transport/tripStops';
import { commonFailure } from '@/utils/messages';

// A phone lies in its mount while the coordinator goes on planning.

const changed = 'Chuyến xe đã có thay đổi. Vui lòng kiểm tra lại!';

const trip = () => sandbox.data.transport.trips.find(({ id }) => id === 6)!;

function changeRoad() {
  trip().routing_road = { routing_road_name: 'Vòng Nhà Bè' };
}

afterEach(() => void jest.useRealTimers());

test('a trip that was open while the phone slept shows what has changed, and stays when no answer comes', async () => {
  const wake = watchVisits();
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');

  changeRoad();
  letPass(10);
  wake();
  await screen.findByText('Vòng Nhà Bè');

  loseAnswers(getTransportTripsByID);
  letPass(10);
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
  letPass(10);
  if (isDead) loseAnswers(getTransportTripsByID);
  await act(async () => void fireEvent.press(screen.getAllByRole('button', { name: 'Vào trạm' })[0]!));
  await screen.findByText(says);
});

const loseTrip = () => breakLine((request) => isOf(getTransportTripsByID, request) && 'request', silence);
const idle = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

test('a trip that does not load any more holds up neither a step nor a report', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await press('Danh sách mã');
  await idle();
  loseTrip();
  await pressBack();
  await screen.findByText('Thử lại');
  await press('Vào trạm');
  await screen.findByText('Vào trạm thành công');
  const times = () => trip().details.map(({ checkin_time }) => checkin_time);
  const taken = times();

  await idle();
  await press('Vào trạm'); // it still stands there
  await screen.findByText(commonFailure);
  expect(times()).toEqual(taken);

  await press(/^ ?Sự cố/);
  await type('Nhập lý do sự cố', 'Nổ lốp');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh 1');
  await press('Bắt đầu');
  await screen.findByText('Báo cáo sự cố thành công');
});

test('a trip that comes while a step is taken is from before it', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await press('Danh sách mã');
  await idle();
  const { fetch } = sandbox;
  let arrive = () => {};
  const hasArrived = new Promise<void>((resolve) => (arrive = resolve));
  let loads = 0;
  sandbox.fetch = async (request: Request) => {
    const isLoad = isOf(getTransportTripsByID, request);
    if (isLoad && ++loads > 1) return silence();
    const answer = await fetch(request);
    if (isLoad) await hasArrived;
    if (isOf(CheckInTripAPI, request)) {
      arrive();
      await new Promise((resolve) => setTimeout(resolve, 50)); // the trip's answer overtakes this one
    }
    return answer;
  };
  await pressBack();
  await press('Vào trạm');
  await screen.findByText('Vào trạm thành công');
  const taken = JSON.stringify(trip().details);

  await idle();
  await press('Vào trạm'); // it still stands there
  await screen.findByText(commonFailure);
  expect(JSON.stringify(trip().details)).toBe(taken);
});

test('a step that got lost goes again although nobody can tell whether it is stored', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  loseRequest(CheckInTripAPI);
  loseTrip();
  await press('Vào trạm');
  await screen.findByText(commonFailure);
  await idle();
  await press('Vào trạm');
  await screen.findByText('Vào trạm thành công');
});

test('after a step that got lost, a trip that has come anew and grown old is looked at before the next one', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  loseRequest(CheckInTripAPI);
  await press('Vào trạm');
  await screen.findByText(commonFailure);
  await idle();
  changeRoad();
  letPass(10);
  await press('Vào trạm');
  await screen.findByText(changed);
});

test('what a look before a step has found is shown, though no other load comes through', async () => {
  openScreen('DetailTripInner', { id: 6 });
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  changeRoad();
  letPass(10);
  let loads = 0;
  breakLine((request) => isOf(getTransportTripsByID, request) && ++loads > 1 && 'request', silence);
  await press('Vào trạm');
  await screen.findByText(changed);
  expect(screen.getByText('Vòng Nhà Bè')).toBeVisible();
  await idle();
  await press('Vào trạm');
  await screen.findByText('Vào trạm thành công');
});
