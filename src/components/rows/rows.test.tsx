/*
 * Renders the row components and checks which texts reach the screen, above all for values that
 * are zero, empty or absent.
 */
import { render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text';
import { EmptyListView } from './EmptyListView';
import { InfoRows } from './InfoRows';
import { RowContent } from './RowContent';
import { StatusBadge } from './StatusBadge';

// An undefined `isLoading` must behave like loading: only an explicit false lets the title show.
test.each([
  ['loading', true, false],
  ['not known', undefined, false],
  ['loaded, without rows', false, true],
])('a list says that it is empty only once it has loaded: %s', (_, isLoading, says) => {
  render(<EmptyListView title="Không tìm thấy xe" isLoading={isLoading} />);
  // `queryByText` returns null where `getByText` would throw, so absence can be compared as well
  // as presence.
  expect(screen.queryByText('Không tìm thấy xe') !== null).toBe(says);
});

// Guards against a plain truthiness check in `RowContent`, which would treat 0 as no value.
test('a value of 0 shows, and a component stands in the place of the value', () => {
  render(
    <>
      <RowContent leftValue="Số km:" rightValue={0} />
      <RowContent rightValue="Đã ẩn" rightComponent={<Text>Gọi</Text>} />
    </>,
  );
  expect(screen.getByText('0')).toBeOnTheScreen();
  expect(screen.getByText('Gọi')).toBeOnTheScreen();
  expect(screen.queryByText('Đã ẩn')).toBeNull();
});

test('a table of rows marks what a record lacks, and leaves out what does not concern it', () => {
  type Trip = { km?: number; note?: string; seal?: string };
  // Only the seal row has a `when`; the other two must show whatever the record holds.
  const rows = [
    { label: 'Km:', value: (trip: Trip) => trip.km },
    { label: 'Ghi chú:', value: (trip: Trip) => trip.note },
    { label: 'Seal:', value: (trip: Trip) => trip.seal, when: (trip: Trip) => trip.seal },
  ];
  render(<InfoRows item={{ km: 0, note: '' }} rows={rows} />);

  // `/./` matches texts of at least one character, so this is the visible text in order. The 0
  // stays, the empty note becomes "-", and the seal row is gone because its `when` gives
  // undefined.
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(['Km:', '0', 'Ghi chú:', '-']);
});

test('a state without an entry in its table has no badge', () => {
  const statuses = { W: { name: 'Chờ thanh toán', backgroundColor: '#F2994A' } };
  render(
    <>
      <StatusBadge statuses={statuses} code="W" />
      <StatusBadge statuses={statuses} code="X" />
      <StatusBadge statuses={statuses} code={null} />
    </>,
  );
  // Only "W" has an entry. `getAllByText` throws when it finds nothing, so this also proves that
  // the one badge is drawn.
  expect(screen.getAllByText(/./)).toHaveLength(1);
});
