/*
 * Checks the limit of one kilometre from both sides, to the north and to the east. A degree of
 * latitude is about 111.19 km, so 0.008 gives 0.89 km and 0.009 gives 1.0008.
 */
import { isWithinOneKilometer } from './distance';

const office = { latitude: 10.7769, longitude: 106.7009 };

test.each([
  ['here', office, true],
  ['0.89 km to the north', { ...office, latitude: 10.7849 }, true],
  ['1.0008 km to the north', { ...office, latitude: 10.7859 }, false],
  ['0.98 km to the east', { ...office, longitude: 106.7099 }, true],
  ['1.04 km to the east, as text', { latitude: '10.7769', longitude: '106.7104' }, false],
])('%s', (_, place, isNear) => {
  expect(isWithinOneKilometer(office, place)).toBe(isNear);
});
