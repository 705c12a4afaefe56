/*
 * Checks how the master data hooks share what they load: a list that has come serves later screens
 * without a new request, a failed load is not kept, and an enumeration is picked out by its key.
 * Requests are answered by the sandbox, and each `renderHook` plays the part of one screen.
 */
import { sandbox } from '@test/setup';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getConstants, getOrgs } from '@/api/transport/masterData';
import { KEY_ENUM } from '@/constants/fleet';
import { useEnum, useOrgs } from './masterData';

const hanoi = { value: 'HN', name: 'Hà Nội' };

test('the branches are loaded once for all screens', async () => {
  const queries: object[] = [];
  sandbox.answer(getOrgs, (query) => {
    queries.push(query);
    return { success: true, data: [hanoi] };
  });

  const first = renderHook(() => useOrgs({ isAll: true })).result;
  await waitFor(() => expect(first.current.items).toEqual([hanoi]));
  // There is no `waitFor` here on purpose: the second screen must have the list at its first
  // render.
  expect(renderHook(() => useOrgs()).result.current.items).toEqual([hanoi]);
  // One query in all, from the first screen. Its `true` arrives as the text 'true'.
  expect(queries).toEqual([{ isAll: 'true' }]);
});

test.each([
  ['without a network', () => new Response(null, { status: 502 })],
  ['when the service refuses', () => ({ success: false })],
])('after a failure %s the next screen asks again', async (_, failure) => {
  jest.spyOn(console, 'warn').mockImplementation();
  let asked = 0;
  // `asked++` gives 0 for the first request, which therefore fails, and 1 for the second, which
  // gets the list.
  sandbox.answer(getOrgs, () => (asked++ ? { success: true, data: [hanoi] } : failure()));

  expect(renderHook(() => useOrgs()).result.current.items).toEqual([]);
  await waitFor(() => expect(asked).toBe(1));
  // Lets the failed answer be worked through before the next screen is rendered, so that it starts
  // after the failure and not during it.
  await act(async () => {});

  const second = renderHook(() => useOrgs()).result;
  await waitFor(() => expect(second.current.items).toEqual([hanoi]));
});

test('each picker finds its own enumeration, and a missing one is empty', async () => {
  const colours = [{ id: 1, name: 'Trắng' }];
  sandbox.answer(getConstants, () => ({ success: true, data: [{ key: 'VehicleColorEnum', data: colours }] }));

  // Both pickers read the same answer, which holds only the colours, so the second finds no entry
  // and falls back to an empty list.
  const pickers = renderHook(() => [useEnum(KEY_ENUM.VehicleColorEnum), useEnum(KEY_ENUM.StatusTrip)]).result;
  await waitFor(() => expect(pickers.current.map(({ items }) => items)).toEqual([colours, []]));
});
