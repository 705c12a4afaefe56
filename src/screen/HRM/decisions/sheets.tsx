/*
 * Holds the sheets that stand between a manager's press and the decision: a plain confirmation, a
 * rejection in free text, and a rejection with a reason picked from a list. The last is built on
 * the second: it puts a picker inside as children, receives the note through `onReject`, joins the
 * reason to it and passes the whole record on. Whether a sheet is visible belongs to the caller,
 * while the note and the picked reason live in the sheets' own state.
 */
import { useState, type ReactNode } from 'react';

import type { Id } from '@/api/client/engine';
import { fetchReasonList, type HrmReason } from '@/api/hr/hrRequests';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { PickField } from '@/components/sheets/PickField';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { ColorPalette } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import type { Verdict } from './DecisionButtons';

type SheetProps = { visible: boolean; onClose: () => void };

const looks = {
  A: { icon: 'check', color: ColorPalette.success },
  R: { icon: 'cancel', color: ColorPalette.bad },
} as const;

type ConfirmProps = SheetProps & { verdict?: Verdict; title?: string; onConfirm: () => unknown };

/**
 * `onConfirm` travels to the dialog inside `...sheet`, together with `visible` and `onClose`. The
 * verdict picks the icon and colours alone; the default title asks about confirming, so a caller
 * passing 'R' should bring its own.
 */
export const ConfirmDecision = ({ verdict = 'A', title = 'Bạn có chắc muốn xác nhận?', ...sheet }: ConfirmProps) => (
  <ModalNoti
    {...sheet}
    title={title}
    modalType="confirm"
    iconName={looks[verdict].icon}
    iconColor={looks[verdict].color}
    confirmButtonColor={looks[verdict].color}
    confirmTextColor="white"
  />
);

type NoteProps = SheetProps & { label?: string; onReject: (note: string) => unknown; children?: ReactNode };

/** A rejection in the manager's own words. They stay for the next one. */
export function RejectNoteSheet({ label = 'Ghi chú', onReject, ...sheet }: NoteProps) {
  // Nothing here empties the note after a rejection. It lasts as long as the component is mounted,
  // so a caller keeps it by switching `visible` and loses it by unmounting.
  const [note, setNote] = useState('');
  return (
    <ReasonSheet
      {...sheet}
      title="Từ chối"
      label={label}
      reason={note}
      setReason={setNote}
      color="green"
      onConfirm={async () => onReject(note)}
    />
  );
}

export const noReason = 'Vui lòng chọn lý do từ chối';

export type Rejection = { status: 'R'; reason_reject_id: Id; reason_reject_name: string; note_approve: string };

/** Which reasons there are to choose from, and what their field and its search box say. */
export type RejectionReasons = {
  /**
   * Goes to the service as `reason_type`. The sheet takes it and `canClear` out and spreads the
   * rest on the picker, so a property added to this type lands on the picker too unless it is
   * taken out likewise.
   */
  type: 'reject_leave' | 'reject_over_time';
  label: string;
  placeholder?: string;
  search?: string;
  canClear?: boolean;
};

type ReasonProps = SheetProps & {
  reasons: RejectionReasons;
  /** The sheet goes with the press on its button, whatever comes of it. */
  closesFirst?: boolean;
  onReject: (rejection: Rejection) => unknown;
};

/** A rejection for one of the service's reasons, with a note. */
export function RejectReasonSheet({
  reasons: { type, canClear, ...field },
  closesFirst,
  onReject,
  ...sheet
}: ReasonProps) {
  // Used twice: as the picker's options, and in `reject`, which looks at its error to decide
  // whether to ask for the list again.
  const offered = useOptions(fetchReasonList, [{ reason_type: type, status: 'A' }], ({ data }) => data, {
    warns: true,
  });
  // The rule looks at the reason's name, the same text the field shows. Before the first pick it
  // is undefined.
  const { form, change, errorOf, isValid } = useForm<{ reason?: HrmReason }>(
    {},
    { reason: (one) => required(one?.reason_name) },
  );
  const { reason } = form;
  // The whole state pair is handed to the picker, so the search text lasts as long as this sheet
  // component does.
  const searchState = useState('');

  // Receives the note from `RejectNoteSheet` and completes it with the reason.
  function reject(note_approve: string) {
    // This comes before the check, so with `closesFirst` a missing reason closes the sheet as well
    // and leaves just the message.
    if (closesFirst) sheet.onClose();
    // `isValid()` applies the form's rule; the second test lets TypeScript know that `reason` is
    // there to read.
    if (isValid() && reason) {
      return onReject({
        status: 'R',
        reason_reject_id: reason.id,
        reason_reject_name: reason.reason_name,
        note_approve,
      });
    }
    // A list that failed to load leaves nothing to pick, so the refused press also asks for it
    // again. The message is the same in both cases.
    if (offered.error) offered.reload();
    return showErrorMessage(noReason);
  }

  return (
    <RejectNoteSheet {...sheet} onReject={reject}>
      <PickField
        {...field}
        value={reason?.reason_name}
        {...errorOf('reason')}
        options={offered}
        searchState={searchState}
        textOf={({ reason_name }) => reason_name}
        isChosen={({ id }) => id === reason?.id}
        onPick={(picked) => change({ reason: picked })}
        onClear={canClear ? () => change({ reason: undefined }) : undefined}
      />
    </RejectNoteSheet>
  );
}
