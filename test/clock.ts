import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** All that fake timers would stop besides the clock. */
const goesOn = [
  ...(['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'] as const),
  ...(['requestAnimationFrame', 'cancelAnimationFrame', 'requestIdleCallback', 'cancelIdleCallback'] as const),
  ...(['nextTick', 'queueMicrotask', 'hrtime', 'performance'] as const),
];

/** What time the phone has, until `jest.useRealTimers()`. */
export const setClock = (time: string | Date) => jest.useFakeTimers({ now: new Date(time), doNotFake: goesOn });

/** Lets this many minutes pass. */
export const letPass = (minutes: number) => setClock(new Date(Date.now() + minutes * 60_000));

/** To be called before the screen opens: the answer lets its user leave the app, and come back. */
export function watchVisits() {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const isOn = (index: number) => jest.mocked(listen.mock.results[index]!.value.remove).mock.calls.length === 0;
  return () =>
    act(() =>
      listen.mock.calls.forEach(
        ([, hear], index) => isOn(index) && (hear as (state: AppStateStatus) => void)('active'),
      ),
    );
}
