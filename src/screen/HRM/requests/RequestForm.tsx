import { useState, type ReactNode } from 'react';

import type { HrRequest } from '@/api/hr/hrRequests';
import { changeStored, useMake } from '@/components/data/records/make';
import type { Follow } from '@/components/data/useAction';
import { FormScreen } from '@/components/screen/FormScreen';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { navigationGoBack } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { listChanged, pendingIn } from '../approvals/useApprovals';
import { DecisionButtons, type Verdict } from '../decisions/DecisionButtons';
import { ConfirmDecision, RejectReasonSheet } from '../decisions/sheets';
import { RequestAttachmentUpload, uploadOnce } from './attachment';
import { SendButton } from './fields';
import type { RequestKind } from './kinds';
import type { HeldRequest } from './useRequest';

export const incomplete = 'Vui lòng nhập đầy đủ thông tin!';

type Props<Request extends HrRequest> = {
  kind: RequestKind<Request>;
  request: HeldRequest<Request>;
  /** Asked at each press: what is said in place of sending. */
  check: () => string | undefined;
  /** What goes out over the form's own fields. */
  bodyOf: () => Partial<Request> | Promise<Partial<Request>>;
  busy?: boolean;
  children: ReactNode;
};

/** A request is made, changed, looked at and decided on the same form. Its mode says what stands in the footer. */
export function RequestForm<Request extends HrRequest>(props: Props<Request>) {
  const { kind, request, check, bodyOf, busy, children } = props;
  const { action, form, document, run, isSending } = request;
  /** What was stored under a lost answer, and is still as it was sent. */
  const [found, setFound] = useState<Request>();
  const stored = found ?? request.stored;
  const isEdit = action === 'edit' || !!found;
  const [asking, setAsking] = useState<Verdict>();
  const [isCovered, setCovered] = useState(false);
  const close = () => setAsking(undefined);
  const make = useMake(kind.record);

  function covered<Result>(work: Result | Promise<Result>) {
    setCovered(true);
    return Promise.resolve(work).finally(() => setCovered(false));
  }

  const offerChange = changeStored((row: Request) => {
    const isOpen = row.status === HRM_REQUEST_STATUS.pending;
    if (isOpen) setFound(row);
    return isOpen;
  }, 'Nhấn "Cập nhật" để sửa yêu cầu đó.');

  async function send({ leave }: Follow) {
    const fault = check();
    if (fault) return showErrorMessage(fault);

    const body = { ...form, ...(await covered(bodyOf())) };
    const upload = isEdit ? RequestAttachmentUpload : uploadOnce;
    if (document && kind.documents) body.file = await covered(upload(document, kind.documents));

    if (isEdit && stored) {
      await kind.update({ ...stored, ...body, status: HRM_REQUEST_STATUS.pending }, stored.id);
      request.change({ file: body.file } as Partial<Request>);
      return showSuccessMessage('Cập nhật thành công');
    }
    const made = make([body]).catch(offerChange);
    await (kind.coversCreate ? covered(made) : made);
    showSuccessMessage('Tạo mới thành công');
    leave(navigationGoBack, 1000);
  }

  /** Its employee may change it while the manager reads. */
  async function isAsShown({ id }: Request) {
    if (!request.month) return true;
    const { data } = await kind.waiting(pendingIn(request.month));
    return JSON.stringify(data?.find((row) => row.id === id)) === JSON.stringify(request.stored);
  }

  const decide = (decision: (request: Request) => Promise<unknown>) =>
    run(async ({ leave }) => {
      if (!stored) return;
      if (!(await isAsShown(stored))) {
        showErrorMessage(listChanged);
        return leave();
      }
      await decision(stored);
      showSuccessMessage('Cập nhật thành công');
      close();
      leave(navigationGoBack, 1000);
    });

  const footer =
    action === 'approve' ? (
      <DecisionButtons isRejecting={isSending && !asking} onPress={setAsking} />
    ) : (
      action !== 'show' && <SendButton isUpdate={isEdit} isSending={isSending} onPress={() => run(send)} />
    );

  return (
    <FormScreen title={kind.title} busy={busy || isCovered} footer={footer}>
      {children}
      <ConfirmDecision
        visible={asking === 'A'}
        onClose={close}
        onConfirm={() => decide((one) => covered(kind.approve(one)))}
      />
      <RejectReasonSheet
        visible={asking === 'R'}
        reasons={kind.reasons}
        closesFirst
        onClose={close}
        onReject={(rejection) => decide((one) => kind.reject(one, rejection))}
      />
    </FormScreen>
  );
}
