/*
 * Runs the hooks for actions, lookups and selections without a screen of their own. Where timing
 * matters, `answers` holds the requests open, so that a test can look at the state in between and
 * choose the order of the replies. Messages to the user are collected in `shown`.
 */
import type { ReactNode } from 'react';

import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { onMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { useAction, type Follow } from './useAction';
import { useLookup } from './useLookup';
import { useSelection } from './useSelection';

/** A request whose answer the test gives. */
function answers<Value>() {
  // Stands in the order of asking, so `waiting[1]` is the second request, and its length tells how
  // many were really sent.
  const waiting: { asked: string; resolve: (value: Value) => void; reject: (error: Error) => void }[] = [];
  const ask = (asked = '') => new Promise<Value>((resolve, reject) => void waiting.push({ asked, resolve, reject }));
  return { waiting, ask };
}

const shown: string[] = [];
beforeEach(() => {
  // Emptied in place, because the listeners hold on to this one array.
  shown.length = 0;
  onMessage(({ text }) => shown.push(text));
});

describe('an action', () => {
  test('runs once, however often it is pressed, and again after a failure', async () => {
    const { waiting, ask } = answers<void>();
    const { result } = renderHook(() => useAction(() => ask()));
    // Both presses call the same function from one render, so a lock that needs a new render to
    // take hold would let the second through.
    act(() => {
      void result.current[0]();
      void result.current[0](); // before anything could be drawn
    });
    expect([waiting.length, result.current[1]]).toEqual([1, true]);

    // The caller does not see the rejection: it ends as a message, and the action opens again.
    await act(async () => waiting[0]!.reject(new Refusal('Đơn đã phát')));
    expect([shown, result.current[1]]).toEqual([['Đơn đã phát'], false]);
    act(() => void result.current[0]());
    expect(waiting).toHaveLength(2);
  });

  test('does not leave for a screen that has gone', async () => {
    jest.useFakeTimers();
    const go = jest.fn();
    const { result, unmount } = renderHook(() => useAction(async ({ leave }) => leave(go, 500)));
    await act(async () => result.current[0]());
    unmount();
    // Well past the 500 ms that `leave` was given, so a timer that had outlived the screen would
    // have fired.
    act(() => jest.advanceTimersByTime(1000));
    expect(go).not.toHaveBeenCalled();
    jest.useRealTimers();
  });

  test('stays closed until the screen has left', async () => {
    jest.useFakeTimers();
    const go = jest.fn();
    const { result } = renderHook(() => useAction(async ({ leave }) => leave(go, 500)));
    await act(async () => result.current[0]());
    // The action itself has ended, but its delayed leave is still due. A second run here would
    // call `go` twice in the end.
    await act(async () => result.current[0]());
    expect([go.mock.calls.length, result.current[1]]).toEqual([0, true]);
    act(() => jest.advanceTimersByTime(1000));
    expect(go).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });

  test.each([
    ['by its end', ({ leave }: Follow, open: () => void) => leave(open)],
    ['by itself', (_: Follow, open: () => void) => open()],
  ])('that has opened a screen %s does not run again while that is being drawn', async (_, end) => {
    // Changed directly by the action, as navigation loses its focus at once, before anything is
    // drawn.
    let isFocused = true;
    const navigation = { isFocused: () => isFocused, addListener: () => () => {} } as never;
    const wrapper = ({ children }: { children: ReactNode }) => (
      <NavigationContext value={navigation}>{children}</NavigationContext>
    );
    const run = jest.fn(async (follow: Follow) => end(follow, () => (isFocused = false)));
    const { result } = renderHook(() => useAction(run), { wrapper });
    await act(async () => result.current[0]());
    // Waits until the action is no longer busy, so that the next press can be stopped by the lost
    // focus alone.
    await waitFor(() => expect([isFocused, result.current[1]]).toEqual([false, false]));
    await act(async () => result.current[0]());
    expect(run).toHaveBeenCalledTimes(1);

    isFocused = true; // its user has come back
    // The same hook runs again without being mounted anew: the lock follows the focus and is not
    // for good.
    await act(async () => result.current[0]());
    expect(run).toHaveBeenCalledTimes(2);
  });
});

test('a record belongs to its code', async () => {
  const { waiting, ask } = answers<string>();
  const { result } = renderHook(() => useLookup(ask));
  act(() => void result.current.look('A '));
  act(() => void result.current.look('A'));
  act(() => void result.current.look('B'));
  // Three looks make two requests: 'A ' is asked for as 'A', and the second look finds that one on
  // its way.
  expect(waiting.map(({ asked }) => asked)).toEqual(['A', 'B']);

  await act(async () => waiting[1]!.resolve('bill B'));
  // The replies come in reverse. The one for A must not replace the record of B, which is the code
  // by now.
  await act(async () => waiting[0]!.resolve('bill A')); // late
  expect([result.current.code, result.current.record]).toEqual(['B', 'bill B']);

  act(() => result.current.change('B1'));
  expect(result.current.record).toBeUndefined();
  act(() => result.current.change('B'));
  // Without an argument `look` takes the current code. B still has its record, so no third request
  // goes out.
  await act(async () => expect(await result.current.look()).toBe('bill B')); // changed to what it was
  expect(waiting).toHaveLength(2);
});

test('a selection follows the rows', () => {
  const { result, rerender } = renderHook(({ rows }: { rows: number[] }) => useSelection(rows, (row) => row), {
    initialProps: { rows: [1, 2, 3] },
  });
  act(() => result.current.toggleAll());
  // In an `act` of its own, so that it works on the selection that `toggleAll` has left: 1, 2 and
  // 3 become 1 and 3.
  act(() => result.current.toggle(2));
  expect([result.current.selected, result.current.areAllSelected]).toEqual([[1, 3], false]);
  // Row 1 goes and takes its selection along; row 2 stays unselected although it is still there.
  rerender({ rows: [2, 3] });
  expect(result.current.selected).toEqual([3]);
});
