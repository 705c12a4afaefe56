import dayjs from 'dayjs';

import type { VehicleFilter } from '@/api/transport/vehicles';

export const dataTypeDateList = [
  { type: 'exp_registration_at', name: 'Hạn đăng kiểm' },
  { type: 'exp_maintenance_at', name: 'Hạn bảo dưỡng' },
  { type: 'exp_insurance_at', name: 'Hạn bảo hiểm' },
];

/** What the list is asked. Days are "YYYY-MM-DD". */
export type VehicleChoices = Omit<VehicleFilter, 'startDate' | 'endDate' | 'isAll'> & {
  limit: number;
  startDate?: string;
  endDate?: string;
};

const isDay = (key: string) => key === 'startDate' || key === 'endDate';

/** Days travel as milliseconds, what was emptied as an empty text. */
export const queryOf = (choices: VehicleChoices): VehicleFilter =>
  Object.fromEntries(
    Object.entries(choices).map(([key, value]) => [key, isDay(key) && value ? dayjs(value).valueOf() : (value ?? '')]),
  );

/** A range and its kind only make sense together. */
export function faultOf({ startDate, type_date }: VehicleChoices) {
  if (startDate && !type_date) return 'Vui lòng chọn loại thời gian!';
  if (type_date && !startDate) return 'Vui lòng chọn từ ngày đến ngày!';
}
