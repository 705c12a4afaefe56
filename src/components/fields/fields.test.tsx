/*
 * Drives the fields as a user, a keyboard or a hardware scanner would, and checks what they report
 * and show. Small components hold the state as a screen does, so a callback sees the text of the
 * drawing that made it, which is why the moment an end is told matters. The scanner tests run on
 * fake time, since speed tells a scan from typing, and hold codes back behind a loading layer
 * until the test answers.
 */
import { scanByDevice } from '@test/user';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';

import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { Sheet } from '@/components/sheets/Sheet';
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
          // `code` is from the drawing that made this callback: an end told too early would look
          // up an older text.
          onLookUp(code);
          if (clears) setCode('');
        }}
      />
    );
  }

  // Return and then the loss of the cursor are one end, while a second Return asks again for the
  // same text.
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
      // No event name has a digit, so 'A1' and 'B2' are typed and the rest are fired.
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
    // One act for both calls, so nothing is drawn between them and the handler for Return still
    // stems from the drawing before the text.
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
  // Typed behind what stands there: '091' and '2345678' make '0912345678'.
  await user.type(screen.getByLabelText('Số điện thoại'), '2345678');
  expect(screen.queryByRole('alert')).toBeNull();
  await user.press(screen.getByLabelText('Gửi'));
  // One call only, as isValid() was false at the first press and `&&` stopped there.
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
  // All five fields report to one mock, so a mark on an empty field, or on the one that is not
  // editable, would add to the two calls expected.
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

test('a code that is scanned into a sheet is looked up whole, though the sheet is drawn after its screen', async () => {
  const sent = jest.fn();
  function Question() {
    // The text is kept out here but typed inside the sheet, so onSubmit knows all of 'SM0001' only
    // once the sheet has the callback of the last drawing.
    const [code, setCode] = useState('');
    return (
      <Sheet visible>
        <ScanTextInput value={code} onChangeText={setCode} onSubmit={() => sent(code)} />
      </Sheet>
    );
  }
  render(<Question />, { wrapper: OverlayHost });
  await scanByDevice('SM0001');
  expect(sent.mock.calls).toEqual([['SM0001']]);
});

describe('what a scanner types', () => {
  const asked: string[] = [];
  let answer = () => {};

  /** Looks each code up under a loading layer, until the test gives the answer. */
  function Stamps() {
    const [code, setCode] = useState('');
    // This field takes one or two digits and otherwise keeps its old text, so it refuses most keys
    // of a code.
    const [count, setCount] = useState('12');
    const [receiver, setReceiver] = useState('');
    const [isLoading, setLoading] = useState(false);
    // Each look-up replaces `answer` with one that ends its loading, so the test decides how long
    // further codes wait.
    function look() {
      asked.push(code);
      setLoading(true);
      answer = () => setLoading(false);
    }
    return (
      <>
        <ScanTextInput placeholder="Mã" value={code} onChangeText={setCode} onEndEditing={look} />
        <OutlinedTextField
          label="Đến kiện số"
          keyboardType="number-pad"
          value={count}
          onChangeText={(text) => setCount(/^\d{1,2}$/.test(text) ? text : count)}
        />
        <OutlinedTextField label="Người nhận" value={receiver} onChangeText={setReceiver} />
        <LoadingOverlay isLoading={isLoading} />
      </>
    );
  }

  beforeEach(() => {
    // Moves Date.now() too, by which watchKeys measures the speed of the keys.
    jest.useFakeTimers();
    asked.length = 0;
    render(<Stamps />, { wrapper: OverlayHost });
  });
  afterEach(() => void jest.useRealTimers());

  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

  test('while a code is checked is taken afterwards, code by code, each of them whole and once', async () => {
    // The second 'KV2' comes while the first still waits, and must not be looked up again.
    await scanByDevice('KV1', 'KV2', 'KV2', 'KV3');
    pass(1000);
    expect(asked).toEqual(['KV1']);
    for (const code of ['KV2', 'KV3']) {
      act(() => answer());
      // Enough for the 50 ms between codes. The code after this one is held by the loading that
      // has just begun.
      pass(100);
      expect(asked.at(-1)).toBe(code);
    }
    act(() => answer());
    pass(100);
    expect(asked).toEqual(['KV1', 'KV2', 'KV3']);
  });

  /** Key by key, behind what the field shows unless that is selected. */
  async function typeInto(
    name: string,
    keys: string,
    { perKey, isSelected = false }: { perKey: number; isSelected?: boolean },
  ) {
    const field = screen.getByLabelText(name);
    for (const [index, key] of [...keys].entries()) {
      // The value is read again for each key, as one may be refused: behind '12', the keys of
      // 'KV1002009' arrive as '12K', then '12V'. With a selection the first key replaces
      // everything.
      fireEvent.changeText(field, (isSelected && index === 0 ? '' : field.props.value) + key);
      await act(async () => void jest.advanceTimersByTime(perKey));
    }
    fireEvent(field, 'submitEditing');
    pass(100);
    return field;
  }

  test.each([
    ['KV1002009', false],
    ['KV1002009', true],
    ['12345601', true],
    ['98765400', false],
  ])('goes from a number to the field for codes: %s, selected: %s', async (code, isSelected) => {
    // Nine keys at 4 ms stay far below the 50 ms a key that watchKeys allows a scanner.
    const count = await typeInto('Đến kiện số', code, { perKey: 4, isSelected });
    expect(asked).toEqual([code]);
    expect(count).toHaveProp('value', '12');
  });

  test('takes the place of the last code, and what a person types stays where it is', async () => {
    await typeInto('Mã', 'KV1002008', { perKey: 4 });
    act(() => answer());
    // Nothing is selected here, so the first key arrives as 'KV1002008K' and the old code has to
    // give way all the same.
    const field = await typeInto('Mã', 'KV1002009', { perKey: 4 });
    expect(asked).toEqual(['KV1002008', 'KV1002009']);
    expect(field).toHaveProp('value', 'KV1002009');
    act(() => answer());
    // A single key is less than the four that a code needs, so '7' replaces '12' and stays.
    expect(await typeInto('Đến kiện số', '7', { perKey: 100, isSelected: true })).toHaveProp('value', '7');
    expect(asked).toHaveLength(2);
  });

  test.each([
    ['is taken after the code that a person has typed there without Return', 'KV1002007', ['KV1002007']],
    ['takes the place of its own beginning', 'Kv10', []],
  ])('%s', async (_, typed, first) => {
    fireEvent.changeText(screen.getByLabelText('Mã'), typed);
    // Longer than the 300 ms after which watchKeys starts afresh, so the scan is not taken for
    // more of the same typing.
    pass(2000);
    for (const code of ['KV1002008', 'KV1002009']) {
      await typeInto('Mã', code, { perKey: 4 });
      // Where the typed code is looked up first, the scanned one needs an answer of its own.
      // Otherwise the second answer changes nothing.
      act(() => answer());
      pass(100);
      act(() => answer());
    }
    // 'Kv10' begins 'KV1002008' except for the case of a letter, so it is dropped, while
    // 'KV1002007' is a code of its own.
    expect(asked).toEqual([...first, 'KV1002008', 'KV1002009']);
  });

  test('is no name, whose letters a busy phone tells all at once', async () => {
    // As fast as a scan, but looksLikeCode wants a digit and no space within the text.
    expect(await typeInto('Người nhận', 'Lan Anh', { perKey: 4 })).toHaveProp('value', 'Lan Anh');
    expect(asked).toEqual([]);
  });
});
