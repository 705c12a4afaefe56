/*
 * Runs the shared tests for changes on a trip's cost, through one form and one field: once with
 * the cost as the record that is watched, once with the statement of its trip.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { updateTransportTripCost } from '@/api/transport/tripCosts';

const cost = () => sandbox.data.transport.tripCosts.costs[1]!;

/**
 * Made on first use and put into the sandbox, so that there is an object to work on even for a
 * trip without a statement.
 */
const statement = () => (sandbox.data.transport.tripCosts.statements[cost().transport_trip_id] ??= {});

function open() {
  const { id, transport_trip_id } = cost();
  openScreen('AddTripCostDriver', { id, isEdit: true, idTransport: transport_trip_id });
  return screen.findByDisplayValue(cost().invoice_number!);
}

testChanges({
  'cost of a trip': {
    change: updateTransportTripCost,
    stored: cost,
    open,
    edit: () => type('Số hóa đơn', '0099'),
    send: () => press('Hoàn tất'),
    success: 'Cập nhật chi phí thành công',
    becomes: { invoice_number: '0099' },
    elsewhere: { amount: 1_150_000 },
    same: { invoice_number: '0088' },
  },
  'cost whose statement is open': {
    change: updateTransportTripCost,
    stored: statement,
    open,
    // The invoice number belongs to the cost, not to the statement watched here, so becomes is
    // empty.
    edit: () => type('Số hóa đơn', '0099'),
    send: () => press('Hoàn tất'),
    success: 'Cập nhật chi phí thành công',
    becomes: {},
    standing: { status: 'P' },
  },
});
