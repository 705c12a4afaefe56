/*
 * Checks that useAllPages fetches the further pages without being told to, and that a reload
 * replaces the old rows only once it is complete. heldPages keeps each request open until the test
 * answers it, so the states in between can be looked at.
 */
import { NavigationContainer } from '@react-navigation/native';

import { heldPages, page } from '@test/pages';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Refusal } from '@/utils/refusal';
import { tellLateChange } from '@/components/data/useVisits';
import { useAllPages } from './useAllPages';

function start() {
  const { asked, load } = heldPages();
  const hook = renderHook(({ filter }: { filter: string }) => useAllPages(load, filter), {
    initialProps: { filter: 'a' },
    wrapper: NavigationContainer,
  });
  return { asked, ...hook };
}

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The real useFocusEffect needs a screen around it, which the hook does not have here; a plain
  // effect acts as if the focus were there.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

test('rows that belong together come by themselves, and are replaced together', async () => {
  const { asked, result } = start();
  const answer = async (index: number, rows: ReturnType<typeof page>) => {
    await waitFor(() => expect(asked[index]).toBeDefined());
    await act(async () => asked[index]!.resolve(rows));
  };
  await answer(0, page('a1', 'a2'));
  await waitFor(() => expect(result.current.items).toEqual(['a1', 'a2']));
  await answer(1, page('a3'));
  await waitFor(() => expect(result.current.items).toEqual(['a1', 'a2', 'a3']));

  act(tellLateChange);
  await answer(2, page('a2', 'a3'));
  await waitFor(() => expect(asked).toHaveLength(4));
  // The first new rows have arrived, yet a1 stays until the last page is in.
  expect(result.current.items).toEqual(['a1', 'a2', 'a3']);
  await answer(3, page('a4'));
  await waitFor(() => expect(result.current.items).toEqual(['a2', 'a3', 'a4']));

  act(() => result.current.reload());
  await waitFor(() => expect(asked).toHaveLength(5));
  // Unlike a reload under way, a refusal empties the list.
  await act(async () => asked[4]!.reject(new Refusal('Không có quyền')));
  await waitFor(() => expect(result.current.items).toEqual([]));
});
