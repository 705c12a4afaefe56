import { act, fireEvent, screen } from '@testing-library/react-native';
import { letPass } from './clock';

const controls = () => screen.queryAllByRole(/^(button|link|tab|radio|checkbox|switch|combobox)$/);

/** A thumb that presses what it has looked at. Answers how it taps on, where the last press was. */
export function haste() {
  const { press } = fireEvent;
  const tap = (control: ReturnType<typeof controls>[0]) =>
    press(control, { currentTarget: control, nativeEvent: { pageX: 100, pageY: 300 } });
  let last: ReturnType<typeof controls>[0] | undefined;
  let known: unknown[] = [];

  jest.spyOn(fireEvent, 'press').mockImplementation((control) => {
    letPass(1);
    last = control;
    known = controls();
    tap(control);
  });

  // Nothing has a place here: whatever has come since may lie under the thumb, each at one of its taps.
  return function tapOn(taps: number) {
    const beneath = controls().filter((one) => one === last || !known.includes(one));
    if (last && beneath.length > 0) act(() => void tap(beneath.at(-taps % beneath.length)!)); // else the Return key has sent it
  };
}
