/*
 * Shows one diary entry as a form and takes it from one status to the next. The entry's data,
 * saving and status calls come from useDiaryEntry, while this screen keeps only which sheet is
 * open and the reason typed for a rejection. An editable entry can be saved straight away;
 * confirming, closing, rejecting and cancelling first open a sheet, and the request goes out from
 * its confirm button.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { AskAgain } from '../shared/AskAgain';
import { MoreSheet } from '../shared/recordParts';
import { DriveFields, EndFields } from './DiaryFields';
import { DIARY_STATUS_ACTIONS, ends, faultOf, isFinished, type StatusAction } from './diaryForm';
import { useDiaryEntry } from './useDiaryEntry';

/**
 * Taken by position, so the order of DIARY_STATUS_ACTIONS matters here. Later checks compare these
 * very objects, not their names.
 */
const [closing, rejecting, cancelling] = DIARY_STATUS_ACTIONS;

/** One drive in a vehicle's diary: written, confirmed, and then closed or rejected. */
export default function DetailedVehicleDiary({ route: { params } }: ScreenProps<'DetailedVehicleDiary'>) {
  // The key gives each id a form of its own, so an open sheet or a typed reason never passes to
  // another entry. An id without isEdit is dropped, and the form then starts as a new entry.
  return <Form key={params?.id} id={params?.isEdit ? params.id : undefined} />;
}

function Form({ id }: { id?: Id }) {
  const entry = useDiaryEntry(id);
  const { form, canAct, editable, retry } = entry;
  // One value for all sheets, so two can't be open at once. A string names a plain sheet; an
  // object is the status action waiting to be confirmed.
  const [sheet, setSheet] = useState<'more' | 'warning' | 'confirm' | StatusAction>();
  const [reason, setReason] = useState('');
  const action = typeof sheet === 'object' ? sheet : undefined;
  const close = () => setSheet(undefined);
  // Undefined for a user who may not act, which hides the confirm, reject, close and cancel
  // choices together.
  const status = canAct ? form.status : undefined;

  function askToConfirm() {
    const fault = faultOf(form);
    showErrorMessage(fault);
    // A fault or an unfinished form leads to the warning, so the confirm sheet opens only for a
    // complete entry.
    setSheet(!fault && isFinished(form) ? 'confirm' : 'warning');
  }

  function confirm() {
    close();
    return entry.update('R');
  }

  async function changeStatus(chosen: StatusAction) {
    // Spaces alone don't count as a reason. The check returns before close(), so the action stays
    // chosen and the text can be completed.
    if (chosen === rejecting && !reason.trim()) return showErrorMessage('Vui lòng nhập lý do từ chối');
    close();
    return entry.decide(chosen.id, chosen === rejecting ? reason : undefined);
  }

  function openLog() {
    close();
    navigate('ActivityLog', { ActivityLog: form.system_activities });
  }

  // An editable entry without a status to act on gets a lone main save button; with one, saving
  // turns quiet beside the confirm button. Once not editable, only status R leaves anything to
  // press.
  const footer = editable ? (
    <>
      <ActionButton title="Lưu" tone={status ? 'quiet' : 'main'} onPress={entry.save} />
      {!!status && <ActionButton title="Xác nhận" onPress={askToConfirm} />}
    </>
  ) : (
    status === 'R' && (
      <>
        <ActionButton title="Từ chối" tone="danger" onPress={() => setSheet(rejecting)} />
        <ActionButton title="Chốt" onPress={() => setSheet(closing)} />
      </>
    )
  );

  return (
    <FormScreen
      title={id ? 'Chi tiết nhật ký xe' : 'Tạo nhật ký xe'}
      right={!!id && <HeaderButton icon="more" onPress={() => setSheet('more')} />}
      busy={entry.isBusy}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={footer}
    >
      <AskAgain retry={retry} hasRecord={!!form.id} />
      <DriveFields entry={entry} />
      {ends.map((end) => (
        <EndFields key={end.time} entry={entry} end={end} />
      ))}
      <MoreSheet
        visible={sheet === 'more'}
        onClose={close}
        actions={{ 'Activity log': openLog, ...(status === 'O' && { '     Hủy': () => setSheet(cancelling) }) }}
      />
      <ModalNoti
        visible={sheet === 'warning'}
        title="Cập nhật đầy đủ thông tin trước khi xác nhận"
        iconName="alert"
        iconColor={ColorPalette.pendingTicket}
        backText="Cập nhật"
        onClose={close}
      />
      <ModalNoti
        visible={sheet === 'confirm'}
        modalType="confirm"
        title="Bạn có chắc muốn xác nhận nhật ký hành trình"
        iconName="clipboard-check-outline"
        confirmText="Đồng ý"
        onConfirm={confirm}
        onClose={close}
      />
      {action && (
        <ModalNoti
          visible
          modalType="confirm"
          title={`Bạn muốn ${action.name} chi tiết nhật ký này?`}
          iconName={action.icon}
          iconColor={action.backgroundButton}
          confirmText={action.name}
          confirmButtonColor={action.backgroundButton}
          confirmTextColor="white"
          isReject={action === rejecting}
          reasonLabel="Lý do từ chối"
          textInput={reason}
          onChangeText={setReason}
          onConfirm={() => changeStatus(action)}
          onBackPress={() => setReason('')}
          onClose={close}
        />
      )}
    </FormScreen>
  );
}
