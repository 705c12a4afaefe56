/*
 * Lists the courier's pending bills in a sheet where several can be ticked and unticked. The
 * parent owns the chosen items: a press calls onPick or onRemove, and the tick follows from the
 * items that come back as props. The list itself is filtered by what was chosen before the sheet
 * opened.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { deliveryPages, type DeliveryWorkItem } from '@/api/courier/deliveries';
import { useToday } from '@/components/data/useDay';
import { OptionList } from '@/components/sheets/OptionList';
import { useCourier } from '@/store/useCourier';
import { useAllPages } from '../worklist/useAllPages';
import { isListed, type MultiBillItem } from './manyBills';

type Props = {
  /** The bills that are delivered so far. */
  items: MultiBillItem[];
  onPick: (code: string, receiver?: string) => void;
  onRemove: (item: MultiBillItem) => void;
  onClose: () => void;
};

const codeOf = ({ docode, sobill }: DeliveryWorkItem) => docode || sobill || '';

/**
 * Asks isListed about one item at a time, so that find yields the matching item itself, which
 * onRemove needs, and not just a yes or no.
 */
const itemOf = (items: MultiBillItem[], bill: DeliveryWorkItem) =>
  items.find((item) => isListed([item], { bill: codeOf(bill), Bill: bill.sobill }));

/**
 * The bills that the courier still has to deliver, to choose those of one receiver. What is chosen here stays in its
 * place, with a tick.
 */
export function PendingBills({ items, onPick, onRemove, onClose }: Props) {
  // Keeps the items from the moment of mounting. Filtering by the current items instead would make
  // a bill vanish as soon as it is ticked, leaving nothing to untick.
  const [before] = useState(items);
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
        items: pending.items.filter((bill) => !itemOf(before, bill)),
        isLoading: pending.isLoading,
        error: pending.error,
        reload: pending.retry ?? pending.reload,
      }}
      textOf={(bill) => `${codeOf(bill)} - ${bill.tennguoinhan ?? ''}`}
      isChosen={(bill) => !!itemOf(items, bill)}
      onPick={(bill) => {
        const item = itemOf(items, bill);
        if (item) onRemove(item);
        else onPick(codeOf(bill), bill.tennguoinhan);
      }}
      onClose={onClose}
    />
  );
}
