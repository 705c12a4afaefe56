import { useState } from 'react';

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useAction } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Overlay } from '@/components/overlay/Overlay';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { Text, TextInput } from '@/components/text';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { uncover } from './meant';
import { PressBase } from './PressBase';

let clock = Date.now();
beforeEach(() => void jest.useFakeTimers({ now: (clock += 60_000) }));
afterEach(() => jest.useRealTimers());

const answer = (time = 800) => new Promise<void>((resolve) => setTimeout(resolve, time));
const done: string[] = [];

/** Each "Xác nhận" takes its load out of the list when the answer has come. The rows are reused by their place. */
function Loads() {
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

/** The first press asks, the second one answers. */
function Question() {
  const [isOpen, setOpen] = useState(false);
  return isOpen ? (
    <PressBase key="answer" onPress={() => done.push('Đồng ý')}>
      <Text>Đồng ý</Text>
    </PressBase>
  ) : (
    <PressBase key="question" onPress={() => setOpen(true)}>
      <Text>Hoàn thành</Text>
    </PressBase>
  );
}

function CheckOut({ failure }: { failure?: Error }) {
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
  const [isOpen, setOpen] = useState(false);
  const [isLoading, setLoading] = useState(false);
  function open() {
    setOpen(true);
    setLoading(true);
    void answer(1500).then(() => setLoading(false));
  }
  const title = isOpen ? 'Hoàn tất' : 'Tiếp tục';
  return (
    <OverlayHost>
      <PressBase key={title} onPress={() => (done.push(title), open())}>
        <Text>{title}</Text>
      </PressBase>
      <LoadingOverlay isLoading={isLoading} />
    </OverlayHost>
  );
}

/** The list beneath a question loads anew, and has one row less. */
function OpenList() {
  const [isOpen, setOpen] = useState(false);
  const [rows, setRows] = useState(['Hà Nội', 'Huế']);
  function open() {
    setOpen(true);
    void answer(1500).then(() => setRows(['Huế']));
  }
  return (
    <OverlayHost>
      {rows.map((row) => (
        <PressBase key={row} label={row} onPress={open} />
      ))}
      {isOpen && (
        <Overlay level="sheet">
          <PressBase label="Đồng ý" onPress={() => done.push('Đồng ý')} />
        </Overlay>
      )}
    </OverlayHost>
  );
}

type Case = {
  what: string;
  on: React.JSX.Element;
  /** When the first button is tapped, in milliseconds, and how far below the middle of the screen. */
  taps: [at: number, below?: number][];
  /** What a browser says of a click. */
  by?: Partial<PointerEvent>;
  does: string[];
};

test.each([
  ['on purpose', 0, ['stamped']],
  ['in haste', 1, []],
])('what lay beneath a message that was ended %s', async (_, tapsBefore, does) => {
  render(<CheckOut />);
  const place = { pageX: 100, pageY: 300 };
  const tap = () => fireEvent.press(screen.getByRole('button'), { nativeEvent: place });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  for (let taps = 0; taps < tapsBefore; taps++) tap();
  await act(() => jest.advanceTimersByTimeAsync(850));
  done.length = 0;
  uncover(place);
  tap(); // the same touch
  await act(() => jest.advanceTimersByTimeAsync(600));
  tap();
  await act(() => jest.advanceTimersByTimeAsync(900));
  expect(done).toEqual(does);
});

test('a clock that was set back holds up no button', async () => {
  render(<Loads />);
  done.length = 0;
  const tap = () => fireEvent.press(screen.getAllByRole('button')[0]!, { nativeEvent: { pageX: 100, pageY: 300 } });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  tap();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  jest.setSystemTime(Date.now() - 3_600_000);
  tap();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(done).toEqual(['Hà Nội', 'Huế']);
});

test('a second message goes out as soon as it is typed', async () => {
  done.length = 0;
  render(
    <>
      <TextInput aria-label="Bình luận" />
      <CheckOut />
    </>,
  );
  for (const text of ['Dạ', 'Em gửi lại']) {
    fireEvent.changeText(screen.getByLabelText('Bình luận'), text);
    fireEvent.press(screen.getByRole('button'), { nativeEvent: { pageX: 100, pageY: 300 } });
    await act(() => jest.advanceTimersByTimeAsync(900));
  }
  expect(done).toHaveLength(2);
});

test.each<Case>([
  { what: 'the next row', on: <Loads />, taps: [[0], [500], [1000], [1500], [2300]], does: ['Hà Nội'] },
  { what: 'the next row, after a look', on: <Loads />, taps: [[0], [1900]], does: ['Hà Nội', 'Huế'] },
  { what: 'the next row, elsewhere', on: <Loads />, taps: [[0], [900, 60]], does: ['Hà Nội', 'Huế'] },
  { what: 'another meaning', on: <Problem />, taps: [[0], [1000, 20], [1800, -20]], does: ['Bắt đầu'] },
  { what: 'a question', on: <Question />, taps: [[0], [300], [1000], [1800]], does: [] },
  { what: 'a question that was read', on: <Question />, taps: [[0], [1000]], does: ['Đồng ý'] },
  {
    what: 'a question, by clicks',
    on: <Question />,
    by: { pointerType: 'mouse', detail: 1 },
    taps: [[0], [300]],
    does: ['Đồng ý'],
  },
  {
    what: 'a question, by a double click',
    on: <Question />,
    by: { pointerType: 'mouse', detail: 2 },
    taps: [[0], [300]],
    does: [],
  },
  { what: 'a question above a list that loads anew', on: <OpenList />, taps: [[0], [1800]], does: ['Đồng ý'] },
  { what: 'what has just loaded', on: <Stops />, taps: [[0], [1800]], does: ['Tiếp tục'] },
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
  const start = Date.now() + 2000; // it has been looked at
  async function passUntil(time: number) {
    while (Date.now() < start + time) await act(() => jest.advanceTimersByTimeAsync(50)); // each drawn in its time
  }

  for (const [at, below = 0] of taps) {
    await passUntil(at);
    const nativeEvent = { pageX: 100, pageY: 300 + below, ...by };
    await act(async () => void fireEvent.press(screen.getAllByRole('button')[0]!, { nativeEvent }));
  }
  await passUntil(5000);
  expect(done).toEqual(does);
});
