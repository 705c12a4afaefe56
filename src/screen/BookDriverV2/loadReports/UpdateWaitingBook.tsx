/*
 * Lets a driver enter a load report or change an existing one. `useReport` supplies the form, the
 * lines and the typed weights, the fields write back to it, and `useSaveReport` sends the result.
 * One button serves both cases: a sheet with a target is updated and the screen is left, while a
 * sheet without one is created and the screen stays open.
 */
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { useAction } from '@/components/data/useAction';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { Section } from '../shared/Section';
import { LineFields } from './LineFields';
import { faultOf, noRoad } from './reportDraft';
import { ExpiryField, ReportFields } from './ReportFields';
import { useReport } from './useReport';
import { useSaveReport } from './useSaveReport';

export default function UpdateWaitingBook({ route: { params } }: ScreenProps<'UpdateWaitingBook'>) {
  // Another `id` mounts a fresh editor, so nothing typed for one report is carried into the next.
  return <ReportEditor key={params?.id} {...params} />;
}

function ReportEditor({ id, isEdit }: NonNullable<Routes['UpdateWaitingBook']>) {
  const report = useReport({ id, isEdit });
  const { form, isSpecial, expiry, sheet, source, change } = report;
  const { update, create } = useSaveReport(report);
  // `isEdit` settles the title before the sheet has loaded. A report begun as new also turns into
  // an update once its sheet has a target.
  const isUpdate = isEdit || !!sheet?.target;

  const [save, isSaving] = useAction(async ({ leave }) => {
    // The check is left out when editing, since the head fields are locked then and the driver
    // could not correct them.
    const fault = !isEdit && faultOf(form, isSpecial, expiry);
    if (fault) return showErrorMessage(fault);
    if (source.isLoading) return;
    // Without a sheet there are no lines to send, so this press loads them again and the driver
    // has to press once more to save.
    if (!sheet) return void source.reload();

    // If the update throws, neither the message nor the departure follows, and the entries stay on
    // the screen.
    if (sheet.target) {
      await update(sheet, sheet.target);
      showSuccessMessage('Cập nhật thành công');
      return leave(() => leaveFor('WaitingBookManagement'));
    }
    await create(sheet);
    showSuccessMessage('Tạo mới thành công');
    // Just the route is cleared: the other choices stay for a further report.
    change(noRoad);
  });

  return (
    <FormScreen
      title={isUpdate ? 'Cập nhật báo tải' : 'Tạo báo tải'}
      background={ColorPalette.background}
      busy={source.isLoading || isSaving}
      footerBackground={navy}
      footer={<ActionButton title={isUpdate ? 'Cập nhật' : 'Hoàn tất'} onPress={save} />}
    >
      <Section title="Thông tin báo tải">
        <ReportFields form={form} groups={report.groups} editable={!isEdit} change={change} />
        <LabelledCheckbox
          label="Báo tải đặc biệt"
          checked={isSpecial}
          onPress={isEdit ? undefined : report.toggleSpecial}
        />
        {isSpecial && <ExpiryField expiry={expiry} editable={!isEdit} onPick={report.pickExpiry} />}
      </Section>
      <Section title="Danh sách báo tải">
        <LineFields lines={sheet?.lines ?? []} typed={report.typed} onType={report.setTyped} />
        {source.askAgain && <NoAnswerView onRetry={source.askAgain} />}
      </Section>
    </FormScreen>
  );
}
