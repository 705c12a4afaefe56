/*
 * Checks that Picture draws the table's picture for a key that the table owns, and the unknown
 * sign for former keys, inherited names, numbers and undefined.
 */
import { render, screen } from '@testing-library/react-native';

import { ImageAssets, type PictureKey } from '@/assets/ImageAssets';
import unknown from '@/assets/pictures/signs/unknown.svg';
import { Picture } from './Picture';

test.each([
  ['a key of the table', 'booking', ImageAssets.booking],
  ['a key that the app no longer has', 'iconOld', unknown],
  ['a name that every object has', 'constructor', unknown],
  ['a picture as older menus stored it', 17, unknown],
  ['a menu entry without a picture', undefined, unknown],
])('%s', (_, name, picture) => {
  // The cast lets in values that the type forbids, such as 17.
  render(<Picture name={name as PictureKey} size={40} label="Ảnh" />);

  expect(screen.getByLabelText('Ảnh').props.source).toEqual([picture]);
});
