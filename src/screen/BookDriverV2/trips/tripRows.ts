/*
 * Describes the label and value rows on a trip's card, as data for InfoRows. Two shared pieces,
 * the way and the days with the wage, are spread into both lists, so an edit there shows on both
 * kinds of card.
 */
import type { TripRow } from '@/api/transport/trips';
import type { InfoRow } from '@/components/rows/InfoRows';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { numberWithCommasDotTMS } from '@/utils/numbers';
import { userText } from '../shared/people';

type Rows = InfoRow<TripRow>[];

const way: Rows = [
  { label: ' Tuyến:', value: (trip) => trip.routing_road_name },
  { label: ' Xe:', value: (trip) => trip.vehicle_number },
];

const daysAndWage: Rows = [
  { label: ' Ngày bắt đầu:', value: (trip) => dayText(trip.start_at, dateFormatDMY) || '-' },
  { label: ' Ngày kết thúc:', value: (trip) => dayText(trip.end_at, dateFormatDMY) || '-' },
  {
    label: ' Lương chuyến:',
    // A missing or null price is formatted as 0, unlike a missing day, which becomes '-'.
    value: (trip) => numberWithCommasDotTMS(trip.routing_price || 0),
    style: { paddingHorizontal: 4, borderRadius: 5, fontWeight: '600', color: '#155239', backgroundColor: '#E3FCEC' },
  },
];

/**
 * The order here is the order on the card.
 */
export const regularRows: Rows = [
  ...way,
  { label: ' Romooc:', value: (trip) => trip.romooc_number || '-' },
  ...daysAndWage,
  { label: ' Tài xế chính:', value: (trip) => userText(trip.main_user) },
  { label: ' Tài xế phụ:', value: (trip) => userText(trip.sub_user) },
];

/**
 * Inner trips name the main driver alone and have no trailer row.
 */
export const innerRows: Rows = [
  ...way,
  ...daysAndWage,
  { label: 'Tài xế:', value: (trip) => userText(trip.main_user) },
];
