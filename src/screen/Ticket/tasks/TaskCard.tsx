/*
 * Draws one task as a pressable card: priority, number and status at the head, then the title, the
 * people and the group, and the due date. It keeps no state, and what a press does is up to the
 * caller.
 */
import type { TaskListItem } from '@/api/tickets/tasks';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { STATUS_TASK } from '@/constants/tickets';
import { dayText } from '@/utils/dateTexts';
import { Fact, IconDueDate, IconGroup, IconPerson } from '../shared/Fact';
import { RecordHead } from '../shared/RecordHead';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

/** "NV0123-Nguyễn Văn An". What is missing leaves its side empty. */
export const personText = (code?: string, name?: string) => [code, name].join('-');

type Props = {
  task: TaskListItem;
  /** As in the agenda: without the people. */ isShort?: boolean;
  onPress: () => void;
};

/**
 * A task without a status looks up the key '' in STATUS_TASK. An empty text from dayText becomes
 * '-' on the full card but stays empty on the short one.
 */
export const TaskCard = ({ task, isShort, onPress }: Props) => (
  <Card onPress={onPress}>
    <RecordHead priority={task.priority} number={`#CV${task.id}`} status={STATUS_TASK[task.status_id ?? '']} />
    <Text style={TicketDetailStyles.title}>{task.title}</Text>
    {!isShort && (
      <>
        <Fact Icon={IconPerson} label="Người tạo" value={personText(task.assigner_code, task.assigner_name)} />
        <Fact Icon={IconPerson} label="Người xử lý" value={personText(task.assignee_code, task.assignee_name)} />
        <Fact Icon={IconGroup} label="Nhóm xử lý" value={task.group_name} />
      </>
    )}
    <Fact Icon={IconDueDate} label="Hạn xử lý" value={dayText(task.due_date_at) || (isShort ? '' : '-')} />
  </Card>
);
