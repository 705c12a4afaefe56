/*
 * Runs the shared change tests on the form that edits a load report, and adds a case in which
 * another line changes in the store while the form is open.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { updateTransportBookingAPI } from '@/api/transport/loadReports';
import { warehouses } from '@sandbox/BookDriverV2/roads';

const report = () => sandbox.data.transport.loadReports[0]!;
/**
 * The amount fields are found by the name of the receiving warehouse, so the line's id is looked
 * up among the sandbox's warehouses.
 */
const nameOf = (line: number) => warehouses.find(({ id }) => id === report().lines[line]!.wh_to_id)!.warehouse_name;

testChanges({
  'load report': {
    change: updateTransportBookingAPI,
    stored: () => report().lines,
    open: () => {
      openScreen('UpdateWaitingBook', { id: report().id, isEdit: true }, { as: 'storekeeper' });
      return screen.findByText(nameOf(0));
    },
    edit: () => fill(nameOf(0), '600'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    becomes: { 0: { remain_amt: 600 } },
  },
});

test('goods that have left on a trip meanwhile are not reported again', async () => {
  openScreen('UpdateWaitingBook', { id: report().id, isEdit: true }, { as: 'storekeeper' });
  await screen.findByText(nameOf(0));
  await fill(nameOf(0), '600');
  report().lines[1]!.remain_amt = 0;
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  expect(report().lines).toMatchObject({ 0: { remain_amt: 600 }, 1: { remain_amt: 0 } });
});
