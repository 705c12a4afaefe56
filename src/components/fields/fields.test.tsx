import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';

import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { phone, required } from '@/utils/rules';
import { ClearableTextField } from './ClearableTextField';
import { IconTextInput } from './IconTextInput';
import { LabelledInput } from './LabelledInput';
import { OutlinedTextField } from './OutlinedTextField';
import { PressableTextField } from './PressableTextField';
import { ScanTextInput } from './ScanTextInput';
import { useForm } from './useForm';

describe('the end of editing', () => {
  /** Looks up the code that it holds, as screens do. */
  function Lookup({ onLookUp, clears }: { onLookUp: (code: string) => void; clears?: boolean }) {
    const [code, setCode] = useState('');
    return (
      <ScanTextInput
        placeholder="Mã"
        value={code}
        onChangeText={setCode}
        onEndEditing={() => {
          onLookUp(code);
          if (clears) setCode('');
        }}
      />
    );
  }

  test.each([
    ['leaving the field', ['focus', 'A1', 'blur'], ['A1']],
    ['Return, which also leaves most fields', ['focus', 'A1', 'submitEditing', 'blur'], ['A1']],
    [
      'two codes from a scanner, which stays in the field',
      ['focus', 'A1', 'submitEditing', 'B2', 'submitEditing', 'blur'],
      ['A1', 'B2'],
    ],
    ['Return again', ['focus', 'A1', 'submitEditing', 'submitEditing', 'blur'], ['A1', 'A1']],
    ['leaving it again', ['focus', 'A1', 'blur', 'focus', 'blur'], ['A1', 'A1']],
  ])('%s', (_, events, lookedUp) => {
    const onLookUp = jest.fn();
    render(<Lookup onLookUp={onLookUp} />);
    const field = screen.getByLabelText('Mã');
    for (const event of events) {
      if (/\d/.test(event)) fireEvent.changeText(field, event);
      else fireEvent(field, event);
    }
    expect(onLookUp.mock.calls.flat()).toEqual(lookedUp);
  });

  test('a scanner sends its last letter and Return before anything could be drawn', () => {
    const onLookUp = jest.fn();
    render(<Lookup onLookUp={onLookUp} clears />);
    const field = screen.getByLabelText('Mã');
    fireEvent(field, 'focus');
    act(() => {
      field.props.onChangeText('DO123456');
      field.props.onSubmitEditing();
    });
    expect(onLookUp.mock.calls).toEqual([['DO123456']]);
    expect(field.props.value).toBe('');
  });
});

test('a form says what is wrong after the first try, and follows each change', async () => {
  const sent = jest.fn();

  function Order() {
    const { form, field, isValid } = useForm({ receiver: '', phone: '' }, { receiver: required, phone });
    return (
      <>
        <OutlinedTextField label="Người nhận" {...field('receiver')} />
        <LabelledInput label="Số điện thoại" {...field('phone')} />
        <PressableTextField label="Gửi" onPress={() => isValid() && sent(form)} />
      </>
    );
  }

  render(<Order />);
  const user = userEvent.setup();
  await user.type(screen.getByLabelText('Số điện thoại'), '091');
  expect(screen.queryByRole('alert')).toBeNull();

  await user.press(screen.getByLabelText('Gửi'));
  expect(screen.getByText('Không được để trống')).toBeOnTheScreen();
  expect(screen.getByText('Số điện thoại không đúng định dạng')).toBeOnTheScreen();

  await user.type(screen.getByLabelText('Người nhận'), 'Lan');
  await user.type(screen.getByLabelText('Số điện thoại'), '2345678');
  expect(screen.queryByRole('alert')).toBeNull();
  await user.press(screen.getByLabelText('Gửi'));
  expect(sent.mock.calls).toEqual([[{ receiver: 'Lan', phone: '0912345678' }]]);
});

test('a mark takes back what a field holds, while it holds something and may be changed', async () => {
  const cleared = jest.fn();
  render(
    <>
      <ClearableTextField clearable value="Kho 1" onChangeText={cleared} />
      <ClearableTextField clearable value="" onChangeText={cleared} />
      <PressableTextField label="Kho" value="Kho 1" onClear={() => cleared('picked')} />
      <PressableTextField label="Kho" onClear={cleared} />
      <PressableTextField label="Kho" value="Kho 1" editable={false} onClear={cleared} />
    </>,
  );
  const user = userEvent.setup();
  for (const mark of screen.getAllByLabelText(/^Xoá/)) await user.press(mark);
  expect(cleared.mock.calls).toEqual([[''], ['picked']]);
});

test('a password shows only after a press', async () => {
  render(<IconTextInput secure placeholder="Mật khẩu" value="1234" />);
  const user = userEvent.setup();
  const isMasked = () => screen.getByLabelText('Mật khẩu').props.secureTextEntry;
  expect(isMasked()).toBe(true);
  await user.press(screen.getByLabelText('Hiện mật khẩu'));
  expect(isMasked()).toBe(false);
  await user.press(screen.getByLabelText('Ẩn mật khẩu'));
  expect(isMasked()).toBe(true);
});

describe('codes that a scanner types while one is checked', () => {
  /** Looks a code up under a loading layer, until the test gives the answer. */
  function Check({ checks }: { checks: { code: string; answer: () => void }[] }) {
    const [code, setCode] = useState('');
    const [isLoading, setLoading] = useState(false);
    function look() {
      setLoading(true);
      checks.push({ code, answer: () => setLoading(false) });
    }
    return (
      <>
        <ScanTextInput placeholder="Mã" value={code} onChangeText={setCode} onEndEditing={look} />
        <LoadingOverlay isLoading={isLoading} />
      </>
    );
  }

  function open() {
    jest.useFakeTimers();
    const checks: { code: string; answer: () => void }[] = [];
    render(<Check checks={checks} />, { wrapper: OverlayHost });
    const field = screen.getByLabelText('Mã');
    fireEvent(field, 'focus');
    return {
      field,
      asked: () => checks.map(({ code }) => code),
      answer() {
        act(() => checks.at(-1)!.answer());
        act(() => jest.advanceTimersByTime(60));
      },
      /** Letter by letter, behind what is there unless that is selected. */
      scan(code: string, behind = '') {
        for (let end = 1; end <= code.length; end++) fireEvent.changeText(field, behind + code.slice(0, end));
      },
      enter: () => fireEvent(field, 'submitEditing'),
    };
  }
  afterEach(() => void jest.useRealTimers());

  test('each is taken whole, in its turn, also one that the end of the check cuts in two', () => {
    const { field, scan, enter, answer, asked } = open();
    for (const code of ['12345601', '12345602', '12345603']) {
      scan(code);
      enter();
    }
    scan('1234');
    expect(asked()).toEqual(['12345601']);
    answer();
    expect(asked()).toEqual(['12345601', '12345602']);
    answer();
    answer();
    expect(field.props.value).toBe('1234');
    scan('12345604');
    enter();
    expect(asked()).toEqual(['12345601', '12345602', '12345603', '12345604']);
  });

  test('one that comes before the last one is selected does not join it', () => {
    const { scan, enter, answer, asked } = open();
    scan('12345601');
    enter();
    scan('12345602', '12345601');
    enter();
    answer();
    scan('12345603', '12345602');
    enter();
    answer();
    expect(asked()).toEqual(['12345601', '12345602', '12345603']);
  });
});
