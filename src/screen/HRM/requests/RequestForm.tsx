/*
 * Takes a request from its filled-in fields to the service, and an approver's decision along the
 * same way. The mode chooses the footer: decision buttons for approving, nothing for showing, and
 * a send button otherwise. Sending checks the fields, builds the body, uploads a document if there
 * is one and then updates or creates. Updates and decisions go through one `useChange`, which
 * reads the request again first. `newer` ties these together: once set, it replaces the request
 * the form was opened with and makes the next press an update.
 */
import { useState, type ReactNode } from 'react';

import type { DecisionWithStandIn, HrRequest } from '@/api/hr/hrRequests';
import { changeStored, useMake } from '@/components/data/records/make';
import type { Follow } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { FormScreen } from '@/components/screen/FormScreen';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { navigationGoBack } from '@/navigation/ref';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { pendingIn } from '../approvals/useApprovals';
import { DecisionButtons, type Verdict } from '../decisions/DecisionButtons';
import { ConfirmDecision, RejectReasonSheet } from '../decisions/sheets';
import { RequestAttachmentUpload, uploadOnce } from './attachment';
import { SendButton } from './fields';
import { approverRow, type RequestKind } from './kinds';
import type { HeldRequest } from './useRequest';

export const incomplete = 'Vui lòng nhập đầy đủ thông tin!';

type Props<Request extends HrRequest> = {
  kind: RequestKind<Request>;
  request: HeldRequest<Request>;
  /** Asked at each press: what is said in place of sending. */
  check: () => string | undefined;
  /** What goes out over the form's own fields. */
  bodyOf: () => Partial<Request> | Promise<Partial<Request>>;
  /**
   * For waits of the calling form, such as a lookup; it is joined with the cover that this
   * component puts up itself.
   */
  busy?: boolean;
  children: ReactNode;
};

/** A request is made, changed, looked at and decided on the same form. Its mode says what stands in the footer. */
export function RequestForm<Request extends HrRequest>(props: Props<Request>) {
  const { kind, request, check, bodyOf, busy, children } = props;
  const { action, newer, setNewer, form, run, isSending } = request;
  const { document } = request.beside;
  const stored = newer ?? request.stored;
  // A form opened for a new request becomes an edit as soon as `newer` is set, which also changes
  // the label of the send button.
  const isEdit = action === 'edit' || !!newer;
  // The verdict being asked about: 'A' shows the confirmation, 'R' the sheet with reasons, and
  // undefined neither.
  const [asking, setAsking] = useState<Verdict>();
  const [isCovered, setCovered] = useState(false);
  const close = () => setAsking(undefined);
  const make = useMake(kind.record);

  // Keeps the screen busy until the work has settled. `finally` lifts the cover after a failure
  // too, and the failure still reaches the caller. A plain value is accepted, since `bodyOf` need
  // not be asynchronous.
  function covered<Result>(work: Result | Promise<Result>) {
    setCovered(true);
    return Promise.resolve(work).finally(() => setCovered(false));
  }

  // Both must move together: `newer` is what the next change rests on, and `renew` puts the same
  // row into the fields.
  function take(now: Request) {
    setNewer(now);
    request.renew(now);
  }

  const isDeciding = action === 'approve';
  const { change } = useChange<Request>({
    // Where the row is looked up depends on how the form was opened. With a month it is sought
    // among the requests waiting in that month, otherwise among the rows of this kind's own list.
    // An approver without a month has no list to search, so the shown row is taken as it is. A row
    // that is not found gives undefined.
    async read(shown) {
      const { month } = request;
      if (isDeciding && !month) return shown;
      const rows = month ? (await kind.waiting(pendingIn(month))).data : await kind.record.listed?.rows(shown);
      const now = rows?.find(({ id }) => isSameId(id, shown.id));
      return now && (kind.asShown?.(now) ?? now);
    },
    // A decision or an edit depends on these two values: what has become of the request and whose
    // turn it is.
    restsOn: ({ status, current_aprove_code }) => [status, current_aprove_code],
    rows: [...kind.facts, approverRow],
    // An open question was about the earlier row, so it is closed before the new one takes its
    // place.
    show(now) {
      close();
      take(now);
    },
  });

  // Only a request that is still pending can be taken over for editing. The fields are not renewed
  // here, so what the user typed stays and goes out as a change with the next press.
  const offerChange = changeStored((row: Request) => {
    const isOpen = row.status === HRM_REQUEST_STATUS.pending;
    if (isOpen) setNewer(row);
    return isOpen;
  }, 'Nhấn "Cập nhật" để sửa yêu cầu đó.');

  // Nothing is built or uploaded until `check` has no objection. The document goes up before the
  // request itself, because the body carries only its path.
  async function send({ leave }: Follow) {
    const fault = check();
    if (fault) return showErrorMessage(fault);

    const body = { ...form, ...(await covered(bodyOf())) };
    // `uploadOnce` returns the same path when a creation is tried again with the same document, so
    // the body stays the same. An edit uploads at each press.
    const upload = isEdit ? RequestAttachmentUpload : uploadOnce;
    if (document && kind.documents) body.file = await covered(upload(document, kind.documents));

    // The update is based on the row as just read, with the form's values as the change and the
    // status set back to pending. Afterwards `take` makes the sent values the stored ones, so a
    // further press starts from them.
    if (isEdit && stored) {
      const changed = { ...body, status: HRM_REQUEST_STATUS.pending };
      await change(kind.update, (now) => [kind.asSent(now), now.id], stored, changed);
      take({ ...stored, ...changed });
      return showSuccessMessage('Cập nhật thành công');
    }
    const made = make([body]).catch(offerChange);
    await (kind.coversCreate ? covered(made) : made);
    showSuccessMessage('Tạo mới thành công');
    leave(navigationGoBack, 1000);
  }

  // The `bodyOf` here is the parameter and not the prop of that name. It receives the row as read
  // at the moment of sending, so the decision is written for the present state of the request.
  const decide = (bodyOf: (request: Request) => DecisionWithStandIn) =>
    run(async ({ leave }) => {
      if (!stored) return;
      const sent = change(kind.decide, (now) => [bodyOf(now)], stored);
      await (asking === 'A' ? covered(sent) : sent);
      showSuccessMessage('Cập nhật thành công');
      close();
      leave(navigationGoBack, 1000);
    });

  // `isRejecting` is deduced: the reason sheet closes before its rejection is sent, so sending
  // with no question open means a rejection is under way. An approval keeps its confirmation open
  // and covers the screen instead.
  const footer =
    action === 'approve' ? (
      <DecisionButtons isRejecting={isSending && !asking} onPress={setAsking} />
    ) : (
      action !== 'show' && <SendButton isUpdate={isEdit} isSending={isSending} onPress={() => run(send)} />
    );

  return (
    <FormScreen title={kind.title} busy={busy || isCovered} footer={footer}>
      {children}
      <ConfirmDecision visible={asking === 'A'} onClose={close} onConfirm={() => decide(kind.approvalOf)} />
      <RejectReasonSheet
        visible={asking === 'R'}
        reasons={kind.reasons}
        closesFirst
        onClose={close}
        onReject={(rejection) => decide((one) => kind.rejectionOf(one, rejection))}
      />
    </FormScreen>
  );
}
