/*
 * Draws the shared pieces of the sample screens: badges that look a status code up in a table of
 * names and colours, label rows, and a list of trips. SampleTrips hands records of SAMPLE_TRIPS to
 * the caller's render function, which can pass a trip on to TripFacts to have it laid out by
 * tripRows. The records are in memory, so the list is given as already loaded.
 */
import type { ReactElement } from 'react';

import { PagedList } from '@/components/data/PagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { PAYMENT_STATUS_MAINTANCE } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { nowDate } from '@/utils/dateTexts';
import { numberWithDot } from '@/utils/numbers';
import { SAMPLE_TRIPS, type SampleTripRecord } from './samples';

export const link = { color: ColorPalette.linkBlue, textDecorationLine: 'underline' } as const;

export const SampleBadge = ({ status }: { status: string }) => (
  <StatusBadge statuses={PAYMENT_STATUS_MAINTANCE} code={status} />
);

/**
 * Keyed by the codes that SAMPLE_TRIPS carries as status: its string 'OOCHOP' uses all four, so a
 * code added there needs an entry here too.
 */
const TRIP_SCHEDULE_STATUS = {
  O: { name: 'Chưa hoạt động', backgroundColor: ColorPalette.Neutral_2_3 },
  C: { name: 'Hoạt động', backgroundColor: ColorPalette.linkBlue },
  P: { name: 'Đã hủy', backgroundColor: ColorPalette.red },
  H: { name: 'Đã hoàn thành', backgroundColor: ColorPalette.Accent_1_2 },
};

export const ScheduleBadge = ({ status }: { status: string }) => (
  <StatusBadge statuses={TRIP_SCHEDULE_STATUS} code={status} />
);

export const Chevron = () => <MaterialCommunityIcons name="chevron-down" size={24} />;

export const timeRows = ['Thời gian bắt đầu:', 'Thời gian kết thúc:'].map((label) => ({
  label,
  // The clock is read when the value is asked for, not on import. The function takes no item, so
  // these rows can be spread into the rows of another record type.
  value: () => nowDate('DD/MM/YYYY HH:mm'),
}));

const tripRows: InfoRow<SampleTripRecord>[] = [
  ...timeRows,
  { label: 'Tổng tải trọng (Kg):', value: ({ total }) => numberWithDot(total) },
  { label: 'Tổng Km:', value: ({ totalKm }) => numberWithDot(totalKm) },
];

export const TripFacts = ({ trip }: { trip: SampleTripRecord }) => <InfoRows item={trip} rows={tripRows} />;

type TripsProps = { head?: ReactElement; children: (trip: SampleTripRecord) => ReactElement };

export const SampleTrips = ({ head, children }: TripsProps) => (
  <PagedList
    list={{ items: SAMPLE_TRIPS, isLoading: false }}
    empty="Không tìm thấy lịch sử hoạt động"
    ListHeaderComponent={head}
    renderItem={children}
  />
);
