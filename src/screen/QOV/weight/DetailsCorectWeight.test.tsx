/*
 * Drives the weight control screen through the sandbox's courier data, from the list on its
 * history tab to the details of one control. The first test covers the totals of the list and the
 * figures that each state brings up in the details. The second makes the request of the list fail
 * once and then presses the retry button.
 */
import { screen, userEvent } from '@testing-library/react-native';

import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { weightControlPages } from '@/api/courier/weightControl';

const user = userEvent.setup();

/** The figures of the record and those of its bill. */
const own = 'TLượng(kg): 99';
const declared = 'Số kiện: 8';

test.each([
  { state: '02', shows: [own, 'Số kiện lệch: 1', 'Tổng TL cân lại (kg): 12.50'], hides: declared },
  { state: '03', shows: [declared, 'Tổng TL cân lại (kg): 12.50'], hides: 'Số kiện lệch: 1' },
])('a control of state $state, among the others', async ({ state, shows, hides }) => {
  const { bills, weightControls } = sandbox.data.courier;
  // The text in `declared` takes its 8 from the bill, so seeing it proves that the details show
  // the bill's figures and not the record's own.
  bills[0]!.goods.packages = 8;
  // Replaces the records in place. Only type '04' counts as deviating, hence 1/2, and the tlMax of
  // 5 stays out of the 12.50 kg.
  weightControls.splice(
    0,
    100,
    { bill: 'KV1', controlType: '01', tlMax: 5 },
    {
      bill: 'KV1002001',
      docode: 'DO5002001',
      controlType: '04',
      controlStatus: state,
      tlMax: '12,5',
      weight: 99,
      devianPacket: 1,
      listpacket: [{ packetName: 'Thùng loại 1', packageWeight: '12,5', packageCount: 2 }],
    },
  );
  openScreen('CorectWeight');
  await user.press(await screen.findByRole('tab', { name: 'Lịch sử' }));
  expect(await screen.findByText('1/2')).toBeVisible();
  expect(screen.getByText('12.50 kg')).toBeVisible();

  await user.press(screen.getByRole('button', { name: /KV1002001/ }));
  for (const text of shows) expect(await screen.findByText(text)).toBeVisible();
  expect(screen.queryByText(hides)).toBeNull();
});

test('controls that did not load come to nothing yet, not to 0', async () => {
  openScreen('CorectWeight');
  loseRequest(weightControlPages);
  await user.press(await screen.findByRole('tab', { name: 'Lịch sử' }));
  const retry = await screen.findByText('Thử lại');
  // Checked only after the retry button has appeared; before that the label could be missing
  // simply because loading goes on.
  expect(screen.queryByText('Số đơn lệch')).toBeNull();
  await user.press(retry);
  expect(await screen.findByText('Số đơn lệch')).toBeVisible();
});
