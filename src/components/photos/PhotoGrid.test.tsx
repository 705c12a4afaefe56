/*
 * Calls the rendered image's onError by hand, inside act so that the state change is drawn, and
 * expects the failure text.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { PhotoGrid } from './PhotoGrid';

test('a photo that does not load says so', async () => {
  render(<PhotoGrid photos={['https://example.com/gone.jpg']} />);
  await act(async () => screen.UNSAFE_getByType(Image).props.onError({ error: '404' }));
  expect(screen.getByText('Không tải được ảnh')).toBeVisible();
});
