/*
 * Checks the assembled route tables for repeated names and for routes without a stop in the tour.
 */
import { tour } from '@sandbox/tour';
import { routeTables } from '.';

const routes = routeTables.flatMap(Object.keys);

test('no route stands in two tables', () => {
  // `indexOf` finds the first place of a name, so for A, B, A only index 2 differs and the failure
  // shows A.
  expect(routes.filter((route, index) => routes.indexOf(route) !== index)).toEqual([]);
});

test('every screen has its row in the tour', () => {
  expect(routes.filter((route) => !tour.some((stop) => stop.route === route))).toEqual([]);
});
