import type { Amount } from '@/utils/numbers';
import { otherwise, returnCode, when } from './client/rules';
import { courier } from './client/services';

const unknown = 'Lỗi không xác định';

/** Whether a bill may be weighed again now. */
export const weightControlCheck = courier<[{ ClientKey: 'mobileapp'; Docode: string }]>(
  'weightControlCheck',
  otherwise(returnCode(), unknown),
);

/** What one package of this size counts as, in kg. */
export const weightcontrolexchangeinfo = courier<
  [{ ClientKey: 'mobileapp'; Docode: string; length: Amount; wide: Amount; high: Amount }],
  { Dimension_Weight: Amount }
>(
  'weightcontrolexchangeinfo',
  when({ Dimension_Weight: 1.5 }, ({ Dimension_Weight: weight }) => {
    return typeof weight === 'number' || (typeof weight === 'string' && weight.trim() !== '' && !isNaN(Number(weight)));
  }),
);

/** Packages of one kind, as they were measured: cm and kg. */
export type MeasuredBox = {
  id: number;
  packageLong: number;
  wide: number;
  high: number;
  packageWeight: number;
  dimension_Weight: number;
  noPacks: number;
  type: string;
};

export const createWeightControl = courier<
  [{ ClientKey: 'mobileapp'; Docode: string; data: MeasuredBox[]; AndroidKey: string }]
>('createWeightControl', otherwise(returnCode(), unknown));
