/*
 * Lays out a request's card as an ordered list of blocks, each with rows that compute their text
 * from the request. A block without `status` belongs to every request, one with it to that answer
 * alone. A refused request ('R') therefore gets number and date, address, reason and new amount,
 * while an agreed one ('A') gets number and date, approved amount and address.
 */
import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import type { InfoRow } from '@/components/rows/InfoRows';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';

/**
 * The array order is the order on the card, so a block for one status has to stand where it should
 * appear among the common ones.
 */
type Block = {
  /** Only requests with this answer show it. */
  status?: 'P' | 'A' | 'R';
  color?: string;
  rows: InfoRow<PartialDeliveryRequest>[];
};

const bold = { fontWeight: '700' } as const;

/**
 * Shared by the waiting and the refused blocks; a change here shows in both.
 */
const newAmount: InfoRow<PartialDeliveryRequest> = {
  label: 'COD mới (Vnđ):',
  value: ({ cod_request }) => numberWithDot(cod_request),
  style: bold,
};

/** What the card of a request says, from top to bottom. */
export const blocks: Block[] = [
  {
    rows: [
      { label: 'Số DO:', value: ({ do_code }) => do_code },
      { label: 'Ngày gửi:', value: ({ created_at }) => dayText(created_at, 'DD/MM/YYYY HH:mm') },
    ],
  },
  {
    status: 'A',
    color: '#BDFFD9',
    rows: [
      { label: `${localize('sotiencodduyet')}:`, value: ({ cod_request }) => numberWithDot(cod_request), style: bold },
    ],
  },
  { rows: [{ label: 'Địa chỉ:', value: ({ r_full_address }) => r_full_address }] },
  {
    status: 'R',
    color: ColorPalette.Accent_5_4,
    rows: [{ label: 'Lý do từ chối', value: ({ reject_note }) => reject_note }],
  },
  {
    status: 'P',
    color: ColorPalette.Accent_5_4,
    rows: [
      { label: 'Thời gian chờ phản hồi từ người gửi:', value: ({ timer }) => `${timer ?? 0}s`, style: bold },
      { label: 'COD cũ:', value: ({ cod_base }) => numberWithDot(cod_base), style: bold },
      newAmount,
    ],
  },
  { status: 'R', color: '#FFC5C5', rows: [newAmount] },
];
