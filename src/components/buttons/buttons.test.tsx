/*
 * Tests how buttons treat presses: bursts, busy and disabled states, and a box inside a pressable
 * row. Fake timers stand in for the waits, and `pass` moves them on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from './Button';
import { ButtonCustom } from './ButtonCustom';
import { LabelledCheckbox } from './LabelledCheckbox';
import { PressBase } from './PressBase';
import { PrimaryButton } from './PrimaryButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

// The second press, at 60 ms, starts the wait of 100 again, so it ends at 160. At 120 nothing has
// run yet; 40 ms later the action of the newest render runs, hence Hải Phòng.
test('a burst of presses acts once, after the last one, with what the button does by then', () => {
  const done: string[] = [];
  const at = (station: string) => <ButtonCustom title="Vào trạm" onPress={() => done.push(station)} />;

  const { rerender } = render(at('Hà Nội'));
  fireEvent.press(screen.getByRole('button', { name: 'Vào trạm' }));
  pass(60);
  fireEvent.press(screen.getByRole('button', { name: 'Vào trạm' }));
  rerender(at('Hải Phòng'));
  pass(60);
  expect(done).toEqual([]);
  pass(40);
  expect(done).toEqual(['Hải Phòng']);
  pass(1000);
  expect(done).toHaveLength(1);
});

test('a press acts without arguments, even while the button is busy', () => {
  const search = jest.fn();
  render(<PrimaryButton title="Tìm kiếm" isLoading onPress={search} />);
  fireEvent.press(screen.getByRole('button', { name: 'Tìm kiếm', busy: true }));
  // One call with an empty argument list: the press event must not reach the action.
  expect(search.mock.calls).toEqual([[]]);
});

test('a disabled button does nothing', () => {
  const update = jest.fn();
  render(<Button label="Cập nhật" disabled onPress={update} />);
  fireEvent.press(screen.getByRole('button', { name: 'Cập nhật' }));
  // Longer than Button's wait of 400, so a delayed press would show up.
  pass(1000);
  expect(update).not.toHaveBeenCalled();
});

test('a box without an action of its own leaves the press to its row', () => {
  const choose = jest.fn();
  render(
    <PressBase onPress={choose}>
      <LabelledCheckbox checked={false} label="Địa chỉ mặc định" />
    </PressBase>,
  );
  // The inner box has no `onPress` and is disabled, so the press climbs to the row.
  fireEvent.press(screen.getByText('Địa chỉ mặc định'));
  expect(choose).toHaveBeenCalledTimes(1);
});
