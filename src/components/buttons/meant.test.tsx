/*
 * Tests which presses count when the screen changes under a thumb. Small components play the
 * situations: a list that closes up, a button that changes its meaning, a question, a screen that
 * loads. Their actions write to `done`, and the tests press at set times and places and compare
 * that list. Time is faked throughout, so answers arrive only as a test moves the clock.
 */
import { useState } from 'react';

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useAction, useAsk } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { Text } from '@/components/text';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { tellNews, tellTouch, uncover } from './meant';
import { PressBase } from './PressBase';

/**
 * Shared by the tests and moved on by a minute for each, so that what one test pressed or touched
 * lies well in the past for the next. It also undoes the clock that one test sets back.
 */
let clock = Date.now();
beforeEach(() => void jest.useFakeTimers({ now: (clock += 60_000) }));
afterEach(() => jest.useRealTimers());

/** A thumb on a button, as far below the middle of the screen. */
const thumbOn = (control: unknown, below = 0) => ({
  currentTarget: control,
  nativeEvent: { pageX: 100, pageY: 300 + below },
});

const answer = (time = 800) => new Promise<void>((resolve) => setTimeout(resolve, time));
/**
 * One array for the whole file. Tests empty it through `length`, since the components hold on to
 * this very array.
 */
const done: string[] = [];

/** Each "Xác nhận" takes its load out of the list when the answer has come. The rows are reused by their place. */
function Loads() {
  // With the index as key, the first button stays mounted when its load goes, and from then on
  // confirms the load that moved up.
  const [loads, setLoads] = useState(['Hà Nội', 'Huế', 'Đà Nẵng']);
  const [confirm] = useAction(async (_, load: string) => {
    await answer();
    done.push(load);
    setLoads((rows) => rows.filter((row) => row !== load));
  });
  return loads.map((load, index) => (
    <PressBase key={index} onPress={() => confirm(load)}>
      <Text>Xác nhận</Text>
    </PressBase>
  ));
}

/** The answer gives the button another meaning. */
function Problem() {
  const [isRunning, setRunning] = useState(false);
  // The action closes over the title of the render it was pressed in, so `done` shows what the
  // button said at the press.
  const title = isRunning ? 'Kết thúc sự cố' : 'Bắt đầu';
  const [change] = useAction(async () => {
    await answer();
    done.push(title);
    setRunning(!isRunning);
  });
  return (
    <PressBase onPress={() => change()}>
      <Text>{title}</Text>
    </PressBase>
  );
}

/** The first press asks, the second one answers: what it begins, or only shows. */
function Question({ shows }: { shows?: boolean }) {
  // The two keys make React replace the button instead of altering it, so the answer stands as a
  // new control where the question was.
  const [isOpen, setOpen] = useState(false);
  const [agree] = useAction(async () => void done.push('Đồng ý'));
  const [look] = useAsk(async () => void done.push('Chi tiết'));
  return isOpen ? (
    <PressBase key="answer" onPress={shows ? look : agree}>
      <Text>Đồng ý</Text>
    </PressBase>
  ) : (
    <PressBase key="question" onPress={() => setOpen(true)}>
      <Text>Hoàn thành</Text>
    </PressBase>
  );
}

function CheckOut({ failure }: { failure?: Error }) {
  // Writes to `done` before it throws, so a failed attempt is counted too.
  const [stamp] = useAction(async () => {
    await answer();
    done.push(failure ? 'failed' : 'stamped');
    if (failure) throw failure;
  });
  return (
    <PressBase onPress={() => stamp()}>
      <Text>Check out</Text>
    </PressBase>
  );
}

function Counter() {
  // The button stays the same one and its text changes with each press, yet quick taps must all
  // count.
  const [count, setCount] = useState(0);
  return (
    <PressBase
      onPress={() => {
        done.push(`${count + 1}`);
        setCount(count + 1);
      }}
    >
      <Text>Thêm ({count})</Text>
    </PressBase>
  );
}

/** Each screen has its own way back. */
function Screens() {
  // The key makes a new button for each depth, though label and place stay the same.
  const [depth, setDepth] = useState(3);
  return (
    <PressBase
      key={depth}
      label="Quay lại"
      onPress={() => {
        done.push(`${depth}`);
        setDepth(depth - 1);
      }}
    />
  );
}

/** The next screen stands there at once, and is read when it has loaded. */
function Stops() {
  // Loading ends 1500 ms after the first tap. In the table the second tap comes at 1800: long
  // after the button appeared, but just 300 ms after the screen could be read.
  const [isOpen, setOpen] = useState(false);
  const [isLoading, setLoading] = useState(false);
  const [finish] = useAction(async () => void done.push('Hoàn tất'));
  function open() {
    setOpen(true);
    setLoading(true);
    void answer(1500).then(() => setLoading(false));
  }
  return (
    <OverlayHost>
      <PressBase key={`${isOpen}`} label="Tiếp" onPress={isOpen ? finish : open} />
      <LoadingOverlay isLoading={isLoading} />
    </OverlayHost>
  );
}

type Case = {
  what: string;
  on: React.JSX.Element;
  /** When the first button is tapped, in milliseconds, and how far below the middle of the screen. */
  taps: [at: number, below?: number][];
  /**
   * Left out, the press carries no pointer type and is held to the rules for touch.
   */
  by?: 'mouse';
  does: string[];
};

test('a touch that ends a message presses nothing beneath', async () => {
  render(<CheckOut />);
  const button = screen.getByRole('button');
  const tap = () => fireEvent.press(button, thumbOn(button));
  done.length = 0;
  // The same spot that `thumbOn` gives the tap right after it, which is why that tap counts as the
  // same touch. A second later a tap there works again.
  uncover({ pageX: 100, pageY: 300 });
  tap(); // the same touch
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(done).toEqual([]);
  tap();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(done).toEqual(['stamped']);
});

test.each([
  ['brings another button', true, []],
  ['changes nothing to press', false, ['stamped']],
])('a press in the moment when an answer %s, wherever the last one was', async (_, isMore, does) => {
  const page = (hasMore: boolean) => (
    <>
      <CheckOut />
      {hasMore && <Counter />}
    </>
  );
  const { rerender } = render(page(false));
  const button = screen.getByRole('button');
  done.length = 0;
  await act(() => jest.advanceTimersByTimeAsync(2000));
  tellNews();
  rerender(page(isMore));
  // Each round waits, presses, and gives the answer of 800 ms a second to arrive. The press after
  // 150 ms counts only if no new button came with the news; the one after a further 2000 ms counts
  // either way. `done` thus ends with one stamp or two.
  for (const [wait, all] of [
    [150, does],
    [2000, [...does, 'stamped']],
  ] as const) {
    await act(() => jest.advanceTimersByTimeAsync(wait));
    fireEvent.press(button, thumbOn(button));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(done).toEqual(all);
  }
});

test('a thumb that has touched a field since aims at what it meets', async () => {
  render(<Question />);
  const tap = () => fireEvent.press(screen.getByRole('button'), thumbOn(screen.getByRole('button')));
  done.length = 0;
  tap();
  // This touch is 200 above the button. No time passes between the two taps, so it is the touch
  // elsewhere that makes the second one count.
  tellTouch({ pageX: 100, pageY: 100 });
  await act(async () => tap());
  expect(done).toEqual(['Đồng ý']);
});

test('a clock that was set back holds up no button', async () => {
  render(<Loads />);
  done.length = 0;
  function tap() {
    const button = screen.getAllByRole('button')[0]!;
    fireEvent.press(button, thumbOn(button));
  }
  await act(() => jest.advanceTimersByTimeAsync(2000));
  tap();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  // Back by an hour, so the next tap seems to come long before the last one. A negative span must
  // not be taken for a tap that follows too soon.
  jest.setSystemTime(Date.now() - 3_600_000);
  tap();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(done).toEqual(['Hà Nội', 'Huế']);
});

// The times work in pairs. The answer of `Loads` comes at 800: taps at 1000 and 1500 are dropped
// as part of the same series, one at 1600 after a pause counts, and so does one at 900 that lands
// 60 lower. For `Question`, taps 500 apart get nowhere even at 1500, while a single one at 800 is
// accepted, so the pause since the last tap matters and not just the age of the button. Mouse
// clicks and actions that only show something get through sooner.
test.each<Case>([
  { what: 'the next row', on: <Loads />, taps: [[0], [500], [1000], [1500]], does: ['Hà Nội'] },
  { what: 'the next row, after a look', on: <Loads />, taps: [[0], [1600]], does: ['Hà Nội', 'Huế'] },
  { what: 'the next row, elsewhere', on: <Loads />, taps: [[0], [900, 60]], does: ['Hà Nội', 'Huế'] },
  { what: 'another meaning', on: <Problem />, taps: [[0], [1000, 20], [1400, -20]], does: ['Bắt đầu'] },
  { what: 'a question', on: <Question />, taps: [[0], [500], [1000], [1500]], does: [] },
  { what: 'a question that was read', on: <Question />, taps: [[0], [800]], does: ['Đồng ý'] },
  { what: 'a question, and then wait', on: <Question />, taps: [[0], [600], [1200], [1900]], does: ['Đồng ý'] },
  { what: 'what only shows something', on: <Question shows />, taps: [[0], [500]], does: ['Chi tiết'] },
  { what: 'it with a double tap', on: <Question shows />, taps: [[0], [300]], does: [] },
  { what: 'a question, by clicks', on: <Question />, by: 'mouse', taps: [[0], [300]], does: ['Đồng ý'] },
  { what: 'what has just loaded', on: <Stops />, taps: [[0], [1800]], does: [] },
  { what: 'the same once more', on: <CheckOut />, taps: [[0], [500], [1000], [1500]], does: ['stamped'] },
  {
    what: 'the way back of the next screen',
    on: <Screens />,
    taps: [[0], [200], [600], [1200]],
    does: ['3', '2', '1'],
  },
  {
    what: 'a refusal',
    on: <CheckOut failure={new Refusal('Đã ghi nhận')} />,
    taps: [[0], [500], [1000]],
    does: ['failed'],
  },
  { what: 'a new try', on: <CheckOut failure={new NoAnswer({})} />, taps: [[0], [900]], does: ['failed', 'failed'] },
  { what: 'a counter', on: <Counter />, taps: [[0], [100], [200], [300]], does: ['1', '2', '3', '4'] },
])('taps that meet $what', async ({ on, taps, by, does }) => {
  done.length = 0;
  render(on);
  // Rendering has just put the buttons there, so the first tap waits 2000 ms; otherwise it would
  // itself meet something new.
  const start = Date.now() + 2000; // it has been looked at
  async function passUntil(time: number) {
    // Small steps let React draw between timers, as on a device. The tap times are multiples of
    // 50, so they are met exactly.
    while (Date.now() < start + time) await act(() => jest.advanceTimersByTimeAsync(50)); // each drawn in its time
  }

  for (const [at, below = 0] of taps) {
    await passUntil(at);
    // Looked up again for each tap, because the button of the last one may be gone.
    const button = screen.getAllByRole('button')[0]!;
    const { nativeEvent, ...event } = thumbOn(button, below);
    const pointer = { ...event, nativeEvent: { ...nativeEvent, pointerType: by } };
    await act(async () => void fireEvent.press(button, pointer));
  }
  // Late enough for the last tap, at 1900, to have its answer.
  await passUntil(5000);
  expect(done).toEqual(does);
});
