import dayjs from 'dayjs';

import { deliveryPages, type DeliveryWorkItem } from '@/api/courier/deliveries';
import { useToday } from '@/components/data/useDay';
import { OptionList } from '@/components/sheets/OptionList';
import { useCourier } from '@/store/useCourier';
import { useAllPages } from '../worklist/useAllPages';
import { isListed, type MultiBillItem } from './manyBills';

type Props = {
  /** The bills that are chosen already. */
  items: MultiBillItem[];
  onPick: (code: string) => void;
  onClose: () => void;
};

const codeOf = ({ docode, sobill }: DeliveryWorkItem) => docode || sobill || '';

/** The bills that the courier still has to deliver, to choose those of one receiver. */
export function PendingBills({ items, onPick, onClose }: Props) {
  const courier = useCourier();
  const todate = useToday(() => dayjs().endOf('day').valueOf());
  const pending = useAllPages(deliveryPages, courier && { androidKey: courier.androidKey, todate });

  return (
    <OptionList
      visible
      many
      title="Chọn vận đơn cần giao"
      search="Nhập mã hoặc tên người nhận để tìm kiếm"
      options={{
        items: pending.items.filter((bill) => !isListed(items, { bill: codeOf(bill), Bill: bill.sobill })),
        isLoading: pending.isLoading,
        error: pending.error,
        reload: pending.retry ?? pending.reload,
      }}
      textOf={(bill) => `${codeOf(bill)} - ${bill.tennguoinhan ?? ''}`}
      isChosen={() => false}
      onPick={(bill) => onPick(codeOf(bill))}
      onClose={onClose}
    />
  );
}
