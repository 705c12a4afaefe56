/*
 * Runs the screens for trip costs against a sandbox service and checks what is stored there at the
 * end: the costs, their photos and the total in the trip's statement. Many cases hold back, lose
 * or refuse one request while the driver goes back, tries again or closes the app. Most of them
 * open trip 3, whose costs add up to 1,320,000 at the start, and the expected totals follow from
 * that. The due total and the kept draft are read from storage, as they have to outlast the app.
 */
import { people } from '@sandbox/cast';
import { endApp, testKept } from '@test/kept';
import { breakAfter, breakLine, isOf, loseAnswer, loseAnswers, silence } from '@test/line';
import { logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, pressBack, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import {
  createTransportTripCost,
  getTransportTripCostByID,
  getTransportTripCosts,
  updateTransportTripCost,
  updateTransportTripExpense,
} from '@/api/transport/tripCosts';
import { startFollowUps } from '@/app/followUps';
import { DUE_TOTALS_KEY } from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { navigate } from '@/navigation/ref';
import { forget, storage } from '@/platform/keyValue';
import { outbox } from '@/platform/outbox';
import { readDraft } from '@/platform/outbox/drafts';
import { commonFailure } from '@/utils/messages';
import { hasAmount } from './costDraft';
import { allowsChanges } from './statement';

const amountField = 'Chi phí bao gồm VAT (Vnđ)';
/**
 * A function, so that each use reads the sandbox as it is at that moment.
 */
const stored = () => sandbox.data.transport.tripCosts;

// With P the status of the costs decides, and R opens it. With C the statement stays closed even
// then.
test.each([
  [undefined, undefined, true],
  ['O', 'C', true],
  ['P', 'R', true],
  ['P', undefined, false],
  ['C', 'R', false],
])('a statement %s whose costs are %s allows changes: %s', (status, costStatus, allows) => {
  const transport_trip = { statementTripCostDetail: [{ StatementTripCost: { status: costStatus } }] };
  expect(allowsChanges({ status, transport_trip })).toBe(allows);
});

test('an amount is digits, and a typed zero is one', () => {
  expect(['0', '150000', '150.000', 'abc', ''].filter((amount) => hasAmount({ amount }))).toEqual(['0', '150000']);
});

/**
 * The order is needed: the categories are asked for by the type picked on this card.
 */
async function enter(costType: string, category: string, amount: string) {
  await pick('Loại phí', costType);
  await pick('Nhóm phí', category);
  await type(amountField, amount);
}

test('several costs go out in their order, and only those that failed are sent again', async () => {
  const sent: string[] = [];
  sandbox.answer(createTransportTripCost, ({ cost_category_name }) => {
    // Looked up before the push below, so only the first attempt at Nhớt is refused. The other way
    // round even that one would pass.
    const isRefused = cost_category_name === 'Nhớt' && !sent.includes('Nhớt');
    sent.push(cost_category_name);
    return isRefused ? { success: false, message: 'Vượt định mức' } : { success: true, data: { id: 90 } };
  });
  openScreen('AddTripCostDriver', { id: 3 });
  // The blank card is stopped before any request, which the list of sent costs confirms at the
  // end.
  await press('Hoàn tất');
  await screen.findByText('Vui lòng nhập đầy đủ thông tin!');

  await enter('Phí đường bộ', 'Phí cao tốc', '98,000');
  await press('Thêm ảnh'); // is kept before its cost is sent
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh 1');
  await press('Thêm chi phí');
  await waitFor(() => expect(screen.getAllByLabelText(amountField)).toHaveLength(2));
  await enter('Nhiên liệu', 'Nhớt', '350000');
  await press('Hoàn tất');
  await screen.findByText('Vượt định mức');
  // This query throws when it finds two fields, so it also proves that the stored card has left
  // the form.
  expect(screen.getByLabelText(amountField)).toHaveDisplayValue('350,000');

  await press('Hoàn tất');
  await screen.findByText('Chi phí chuyến xe');
  // The first cost went once, the refused one twice.
  expect(sent).toEqual(['Phí cao tốc', 'Nhớt', 'Nhớt']);
});

test('a changed cost gets its new photo, loses the removed one, and the statement follows', async () => {
  openScreen('TripCostDriver', { id: 3 });
  await screen.findByText('1,320,000');
  await press('Sửa chi phí');
  await type(amountField, '1,000,000');
  await press('Xoá ảnh 1');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh 1');
  await press('Hoàn tất');

  // The cost falls from 1,250,000 to 1,000,000, so the total goes from 1,320,000 down to
  // 1,070,000.
  await waitFor(() => expect(stored().statements[3]).toEqual({ costs_incurred: 1_070_000 }));
  // Exactly one photo may be left: the removed one is gone, and the new one has an id from the
  // service.
  await waitFor(() =>
    expect(stored().costs[1]!.imgs).toEqual([
      { id: expect.any(Number), image_url: expect.stringMatching(/TRANSPORT_TRIP_COST_\d+/) },
    ]),
  );
});

test('the new photo of a changed cost stays with it, though nobody waits for an answer', async () => {
  const before = stored().costs[1]!.imgs!.length;
  openScreen('TripCostDriver', { id: 3 });
  await press('Sửa chi phí');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText(`Xem ảnh ${before + 1}`);
  const mend = loseAnswer(updateTransportTripCost, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  // The update has reported a failure, yet the trip is noted as due, because the change may be
  // stored and the total would have to follow.
  expect(storage.getString(DUE_TOTALS_KEY)).toContain('"trip":"3"');
  mend();
  // Going back unmounts the form, and its cleanup sends the photos that still wait.
  pressBack();
  await waitFor(() => expect(stored().costs[1]!.imgs).toHaveLength(before + 1));
});

test('a stored cost, whose type is there, says how to get at the categories of that type', async () => {
  openScreen('TripCostDriver', { id: 3 });
  await press('Sửa chi phí');
  // The card shows the stored type, but none has been picked in it, so the sheet has the hint in
  // place of categories.
  await press('Nhóm phí', 'combobox');
  await screen.findByText(/chọn lại loại phí/);
  pressBack();
  await pick('Loại phí', 'Phí đường bộ');
  await pick('Nhóm phí', 'Phí cầu đường');
});

test('whoever changes an amount that others have changed, too, keeps what else they have changed', async () => {
  openScreen('TripCostDriver', { id: 3 });
  await press('Sửa chi phí');
  await type(amountField, '1,000,000');
  const cost = stored().costs.find(({ id }) => id === 2)!;
  // Changed behind the open form: the amount clashes with what the user has typed, the invoice
  // number does not.
  Object.assign(cost, { amount: 900_000, invoice_number: '0099999' });
  await press('Hoàn tất');
  // The first press brings up the clash, and the second one sends the user's amount all the same.
  await screen.findByText(/1,250,000 → 900,000/);
  await press('Hoàn tất');
  await screen.findByText('Cập nhật chi phí thành công');
  // The untouched invoice number has followed the stored cost; sending the one from the opened
  // form would have undone the other change.
  expect(cost).toMatchObject({ amount: 1_000_000, invoice_number: '0099999' });
});

test('a change that is refused after its form was left leaves no photo with the cost', async () => {
  const before = stored().costs[1]!.imgs!.length;
  let refuse: (() => void) | undefined;
  sandbox.answer(updateTransportTripCost, async () => {
    // The answer is held until refuse is called, which leaves time to go back while the request is
    // under way.
    await new Promise<void>((resolve) => (refuse = resolve));
    return Response.json({ success: false, message: 'Chi phí đã được duyệt' });
  });
  openScreen('TripCostDriver', { id: 3 });
  await press('Sửa chi phí');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText(`Xem ảnh ${before + 1}`);
  await press('Hoàn tất');
  // Set only once the request has arrived. Going back before that would not show a form left
  // during its change.
  await waitFor(() => expect(refuse).toBeDefined());
  pressBack();
  await screen.findByText('1,320,000');
  await act(async () => refuse!());
  await screen.findByText('Chi phí đã được duyệt');
  // The outbox has to be empty first: with a photo still waiting there, the count below could pass
  // too early.
  await waitFor(() => expect(outbox.all()).toEqual([]));
  expect(stored().costs[1]!.imgs).toHaveLength(before);
});

test('a cost that is stored after its form was left stands in the list and in the statement', async () => {
  let store: (() => void) | undefined;
  const { fetch } = sandbox;
  sandbox.fetch = async (request: Request) => {
    // Only the creating request waits, before it reaches the sandbox. The others pass, so the list
    // can load in the meantime.
    if (isOf(createTransportTripCost, request)) await new Promise<void>((resolve) => (store = resolve));
    return fetch(request);
  };
  openScreen('TripCostDriver', { id: 3 });
  await press('Thêm');
  await enter('Phí đường bộ', 'Phí cao tốc', '98000');
  await press('Hoàn tất');
  await waitFor(() => expect(store).toBeDefined());
  pressBack();
  await screen.findByText('1,320,000');
  expect(storage.getString(DUE_TOTALS_KEY)).toContain('"trip":"3"'); // the app may end now
  await act(async () => store!());
  // The list was opened before the cost was stored, so it has to take the new one in without being
  // opened again.
  expect(await screen.findByText('98,000')).toBeVisible();
  await waitFor(() => expect(stored().statements[3]).toMatchObject({ costs_incurred: expect.any(Number) }));
});

/**
 * Waiting for the total on the list makes sure that the form is closed before the next step.
 */
async function add(amount: string, total: string) {
  await press('Thêm');
  await enter('Phí đường bộ', 'Phí cao tốc', amount);
  await press('Hoàn tất');
  await screen.findByText(total);
}

test('a total that travels slowly does not replace a newer one', async () => {
  let deliver: (() => void) | undefined;
  const isDelivered = new Promise<void>((resolve) => (deliver = resolve));
  const { fetch } = sandbox;
  const sums: number[] = [];
  sandbox.fetch = async (request: Request) => {
    if (!isOf(updateTransportTripExpense, request)) return fetch(request);
    // push returns the new length, so only the first total is held back and later ones pass.
    if (sums.push(1) === 1) await isDelivered;
    return fetch(request);
  };
  openScreen('TripCostDriver', { id: 3 });
  await add('98000', '1,418,000');
  // The first total has to be on its way before the second cost is added, or there would be
  // nothing to overtake.
  await waitFor(() => expect(sums).toHaveLength(1));
  await add('50000', '1,468,000');
  await act(async () => deliver!());
  // 1,320,000 and 98,000 make 1,418,000, and 50,000 more make 1,468,000. The late first total must
  // not win over that.
  await waitFor(() => expect(stored().statements[3]).toEqual({ costs_incurred: 1_468_000 }));
});

test.each([
  ['its list', getTransportTripCosts],
  ['the total itself', updateTransportTripExpense],
])('a total goes once the line is back, though nobody opens the costs again: %s was lost', async (_, operation) => {
  startFollowUps();
  openScreen('TripCostDriver', { id: 3 });
  await press('Thêm');
  await enter('Phí đường bộ', 'Phí cao tốc', '98000');
  // A new cost asks for the list before it is sent.
  let isStored = false;
  let isLost = false;
  const mend = breakLine((request) => {
    // Nothing is lost before a creating request has been seen. From the first lost one on, every
    // request fails until mend is called.
    if (isStored && isOf(operation, request)) isLost = true;
    isStored ||= isOf(createTransportTripCost, request);
    return isLost && 'request';
  }, silence);
  await press('Hoàn tất');
  await waitFor(() => expect(isLost).toBe(true));
  await screen.findByText('Chi phí chuyến xe');
  mend();
  pressBack();
  await waitFor(() => {
    // Asked for on each round of waiting, so the test does not depend on when the outbox would try
    // by itself.
    outbox.retry();
    expect(stored().statements[3]).toEqual({ costs_incurred: 1_418_000 });
  });
});

test.each([
  ['goes for the driver who changed the costs', 'MainTabDriver', 'demo'],
  ['waits while that driver works in another sub-app', 'MainTabQov', 'demo'],
  ['waits while somebody else is there', 'MainTabDriver', 'driver'],
  ['waits while nobody is logged in', 'LoginDriverV2', undefined],
] as const)('after a restart a lost total %s', async (outcome, route, who) => {
  const trip = '4';
  openScreen(route);
  // Removes what a logout deletes, so that nobody is logged in.
  if (who) logInAs(who);
  else forget(subApps.Driver.logout.deletes);
  // Written before the follow-ups start, as a note that an earlier run of the app has left behind.
  storage.set(DUE_TOTALS_KEY, JSON.stringify([{ trip, owner: String(people.demo.id) }]));
  // Where the total has to wait, even asking for the costs would be wrong, so this counts the
  // requests.
  const ask = jest.fn(() => Response.json({ message: 'Hết phiên' }, { status: 401 }));
  const isDue = outcome.startsWith('goes');
  if (!isDue) sandbox.answer(getTransportTripCosts, ask);
  startFollowUps();
  // Gives the waiting cases their chance to ask; without it the last check would prove little.
  await act(async () => outbox.retry());
  if (isDue) await waitFor(() => expect(stored().statements[trip]).toEqual({ costs_incurred: expect.any(Number) }));
  expect(ask).not.toHaveBeenCalled();
});

test('a total that was due when the app was closed goes once its driver comes home', async () => {
  storage.set(DUE_TOTALS_KEY, JSON.stringify([{ trip: '4', owner: String(people.driver.id) }]));
  // The follow-ups are not started by hand here: opening the driver's home has to be enough.
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await waitFor(() => expect(stored().statements[4]).toEqual({ costs_incurred: expect.any(Number) }));
});

test('a cost that has not loaded is asked for again, not overwritten', async () => {
  sandbox.reply(getTransportTripCostByID, { success: false, message: 'Hệ thống bận' });
  openScreen('AddTripCostDriver', { id: 1, isEdit: true, idTransport: 3 });
  await screen.findByText('Hệ thống bận');
  sandbox.reply(getTransportTripCostByID, { success: true, data: { ...stored().costs[0]!, amount: '70000.00' } });
  // There is no card yet, so the button loads the cost again and sends nothing. The '70000.00' of
  // the answer then appears as 70,000.
  await press('Hoàn tất');
  expect(await screen.findByDisplayValue('70,000')).toBeVisible();
});

test('two equal tolls whose answers are lost are two costs, and one has the photo', async () => {
  // The form has to find out by itself what was stored. As the two costs are equal in every field,
  // one stored cost must not be taken for both.
  loseAnswers(createTransportTripCost);
  openScreen('AddTripCostDriver', { id: 3 });
  await enter('Phí đường bộ', 'Phí cao tốc', '98000');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh 1');
  await press('Thêm chi phí');
  await waitFor(() => expect(screen.getAllByLabelText(amountField)).toHaveLength(2));
  await enter('Phí đường bộ', 'Phí cao tốc', '98000');
  await press('Hoàn tất');
  await screen.findByText('Thêm chi phí thành công');
  const tolls = () => stored().costs.filter(({ cost_category_name }) => cost_category_name === 'Phí cao tốc');
  // Sorted, because it does not matter which of the two equal costs has got the photo.
  await waitFor(() =>
    expect(
      tolls()
        .map(({ imgs }) => imgs?.length)
        .sort(),
    ).toEqual([0, 1]),
  );
});

testKept({
  'change of a stored cost': {
    open: async () => {
      openScreen('TripCostDriver', { id: 3 });
      await press('Sửa chi phí');
      await screen.findByLabelText(amountField);
    },
    fill: async () => {
      await type(amountField, '1,000,000');
      await press('Thêm ảnh');
      await press('Chọn ảnh');
      // The stored cost already has a photo, so the new one is the second.
      await screen.findByLabelText('Xem ảnh 2');
    },
    isKept: true,
    send: () => press('Hoàn tất'),
    success: 'Cập nhật chi phí thành công',
  },
});

test('several costs that turned out to be stored are not found again', async () => {
  openScreen('AddTripCostDriver', { id: 3 });
  await enter('Phí đường bộ', 'Phí cao tốc', '98000');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText('Xem ảnh 1');
  await press('Thêm chi phí');
  await waitFor(() => expect(screen.getAllByLabelText(amountField)).toHaveLength(2));
  await enter('Nhiên liệu', 'Nhớt', '350000');
  const mend = breakAfter(createTransportTripCost);
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  endApp();
  mend();

  openScreen('AddTripCostDriver', { id: 3 });
  // The cards were kept when the app ended, though both costs may already be stored.
  await screen.findByDisplayValue('350,000');
  await press('Hoàn tất');
  // Both costs are named as already recorded, so this press has not created them a second time.
  await screen.findByText(/đã được ghi nhận: Phí cao tốc 98,000; Nhớt 350,000\. Nhấn lại/);
  endApp();
  // Read after the app has ended once more: a draft left in storage would bring both stored costs
  // up again as new ones.
  expect(await readDraft('Driver costs of 3')).toBeUndefined();
});

test('of several costs whose driver went back while they were sent, only the one that failed is found again', async () => {
  openScreen('TripCostDriver', { id: 3 });
  await act(async () => navigate('AddTripCostDriver', { id: 3 }));
  await enter('Phí đường bộ', 'Phí cao tốc', '98000');
  await press('Thêm chi phí');
  await waitFor(() => expect(screen.getAllByLabelText(amountField)).toHaveLength(2));
  await enter('Nhiên liệu', 'Nhớt', '350000');
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => void (answer = resolve));
  // Every creation waits for the same promise, so the driver is back on the list before the first
  // answer comes.
  sandbox.answer(createTransportTripCost, async ({ cost_category_name }) => {
    await isAnswered;
    return cost_category_name === 'Nhớt'
      ? { success: false, message: 'Vượt định mức' }
      : { success: true, data: { id: 90 } };
  });
  await press('Hoàn tất');
  pressBack();
  answer();
  await screen.findByText('Vượt định mức');

  await act(async () => navigate('AddTripCostDriver', { id: 3 }));
  await screen.findByDisplayValue('350,000');
  // The stored card was taken out of the kept list although its form was closed, and only the
  // refused one comes up again.
  expect(screen.queryByDisplayValue('98,000')).toBeNull();
});
