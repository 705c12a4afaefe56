/*
 * Decides which reports can be edited and defines the labelled rows that show a report or one of
 * its lines. The list and the detail view are put together from the same two blocks, so a change
 * to a block shows in both.
 */
import type { TransportBooking, TransportBookingDetail } from '@/api/transport/loadReports';
import type { InfoRow } from '@/components/rows/InfoRows';
import { amountText, reportedAt } from '../shared/loads';

/**
 * Both conditions count: a special report, type 2, stays closed even with `is_edit` 1. While no
 * report is there, the result is false.
 */
export const isEditable = (report?: TransportBooking) => report?.is_edit === 1 && report.type === 1;

/**
 * A type other than 2, even a missing one, reads as 'Thường'.
 */
const kind: InfoRow<TransportBooking>[] = [
  { label: ' Loại báo tải:', labelIcon: 'tag-outline', value: (report) => (report.type === 2 ? 'Đặc biệt' : 'Thường') },
  { label: ' Loại xe:', labelIcon: 'truck-outline', value: (report) => report.vehicle_group?.group_name },
  { label: ' Tuyến:', labelIcon: 'road-variant', value: (report) => report.routing_road?.routing_road_name },
];

/**
 * The remaining amount is shown as delivered with the report, not worked out from the two rows
 * above it.
 */
const figures: InfoRow<TransportBooking>[] = [
  { label: ' Tổng báo tải (Kg):', labelIcon: 'weight-kilogram', value: (report) => amountText(report.total_amt) },
  { label: ' Đã chia tải (Kg):', labelIcon: 'call-split', value: (report) => amountText(report.total_upload_amt) },
  { label: ' Còn lại:', labelIcon: 'package-variant-closed', value: (report) => amountText(report.total_remain_amt) },
  { label: ' Ngày báo:', labelIcon: 'calendar-outline', value: (report) => reportedAt(report.createdAt) },
  { label: ' Người báo:', labelIcon: 'account-outline', value: (report) => report.created_by },
];

export const listRows = [...kind, ...figures];

export const detailRows: InfoRow<TransportBooking>[] = [
  ...kind,
  {
    label: ' Tổng khối lượng hệ thống (Kg):',
    labelIcon: 'scale',
    // The one row that the detail view has beyond the list, set between the two blocks.
    value: (report) => amountText(report.total_system_amt),
  },
  ...figures,
];

/**
 * Leaving `id` out of the type lets these rows also take lines that have none.
 */
export const lineRows: InfoRow<Omit<TransportBookingDetail, 'id'>>[] = [
  { label: ' Ngày nhận:', labelIcon: 'calendar-outline', value: (line) => reportedAt(line.updatedAt) },
  { label: ' Tổng báo tải (Kg):', labelIcon: 'weight-kilogram', value: (line) => amountText(line.amount) },
  { label: ' Đã chia tải (Kg):', labelIcon: 'call-split', value: (line) => amountText(line.upload_amt) },
  { label: ' Còn lại:', labelIcon: 'package-variant-closed', value: (line) => amountText(line.remain_amt) },
];
