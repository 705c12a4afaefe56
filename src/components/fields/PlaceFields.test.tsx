/*
 * Drives PlaceFields as a user would, through its sheets and the real tables of places, to check
 * what a choice does to the levels below it and which fields count as missing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { OverlayHost } from '@/components/overlay/OverlayHost';
import { PlaceFields, type Places } from './PlaceFields';

/**
 * Holds the choice as a real form does. `isError` is on from the start, so whatever is needed and
 * empty shows the message.
 */
function Form() {
  const [places, setPlaces] = useState<Places>({});
  return <PlaceFields value={places} onChange={setPlaces} isError textError="Không được để trống" />;
}

const field = (name: string) => screen.getByRole('combobox', { name });

function choose(name: string, place: string) {
  fireEvent.press(field(name));
  fireEvent.changeText(screen.getByPlaceholderText(/để tìm kiếm/), place);
  fireEvent.press(screen.getByRole('radio', { name: place }));
}

beforeEach(() =>
  render(
    <OverlayHost>
      <Form />
    </OverlayHost>,
  ),
);

test('a district and a ward fall when the province changes, not when it is chosen again', () => {
  choose('Tỉnh/thành', '50 - TP. Hồ Chí Minh');
  choose('Quận/huyện', 'Quận 1');
  choose('Phường/xã', 'Phường Bến Nghé');
  choose('Tỉnh/thành', '50 - TP. Hồ Chí Minh');
  expect(screen.getByText('Phường Bến Nghé')).toBeOnTheScreen();

  choose('Tỉnh/thành', '29 - Hà Nội');
  expect(screen.queryByText('Quận 1')).toBeNull();
  expect(screen.queryByText('Phường Bến Nghé')).toBeNull();
  // Without a district the ward has no options, and that disables it.
  expect(field('Phường/xã')).toBeDisabled();
});

test('a district without wards misses none', () => {
  choose('Tỉnh/thành', '72 - Bà Rịa Vũng Tàu');
  // District and ward: until a district is chosen, the ward counts as needed although its list is
  // empty.
  expect(screen.getAllByText('Không được để trống')).toHaveLength(2);
  choose('Quận/huyện', 'Huyện Côn Đảo');
  expect(screen.queryByText('Không được để trống')).toBeNull();
});
