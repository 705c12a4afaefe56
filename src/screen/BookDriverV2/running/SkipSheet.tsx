import { useState } from 'react';

import type { TripStop } from '@/api/transport/trips';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { showErrorMessage } from '@/utils/messages';
import { skipping } from './steps';
import type { Run } from './useTrip';

/** Why a driver passes a stop by. The reason lasts as long as the sheet, and blanks are one. */
export function SkipSheet({ run, stop, onClose }: { run: Run; stop: TripStop; onClose: () => void }) {
  const [reason, setReason] = useState('');

  async function skip() {
    if (!reason) return showErrorMessage('Vui lòng nhập lý do bỏ trạm!');
    await run.takeStep(stop, { ...skipping(run.trip, reason), onDone: onClose });
  }

  return (
    <ReasonSheet
      visible
      color="coral"
      title="Lý do bỏ qua trạm dừng"
      label="Nhập lý do bỏ qua trạm dừng"
      cancelText="Hủy"
      confirmText="Gửi"
      reason={reason}
      setReason={setReason}
      onClose={onClose}
      onConfirm={skip}
    />
  );
}
