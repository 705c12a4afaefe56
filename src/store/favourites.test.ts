/*
 * Checks which stored menu items `readFavourites` keeps, and with which picture.
 */
import type { MenuItem } from '@/constants/menus';
import { readFavourites } from './favourites';

const search = {
  key: 1,
  image: 'nhaplientrang',
  title: 'Nhập liên trắng',
  screen: 'CalculatorIndex',
  type: 'Nhận hàng',
};

// The old picture 57 gives way to that of the feature with the same key and screen. Of two items
// with one key the first stays, and an object in place of a list yields nothing.
test.each<[string, unknown, Partial<MenuItem>[]]>([
  ['a feature', [search], [search]],
  ['a picture of an earlier version', [{ ...search, image: 57 }], [search]],
  ['a feature that is gone', [{ ...search, screen: 'OldScreen' }, search], [search]],
  ['a feature twice', [search, search], [search]],
  ['something else', [null, 3, 'x', {}, { title: 'x' }, { title: 'x', screen: null }], []],
  ['no list', { key: 1 }, []],
] as [string, unknown, Partial<MenuItem>[]][])('a stored menu with %s', (_, stored, favourites) => {
  expect(readFavourites(JSON.stringify(stored))).toEqual(favourites);
});

test('a stored menu that is not JSON is empty', () => {
  expect(readFavourites('[{"key":1,')).toEqual([]);
});
