import { act, fireEvent, screen } from '@testing-library/react-native';
import * as meant from '@/components/buttons/meant';
import { letPass } from './clock';

const controls = () => screen.queryAllByRole(/^(button|link|tab|radio|checkbox|switch|combobox)$/);

/**
 * A thumb that taps once more half a second after each press. Nothing has a place here, so whatever has come since may
 * lie under it, and is tapped. Answers what of it has taken a tap, and how to tap on where the last press was.
 */
export function haste() {
  const { press } = fireEvent;
  const thumb = { nativeEvent: { pageX: 100, pageY: 300 } };
  const pressed: string[] = [];
  let last: ReturnType<typeof controls>[0] | undefined;
  let known = new Set<unknown>();
  const isMeant = jest.spyOn(meant, 'isMeant');
  const letGo = jest.spyOn(meant, 'letGo');

  function tapWhatHasCome() {
    letPass(1 / 120);
    for (const control of controls().filter((one) => !known.has(one))) {
      isMeant.mockClear();
      act(() => void press(control, thumb));
      if (isMeant.mock.results[0]?.value) pressed.push(control.props['aria-label'] ?? 'without a label');
    }
  }

  jest.spyOn(fireEvent, 'press').mockImplementation((control) => {
    if (last && letGo.mock.calls.length === 0) tapWhatHasCome(); // who has typed since looks where he taps
    letPass(1);
    last = control;
    known = new Set(controls());
    letGo.mockClear();
    press(control, thumb);
  });

  return {
    pressed,
    tapOn() {
      if (!last) return; // it was sent with the Return key
      tapWhatHasCome();
      if (controls().includes(last)) act(() => void press(last!, thumb));
    },
  };
}
