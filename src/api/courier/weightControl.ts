import type { Amount } from '@/utils/numbers';
import { pagesOf } from '../client/pages';
import { otherwise, returnCode, when } from '../client/rules';
import { courier } from '../client/services';

const unknown = 'Lỗi không xác định';

/** Whether a bill may be weighed again now. */
export const weightControlCheck = courier<[{ Docode: string }]>('weightControlCheck', otherwise(returnCode(), unknown));

/** What one package of this size counts as, in kg. */
export const weightcontrolexchangeinfo = courier<
  [{ Docode: string; length: Amount; wide: Amount; high: Amount }],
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

export const createWeightControl = courier<[{ Docode: string; data: MeasuredBox[]; AndroidKey: string }]>(
  'createWeightControl',
  otherwise(returnCode(), unknown),
);

/** Packages of one kind, as the service keeps them. */
export type WeightControlPacket = {
  packetName?: string;
  longg?: Amount;
  wide?: Amount;
  high?: Amount;
  packageCount?: Amount;
  packageWeight?: Amount;
  dimensionWeight?: Amount;
  /** With whole addresses. */
  listImg?: { imgLink: string }[];
};

/** How far the measured packages of a bill differ from what it declares, and what is being done about it. */
export type WeightControlRecord = {
  bill?: string;
  docode?: string;
  dateTrx?: number;
  /** "02", "03" and "04": the bill differs. */
  controlType?: string;
  /** "02": done. */
  controlStatus?: string;
  weight?: Amount;
  dimensionWeight?: Amount;
  longg?: Amount;
  wide?: Amount;
  high?: Amount;
  devianKg?: Amount;
  dimensionKg?: Amount;
  devianPacket?: Amount;
  /** The greatest weight of the record, in kg. */
  tlMax?: Amount;
  listpacket?: WeightControlPacket[];
};

/**
 * The courier's records, the newest first. The service has not settled this operation yet: its name, what it is sent
 * and how it counts pages stand here alone.
 */
export const getWeightControls = courier<
  [{ AndroidKey: string; page: number; limit: number }],
  { data?: WeightControlRecord[]; totalpage?: number }
>('getWeightControls', returnCode());

export const weightControlPages = pagesOf(
  getWeightControls,
  (page) => ({ page, limit: 20 }),
  ({ data, totalpage }) => ({ items: data, lastPage: totalpage }),
);
