/*
 * Settles the requests of a `useOptions` list by hand and checks what its picker then shows: a
 * failure, a refusal, an empty answer, or a list that is not asked for. Each call of `load` leaves
 * its settler in `answers`, which both tests share and nothing empties.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { OverlayHost } from '@/components/overlay/OverlayHost';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { useOptions } from './useOptions';

const answers: ((reply: { data: string[] } | Error) => void)[] = [];
const load = Object.assign(
  () =>
    new Promise<{ data: string[] }>((resolve, reject) =>
      answers.push((reply) => (reply instanceof Error ? reject(reply) : resolve(reply))),
    ),
  { address: 'GET groups' },
);

function Groups({ isAsked = true }) {
  const groups = useOptions(load, isAsked ? [] : undefined, ({ data }) => data);
  return (
    <>
      {groups.error && <Text>did not come</Text>}
      <PickField label="Nhóm xe" options={groups} textOf={(group) => group} isChosen={() => false} onPick={() => {}} />
    </>
  );
}

const open = () => fireEvent.press(screen.getByRole('combobox', { name: 'Nhóm xe' }));
/**
 * `count` is the number of requests so far, so a press that asks twice fails here too; with 2,
 * `answers[1]` is settled.
 */
const answer = async (count: number, reply: { data: string[] } | Error) => {
  await waitFor(() => expect(answers).toHaveLength(count));
  await act(async () => answers[count - 1]!(reply));
};

test('a picker says how it stands with its list, and asks again for one that did not come', async () => {
  render(
    <OverlayHost>
      <Groups />
    </OverlayHost>,
  );
  await answer(1, new NoAnswer({}));
  await screen.findByText('did not come');

  open(); // asks again
  // The items are empty here as well, but a running request or an error must not pass for an
  // answer.
  expect(screen.queryByText('Không có dữ liệu')).toBeNull();
  await answer(2, new Refusal('Hết phiên'));
  expect(await screen.findByText('Hết phiên')).toBeVisible();
  expect(screen.queryByText('Không có dữ liệu')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  // Only an answer without rows or error means that there is nothing to choose.
  await answer(3, { data: [] });
  expect(await screen.findByText('Không có dữ liệu')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Thử lại' })).toBeNull();
});

test('a picker whose list depends on another choice asks for that one first', async () => {
  render(
    <OverlayHost>
      <Groups isAsked={false} />
    </OverlayHost>,
  );
  open();
  expect(await screen.findByText('Vui lòng chọn mục phía trên trước')).toBeVisible();
  // Going by `isEmpty` alone, this list would count as empty, so `isAsked` has to decide.
  expect(screen.queryByText('Không có dữ liệu')).toBeNull();
});
