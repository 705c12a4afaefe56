import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { VehicleHandover } from '@/api/transport/vehicleHandovers';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { tellLateChange } from '@/components/data/useVisits';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { forgetDuePhotos, goOnToPhotos, keepEarlierDue } from './duePhotos';
import { handoverAnswer } from './records';

/** Takes a vehicle that was handed over, and goes on to its photos. Whoever comes back from there only goes on again. */
export function useAcceptance() {
  const [acceptedId, setAcceptedId] = useState<Id>();
  const answer = useMake(handoverAnswer);

  const [accept, isAccepting] = useAction(async ({ leave }, { id, to_user_id, vehicle_id }: VehicleHandover) => {
    if (id !== acceptedId) {
      await answer([id, { status: 'C', to_user_id, vehicle_id }]);
      setAcceptedId(id);
      showSuccessMessage('Nhận xe thành công');
    }
    goOnToPhotos(leave, { id, type: 2 });
  });

  return { accept, isAccepting, acceptedId };
}

/** The receiver rejects ("R"), the sender takes back ("H"). */
const refusals = {
  R: {
    title: 'Lý do từ chối nhận xe',
    label: 'Nhập lý do từ chối nhận xe',
    confirmText: 'Từ chối',
    done: 'Từ chối thành công',
  },
  H: {
    title: 'Lý do hủy lệnh bàn giao xe',
    label: 'Nhập lý do hủy lệnh bàn giao xe',
    confirmText: 'Hủy lệnh',
    done: 'Hủy lệnh thành công',
  },
};

/** Ends a handover with a reason: `ask` opens the `sheet`. `onDone` follows if the screen is still in front. */
export function useRefusal(status: keyof typeof refusals, id: Id | undefined, onDone: () => void) {
  const { done, ...texts } = refusals[status];
  const [isOpen, setOpen] = useState(false);
  const [reason, setReason] = useState('');
  const answer = useMake(handoverAnswer);

  const [send, isSending] = useAction(async ({ leave }) => {
    if (!reason) return showErrorMessage('Vui lòng nhập lý do từ chối');
    await answer([id!, { status, reason }]).catch(keepEarlierDue);
    forgetDuePhotos(id!, 1);
    tellLateChange(); // one in doubt needs no photos any more, either
    showSuccessMessage(done);
    setOpen(false);
    setReason('');
    leave(onDone);
  });

  return {
    ask: () => setOpen(true),
    sheet: (
      <>
        <ReasonSheet
          {...texts}
          color="red"
          visible={isOpen && id !== undefined}
          reason={reason}
          setReason={setReason}
          onClose={() => setOpen(false)}
          onConfirm={() => send()}
        />
        <LoadingOverlay isLoading={isSending} />
      </>
    ),
  };
}
