import { useState } from 'react';

import { getDelayListQOX, type DelayReasonRecord } from '@/api/courier/expressIncidents';
import { useOptions } from '@/components/data/useOptions';
import { OptionList } from '@/components/sheets/OptionList';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { BulkButton, BulkQuestion } from './sheets';

/** The reasons of a quick report. They are those of a pickup, also on the list of bills to deliver. */
export const useQuickReasons = () =>
  useOptions(getDelayListQOX, useCourier() && [{ Type: '02' }], ({ data }) => data, { warns: true });

type Props = {
  reasons: ReturnType<typeof useQuickReasons>;
  count: number;
  onReport: (reason: DelayReasonRecord) => unknown;
};

/** Reports one reason for all chosen bills, without a date, an amount or a photo. */
export function QuickReport({ reasons, count, onReport }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [reason, setReason] = useState<DelayReasonRecord>();

  return (
    <>
      <BulkButton title={`${localize('baocaosuco')} (${count})`} color="#D97000" onPress={() => setOpen(true)} />
      <OptionList
        visible={isOpen}
        title={localize('chonloaisuco')}
        options={reasons}
        textOf={({ name }) => name}
        isChosen={() => false}
        staysOpen
        onPick={setReason}
        onClose={() => setOpen(false)}
      />
      {reason && (
        <BulkQuestion
          question={`Bạn có muốn báo cáo sự cố với lý do ${reason.name}`}
          onAgree={() => {
            setOpen(false);
            return onReport(reason);
          }}
          onClose={() => setReason(undefined)}
        />
      )}
    </>
  );
}
