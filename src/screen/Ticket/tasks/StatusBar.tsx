import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { handleStatusTask } from '@/api/tickets/tasks';
import { reloadIfLost } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { STATUS_TASK } from '@/constants/tickets';
import { showSuccessMessage } from '@/utils/messages';
import { DecisionSheet } from '../shared/DecisionSheet';
import { ActionBar, SquareButton } from '../shared/DetailFrame';
import { named } from '../shared/named';
import type { Move } from './moves';

type Props = { id: Id; moves: Move[]; onMoved: () => void };

/** Moves a task to another status, after a question. */
export function StatusBar({ id, moves, onMoved }: Props) {
  const [target, setTarget] = useState<number>();
  const chosen = moves.find((move) => move.target === target); // none once the task has been moved

  const [confirm, isRunning] = useAction(async (_, status_id: number) => {
    await handleStatusTask({ status_id }, id).catch(reloadIfLost(onMoved));
    setTarget(undefined);
    onMoved();
    showSuccessMessage(named(id, 'Cập nhật thành công'));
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
