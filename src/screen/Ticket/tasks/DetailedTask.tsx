/*
 * Shows one task with its facts, attachments, comments and history, and a bar that changes its
 * status. One of two requests supplies the record, chosen by `otherSoure`, and everything below
 * reads from it. A new comment, a change reported by `Comments` and a move all end in `reload`, so
 * the page shows what the service answers and not a copy patched here. With `otherSoure` the page
 * offers neither a draft nor a move.
 */
import { useEffect } from 'react';

import { deleteLogsTaskAPI, getDetailedTask, getDetailTasks, type TaskRecord } from '@/api/tickets/tasks';
import { useMake } from '@/components/data/records/make';
import { useLoad } from '@/components/data/useLoad';
import { Attachment } from '@/components/rows/Attachment';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { HtmlText } from '@/components/text/HtmlText';
import { baseUrls } from '@/constants/settings';
import { STATUS_TASK } from '@/constants/tickets';
import { deviceWidth } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { copyText } from '@/platform/clipboard';
import { DD_MM_YYYY_FORMAT, dayText } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { Comments } from '../comments/Comments';
import { taskComment } from '../comments/records';
import { useDraft } from '../comments/useDraft';
import { BlockTitle } from '../shared/Block';
import { DetailFrame } from '../shared/DetailFrame';
import { RecordHead } from '../shared/RecordHead';
import { movesFrom } from './moves';
import { refreshDashboard } from './overview';
import { StatusBar } from './StatusBar';
import { personText } from './TaskCard';

/** One task in full. Nothing that was typed for one is left when the route names another. */
export default function DetailedTask({ route }: ScreenProps<'DetailedTask'>) {
  // The key makes React build a new `Task` for another id, which drops the state of the old one.
  return <Task key={route.params?.id} {...route.params} />;
}

function Task({ id, otherSoure, paramsFilter, onFilter }: NonNullable<Routes['DetailedTask']>) {
  // Hooks have to run in every render, so the choice between the two requests lies in their
  // arguments: at most one gets any, and neither does without an id. This one takes an object with
  // the id, the other the bare id.
  const withLogin = useLoad(getDetailedTask, id && !otherSoure ? [{ id }] : undefined, { asksOnReturn: 'toApp' });
  const withoutLogin = useLoad(getDetailTasks, id && otherSoure ? [id] : undefined, { asksOnReturn: 'toApp' });
  // From here on the code does not need to know which request the record came from.
  const { data, isLoading, reload, retry, current } = otherSoure ? withoutLogin : withLogin;
  const task = data?.data;
  const comment = useMake(taskComment);
  // If sending fails, `reload` is not reached and the failure goes on to `useDraft`. `id!` holds
  // because `Comments`, which gets the draft, is drawn only with an id.
  const draft = useDraft('task', id, async (note) => {
    await comment([{ note, task_id: id!, type: 'N' }]);
    reload();
  });
  // An empty list leaves the footer out. The bar in it is keyed by the status, so a move that was
  // chosen under the old status does not outlive it.
  const moves = otherSoure ? [] : movesFrom(task?.status_id);
  const link = `${baseUrls.baseUrlTicketWeb}tasks/${id}`;

  // Only tells the user; the frame is still drawn, with "#" as its title and the button for the
  // link disabled.
  useEffect(() => {
    if (!id) showErrorMessage('Vui lòng truyền mã đề nghị');
  }, [id]);

  // Runs after a move has succeeded. The caller's `onFilter` is called only if the route brought
  // `paramsFilter` too, and gets that filter back unchanged.
  function onMoved() {
    reload();
    if (paramsFilter) onFilter?.(paramsFilter);
    refreshDashboard();
  }

  return (
    <DetailFrame
      id={id}
      busy={isLoading}
      retry={task ? undefined : retry}
      onCopyLink={() => copyText(link, `Copy thành công đường dẫn công việc ${link}!`)}
      footer={
        task &&
        moves.length > 0 && (
          <StatusBar
            key={task.status_id}
            task={task}
            current={async () => (await current())?.data}
            moves={moves}
            onMoved={onMoved}
          />
        )
      }
    >
      <Facts {...task} />
      <Card>
        <Attachment list_files={task?.list_file} list_imgs={task?.list_img} />
      </Card>
      {!!id && (
        <Comments
          note_list={task?.list_comment}
          log_list={task?.list_history}
          draft={otherSoure ? undefined : draft}
          deleteLogs={deleteLogsTaskAPI}
          current={async () => (await current())?.data.list_comment}
          onChanged={reload}
        />
      )}
    </DetailFrame>
  );
}

/**
 * The rows are also drawn while there is no record, so every value has to cope with missing
 * fields, as `group?.` does.
 */
const rows: InfoRow<Partial<TaskRecord>>[] = [
  { label: 'Người tạo:', value: (task) => personText(task.assigner_code, task.assigner_name) },
  { label: 'Người xử lý:', value: (task) => personText(task.assignee_code, task.assignee_name) },
  { label: 'Người kiểm duyệt:', value: (task) => personText(task.reporter_code, task.reporter_name) },
  { label: 'Nhóm xử lý:', value: (task) => task.group?.group_name, missing: '' },
  { label: 'Ngày tạo: ', value: (task) => dayText(task.created_at, DD_MM_YYYY_FORMAT) },
  { label: 'Hạn xử lý: ', value: (task) => dayText(task.due_date_at, DD_MM_YYYY_FORMAT) },
];

/**
 * Takes the record itself as its props. Spreading an undefined task gives no props at all, so the
 * card can be drawn before the record has come, with its title and description left out.
 */
const Facts = (task: Partial<TaskRecord>) => (
  <Card>
    <RecordHead priority={task.priority} number={`#${task.id ?? ''}`} status={STATUS_TASK[task.status_id ?? '']} />
    {!!task.title && <BlockTitle>{task.title}</BlockTitle>}
    <InfoRows item={task} rows={rows} />
    <HorizontalSeparator wrapperStyle={{ marginVertical: 6 }} />
    <BlockTitle>Mô tả công việc</BlockTitle>
    {!!task.description && <HtmlText html={task.description} width={deviceWidth() - 100} />}
  </Card>
);
