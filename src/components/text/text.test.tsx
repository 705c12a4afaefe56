import { render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { Text } from '.';

test.each([
  ['12 Lê Lợi, null, undefined, Huế', '12 Lê Lợi, Huế'],
  ['Invalid Date', ''],
  [{ name: 'An' }, ''],
  [['Tổng: ', NaN, [0, {}]], 'Tổng: 0'],
  ['annulled, , NaNa', 'annulled, , NaNa'],
])('a text of %j reads "%s"', (value, text) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  render(<Text testID="text">{value as ReactNode}</Text>);
  expect(screen.getByTestId('text')).toHaveTextContent(text);
});
