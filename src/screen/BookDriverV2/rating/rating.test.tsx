/*
 * Plays the rating screens against the sandbox and then looks at what was stored, not just at what
 * is shown. Several cases break a request or its answer midway and press again, to prove that a
 * repeated press neither loses a rating nor doubles it. Others follow the queries that the lists
 * send while they grow or are filtered.
 */
import { addEvaluation, getListTripEval, getTripNotEval } from '@/api/transport/evaluations';
import { getRoutingGroup } from '@/api/transport/roads';
import { CheckInTripAPI, updateTransportTripInner } from '@/api/transport/tripStops';
import { commonFailure } from '@/utils/messages';
import { loseAnswer, loseRequest } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { empty, pick, press, type } from '@test/user';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

/**
 * Reads the stored evaluations of one trip, so a test can count them.
 */
const ratingsOf = (id: number) => sandbox.data.transport.evaluations.filter((one) => one.transport_trip_id === id);

test('the drivers of an ended trip are rated one after the other, also without a transport session', async () => {
  const { trips } = sandbox.data.transport;
  // Gives the trip a second driver, borrowed from another trip.
  trips[2]!.sub_user = trips[4]!.main_user;
  // The groups serve the filter alone, so their 401 must not stop the rating.
  sandbox.answer(getRoutingGroup, () => Response.json({ message: 'Hết phiên' }, { status: 401 }));
  openScreen('RatingDriver');
  await press(/CX250003/);
  await type('Nhập góp ý', 'abc');
  // Unticks the second driver, so the first sending is for the main one. The second sending, after
  // the question is accepted, covers the driver who is left.
  await press(/Tài xế phụ/, 'checkbox');
  await press('Hoàn tất');
  await press('Đồng ý');
  await press('Hoàn tất');
  await waitFor(() => expect(currentRoute()?.name).toBe('RatingDriver'));
  await waitFor(() => expect(screen.queryByText('CX250003')).toBeNull());
  // A set, so that two ratings of the same driver would count as one and fail.
  expect(new Set(ratingsOf(3).map((one) => one.evaluated_by)).size).toBe(2);
  // The lengths must agree too: three answers of yes, then the comment in the place of the fourth.
  expect(JSON.parse(ratingsOf(3)[0]!.eval_data)).toMatchObject([1, 1, 1, 'abc'].map((value) => ({ value })));
});

test('an evaluation whose answer is lost is found, and only the other driver is left to rate', async () => {
  openScreen('RatingDriver');
  await press(/CX250010/);
  await screen.findByText('Câu hỏi 1:');
  await press(/Tài xế phụ/, 'checkbox');
  // The rating is stored but its answer does not arrive, so the form cannot know that it
  // succeeded.
  const reconnect = loseAnswer(addEvaluation, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
  reconnect();
  // Ticks the second driver again, so this sending names both, though one is already stored.
  await press(/Tài xế phụ/, 'checkbox');
  await press('Hoàn tất');
  await screen.findByText(/đã được ghi nhận/);
  expect(screen.getAllByRole('checkbox')).toEqual([screen.getByRole('checkbox', { name: /Tài xế phụ/ })]);
  // Still one record: the second press found the first rating and added nothing.
  expect(ratingsOf(10)).toHaveLength(1);
});

// The first list reports a total and the second does not, so both ways of telling the end are
// covered.
test.each([
  ['Chưa đánh giá', getTripNotEval, { total: 15 }],
  ['Đã đánh giá', getListTripEval, undefined],
] as const)('"%s" grows to its end, and is as long again after a look at one row', async (tab, list, page) => {
  const rows = Array.from({ length: 15 }, (_, n) => ({ id: n, transport_trip_code: `MÃ${n}` }));
  const limits: number[] = [];
  // Notes each limit asked for and answers with that many rows, of which there are 15.
  sandbox.answer(list as typeof getTripNotEval, ({ limit }) => {
    limits.push(Number(limit));
    return { success: true, data: { data: rows.slice(0, limit), page } };
  });
  // Waits until the load is over, because the list ignores its end while loading.
  async function reachEnd(asked: number) {
    await waitFor(() => expect(limits).toHaveLength(asked));
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    fireEvent(await screen.findByText('MÃ0'), 'endReached');
  }

  openScreen('RatingDriver');
  await press(tab, 'tab');
  await reachEnd(1);
  // At limit 20 all 15 rows are there, so this end must not ask again.
  await reachEnd(2);
  await press(/MÃ0/);
  await press('Quay lại');
  // The third request comes from the return to the list, with 20 and not 10.
  await waitFor(() => expect(limits).toEqual([10, 20, 20]));
});

test('a route stays in the filter when its group is taken back', async () => {
  const asked: unknown[] = [];
  // The comma notes the query and then answers without rows, as the query is all that matters
  // here.
  sandbox.answer(getTripNotEval, (query) => (asked.push(query), { success: true }));
  openScreen('RatingDriver');
  await press(/lọc/i);
  await pick('Nhóm tuyến', 'Đường trục Bắc - Nam');
  await pick('Tuyến', /./);
  await empty('Nhóm tuyến');
  await press('Hoàn tất');
  // The emptied group is sent as an empty string, while the route chosen under it remains.
  await waitFor(() =>
    expect(asked.at(-1)).toMatchObject({ routing_group_id: '', routing_road_name: expect.stringMatching(/./) }),
  );
});

test('a warehouse is rated once, though marking its stop fails at first', async () => {
  // Two replies for two calls: the first marking of the stop fails and the second passes.
  const replies = [{ success: false, message: 'Thử lại sau' }, { success: true }];
  sandbox.answer(updateTransportTripInner, () => replies.shift()!);
  openScreen('WarehoureNotEval', { trip_id: 1 });
  await screen.findByText(/KCT - /);
  // Nothing is rated yet, so skipping is refused.
  await press('Bỏ qua');
  await screen.findByText('Vui lòng đánh giá ít nhất 1 kho trong chuyến xe!');
  await press(/KCT - /);
  await screen.findByText('Câu hỏi 3:');
  // The last question is yes by default, so sending without a comment is refused before anything
  // is stored.
  await press('Hoàn tất');
  await screen.findByText('Vui lòng nhập góp ý!!!');
  await type('Nhập góp ý', 'Cổng hẹp');
  await press('Hoàn tất');
  await screen.findByText('Thử lại sau');
  // The rating was stored by the press before, so this one goes straight to marking the stop.
  await press('Hoàn tất');
  await screen.findByText('Kết thúc chuyến thành công');
  // An array of one also checks the number, so a rating stored twice would fail.
  expect(ratingsOf(1)).toMatchObject([{ transport_trip_dt_id: 103, eval_data: expect.stringContaining('Cổng hẹp') }]);
});

test('a warehouse is not left before the trip has ended', async () => {
  // Opened directly with `isFinal`, so sending goes as far as ending the trip.
  const stop = { id: 604, trip_id: 6, warehoure_name: 'Kho', isFinal: true };
  openScreen('EvaluateWarehoure', stop);
  await screen.findByText('Câu hỏi 3:');
  await type('Nhập góp ý', 'Cổng hẹp');
  // The request that ends the trip gets no answer, which is no refusal, so the form has to stay
  // open for another press.
  const mend = loseRequest(CheckInTripAPI, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  mend();
  await press('Hoàn tất');
  await screen.findByText('Kết thúc chuyến thành công');
  // The second press repeated the end of the trip, not the rating.
  expect(ratingsOf(6)).toHaveLength(1);
});
