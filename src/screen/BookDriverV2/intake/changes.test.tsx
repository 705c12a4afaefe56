/*
 * Checks that the amounts of a stop are read afresh when goods are put down, not taken from when
 * the page was opened.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';

test('goods come on top of those that others have added to the stop meanwhile', async () => {
  const stop = sandbox.data.transport.trips.find(({ id }) => id === 6)!.details.at(-1)!;
  openScreen('ChooseWh', { id: 6, export_total_weight: 30.5, total_dimension_weight: 32, export_total_bill: 3 });
  await screen.findByRole('radio', { name: stop.warehouse_name });
  // Changed behind the open page: 12 packages there plus 3 brought must give 15.
  stop.import_total_bill = 12;
  await press('Hoàn tất');
  await press('Đồng ý');
  await waitFor(() => expect(stop.import_total_bill).toBe(15));
});
