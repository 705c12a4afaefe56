/*
 * Turns a booking draft into the texts a card shows: its area line, its status with colour, and
 * labelled rows whose weights, warehouse and date go through the shared load helpers.
 */
import type { BookingDraft, BookingDraftPlace } from '@/api/transport/bookingDrafts';
import type { InfoRow } from '@/components/rows/InfoRows';
import { amountText, reportedAt, warehouseLabel } from '../shared/loads';

type Area = { [Level in 'province' | 'district' | 'ward']?: BookingDraftPlace[Level] | null };

/**
 * Runs from the smallest level to the largest with fixed commas: a level that is null or undefined
 * joins as an empty text.
 */
export const areaOf = ({ ward, district, province }: Area) =>
  [ward?.ward_name, district?.district_name, province?.province_name].join(', ');

export const statusOf = (draft: BookingDraft) => ({
  status_name: draft.booking_draft_status_name,
  status_color: draft.booking_draft_status_color,
});

export const draftRows: InfoRow<BookingDraft>[] = [
  { label: 'Tổng khối lượng nhận (Kg):', value: (draft) => amountText(draft.total_weight_pickup) },
  { label: 'Tổng khối lượng trả (Kg):', value: (draft) => amountText(draft.total_weight_ship) },
  { label: ' Kho báo:', value: (draft) => warehouseLabel(draft.warehouses), missing: '-' },
  { label: ' Ngày báo:', value: (draft) => reportedAt(draft.createdAt) },
  { label: ' Người báo:', value: (draft) => draft.created_by },
];
