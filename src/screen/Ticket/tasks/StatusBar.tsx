/*
 * Offers a button for each possible move of a task and asks in a sheet before it is made. A press
 * only stores the `target`; the sheet stands as long as a move with that target is found.
 * Confirming sends the change, and only success closes the sheet and tells the parent.
 */
import { useState } from 'react';

import { handleStatusTask, type TaskRecord } from '@/api/tickets/tasks';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { STATUS_TASK } from '@/constants/tickets';
import { showSuccessMessage } from '@/utils/messages';
import { DecisionSheet } from '../shared/DecisionSheet';
import { ActionBar, SquareButton } from '../shared/DetailFrame';
import { named, nameFailure } from '../shared/named';
import type { Move } from './moves';

type Props = {
  task: TaskRecord;
  /** The task as the service has it now. */
  current: () => Promise<TaskRecord | undefined>;
  /**
   * Each `target` needs a row in `STATUS_TASK`, since its background is read without a check.
   */
  moves: Move[];
  onMoved: () => void;
};

/** Moves a task to another status, after a question. */
export function StatusBar({ task, current, moves, onMoved }: Props) {
  const [target, setTarget] = useState<number>();
  const chosen = moves.find((move) => move.target === target); // none once the task has been moved

  const { change } = useChange<TaskRecord>({
    read: current,
    rows: [{ label: 'Trạng thái', value: ({ status_id }) => STATUS_TASK[status_id ?? '']?.name }],
  });
  // The sheet's typed reason is not used; only the target is passed to `confirm`.
  const [confirm, isRunning] = useAction(async (_, status_id: number) => {
    // `nameFailure` throws again, so after a failure the lines below do not run: `target` stays
    // set and the sheet stays open for another try.
    await change(handleStatusTask, ({ id }) => [{ status_id }, id], task, { status_id }).catch(nameFailure(task.id));
    setTarget(undefined);
    onMoved();
    // If another page has come to the front meanwhile, `named` puts the number first: for task 12
    // the message begins with "#12: ".
    showSuccessMessage(named(task.id, 'Cập nhật thành công'));
  });

  return (
    <ActionBar label="Trạng thái">
      {moves.map((move) => (
        <SquareButton
          key={move.target}
          label={move.name}
          background={STATUS_TASK[move.target]!.backgroundColor}
          onPress={() => setTarget(move.target)}
        >
          <MaterialCommunityIcons name={move.icon} size={24} color={move.colour} />
        </SquareButton>
      ))}
      {chosen && (
        <DecisionSheet
          {...chosen}
          question={`Bạn ${chosen.note} công việc này?`}
          isRunning={isRunning}
          onConfirm={() => confirm(chosen.target)}
          onClose={() => setTarget(undefined)}
        />
      )}
    </ActionBar>
  );
}
