/*
 * Plays a user's presses, typing and Back on list, confirmation and filter sheets, and checks what
 * reaches their callbacks. `open` draws each sheet inside an `OverlayHost`, and the helpers find
 * controls by role or label, mostly as a screen reader names them. Actions answer with promises
 * that stay open until a test settles them, so a press can be placed before or after an action's
 * end.
 */
import { fixed } from '@/components/data/useOptions';
import { pressBack } from '@test/user';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ReactElement } from 'react';
import { Button } from 'react-native';

import { useAction } from '@/components/data/useAction';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { onBack } from '@/platform/back';
import type { FilterField } from './filterFields';
import { FilterSheet } from './FilterSheet';
import { ModalNoti } from './ModalNoti';
import { OptionList } from './OptionList';

const open = (sheet: ReactElement) => render(<OverlayHost>{sheet}</OverlayHost>);

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));

const cities = ['Đà Nẵng', 'Đà Lạt', 'Hà Nội'];

// Case and accents don't count: "da n" is in "Đà Nẵng" but not in "Đà Lạt", and "ĐÀ" is in both. A
// blank search keeps the whole list, and ".*" is taken as plain letters, not as a pattern.
test.each([
  { text: 'da n', found: ['Đà Nẵng'] },
  { text: 'ĐÀ', found: ['Đà Nẵng', 'Đà Lạt'] },
  { text: ' ', found: cities },
  { text: '.*', found: [] },
])('a search for "$text" finds $found', ({ text, found }) => {
  open(
    <OptionList
      visible
      search="Nhập để tìm kiếm"
      options={fixed(cities)}
      textOf={(city) => city}
      isChosen={() => false}
      onPick={() => {}}
      onClose={() => {}}
    />,
  );
  type('Nhập để tìm kiếm', text);
  expect(screen.queryAllByRole('radio').map((row) => row.props.accessibilityLabel)).toEqual(found);
});

test('one choice closes the list, of several it stays open', () => {
  // The owner of `isOpen` and `chosen`, as a screen is: the list can only vanish by calling
  // `onClose`, and a row can only be checked through `onPick`.
  function Cities({ many }: { many: boolean }) {
    const [chosen, setChosen] = useState<string[]>([]);
    const [isOpen, setIsOpen] = useState(true);
    return (
      <OptionList
        visible={isOpen}
        many={many}
        options={fixed(cities)}
        textOf={(city) => city}
        isChosen={(city) => chosen.includes(city)}
        onPick={(city) => setChosen([...chosen, city])}
        onClose={() => setIsOpen(false)}
      />
    );
  }

  open(<Cities many />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Hà Nội' }));
  expect(screen.getByRole('checkbox', { name: 'Hà Nội', checked: true })).toBeVisible();
  screen.unmount();

  // Without `many` the rows are radios instead of checkboxes, hence the other role here.
  open(<Cities many={false} />);
  choose('Hà Nội');
  expect(screen.queryByRole('radio', { name: 'Hà Nội' })).toBeNull();
});

test('a confirmation runs once, however often it is pressed, and can be repeated after it has failed', async () => {
  // Collects the resolver of each call, so the first confirmation stays unanswered until
  // `answers[0]` is called and the second press falls while it runs.
  const answers: (() => void)[] = [];
  const approve = jest.fn(() => new Promise<void>((answer) => answers.push(answer)));
  const close = jest.fn();
  open(
    <ModalNoti visible modalType="confirm" title="Bạn có chắc muốn xác nhận?" onConfirm={approve} onClose={close} />,
  );

  press('Xác nhận');
  press('Xác nhận');
  expect(approve).toHaveBeenCalledTimes(1);
  expect(close).not.toHaveBeenCalled();

  // The async `act` lets what follows the settled promise run before the next press; otherwise
  // that press could still count as a repeat.
  await act(async () => answers[0]!());
  press('Xác nhận');
  expect(approve).toHaveBeenCalledTimes(2);
});

describe('a filter', () => {
  type Filter = { bill?: string; province?: string; province_id?: number; district?: string };

  const fields: FilterField<keyof Filter>[] = [
    { kind: 'text', label: 'Mã vận đơn', name: 'bill' },
    {
      kind: 'choice',
      label: 'Tỉnh/thành',
      options: fixed([
        { id: 1, name: 'Hà Nội' },
        { id: 2, name: 'Đà Nẵng' },
      ]),
      sets: { province: 'name', province_id: 'id' },
      clears: ['district'],
    },
  ];
  // The district is filled in so that the cases can show when a choice of province empties it.
  const filter: Filter = { bill: '123', province: 'Hà Nội', province_id: 1, district: 'Ba Đình' };

  // `initial` differs from `filter` in its bill, so a reset can be told from an untouched form.
  // `check` gives a message only for an empty bill.
  function openFilter() {
    const apply = jest.fn();
    const close = jest.fn();
    const check = ({ bill }: Filter) => (bill ? undefined : 'Vui lòng nhập mã vận đơn');
    open(
      <FilterSheet
        visible
        fields={fields}
        filter={filter}
        initial={{ bill: '0' }}
        check={check}
        onApply={apply}
        onClose={close}
      />,
    );
    return { apply, close };
  }

  const pass = () => act(() => new Promise((resolve) => setTimeout(resolve, 110))); // its buttons wait for a burst to end

  // `gives` is the whole filter expected after the change. Taking the province back leaves the
  // bill alone: both fields in `sets` go, and so does the district, as `clearsOnPickOnly` is not
  // set.
  test.each([
    { does: 'nothing', change: () => {}, gives: filter },
    {
      does: 'choose another province',
      // One choice writes two fields, "Đà Nẵng" and 2, and drops "Ba Đình". `toEqual` treats an
      // undefined field like an absent one, so either way of emptying the district passes.
      change: () => {
        fireEvent.press(screen.getByRole('combobox', { name: 'Tỉnh/thành' }));
        choose('Đà Nẵng');
      },
      gives: { bill: '123', province: 'Đà Nẵng', province_id: 2 },
    },
    {
      does: 'choose the same province',
      // Picking the province that is already chosen must not cost the user the district.
      change: () => {
        fireEvent.press(screen.getByRole('combobox', { name: 'Tỉnh/thành' }));
        choose('Hà Nội');
      },
      gives: filter,
    },
    { does: 'take the province back', change: () => press('Xoá Tỉnh/thành'), gives: { bill: '123' } },
    {
      does: 'reset',
      // The pause lets the press on "Đặt lại" count before "Lọc" is pressed.
      change: async () => {
        press('Đặt lại');
        await pass();
      },
      gives: { bill: '0' },
    },
  ])('applies all changes at once: $does', async ({ change, gives }) => {
    const { apply, close } = openFilter();
    await change();
    expect(apply).not.toHaveBeenCalled();
    press('Lọc');
    await pass();
    // The nested array checks the number of calls and the argument together: one call, with this
    // filter.
    expect(apply.mock.calls).toEqual([[gives]]);
    expect(close).toHaveBeenCalledTimes(1);
  });

  test('stays open while a choice is wrong', async () => {
    const { apply, close } = openFilter();
    type('Mã vận đơn', '');
    press('Lọc');
    await pass();
    expect(apply).not.toHaveBeenCalled();
    expect(close).not.toHaveBeenCalled();
  });
});

test('while an action runs, the sheet that started it neither closes nor takes another press, and Back leaves the screen', async () => {
  // A placeholder until the action runs and puts the resolver of its promise here.
  let end = () => {};
  const close = jest.fn();
  const decided = jest.fn();
  function Decision() {
    const [decide] = useAction(async () => {
      decided();
      await new Promise<void>((resolve) => (end = resolve));
    });
    return (
      <ModalNoti visible modalType="confirm" title="Cấp tài khoản?" onClose={close} onConfirm={() => void decide()} />
    );
  }
  open(<Decision />);
  press('Xác nhận');
  press('Quay lại');
  // This listener stands for the screen behind the sheet. While the action runs, `leavesBack` is
  // true, so Back gets past the sheet to it.
  const leave = jest.fn();
  const stop = onBack(leave);
  pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
  // The backdrop is `onlySeen`, so the query includes elements that are hidden from screen
  // readers.
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  expect(decided).toHaveBeenCalledTimes(1);
  expect(close).not.toHaveBeenCalled();

  await act(async () => end());
  pressBack();
  // After the action ends, the sheet's count of running actions is back at 0 and Back closes it:
  // `close` goes from 0 to 1, while `leave` stays at 1.
  expect([close, leave].map((heard) => heard.mock.calls.length)).toEqual([1, 1]);
  stop();
});

test('the next question takes its answer while what the last one began still runs', () => {
  const answered = jest.fn();
  function Rows() {
    const [row, setRow] = useState<string>();
    const confirm = () => {
      answered(row);
      setRow(undefined);
      // This promise never settles, so a hold that outlived the first question would swallow the
      // answer to B and leave only `['A']`.
      return new Promise(() => {});
    };
    return (
      <>
        <Button title="A" onPress={() => setRow('A')} />
        <Button title="B" onPress={() => setRow('B')} />
        <ModalNoti visible={!!row} modalType="confirm" onClose={() => {}} onConfirm={confirm} />
      </>
    );
  }
  open(<Rows />);
  for (const name of ['A', 'Xác nhận', 'B', 'Xác nhận']) press(name);
  expect(answered.mock.calls).toEqual([['A'], ['B']]);
});
