import type { XnkType } from '../../src/api/courier/warehouseCodes';
import { people, warehouses } from '../cast';

/** Goods that the warehouses know. `at` is the code of the warehouse at which they lie. */
export type Parcel = { bill: string; packages: number; at: string; isUnconfirmed?: boolean; isLocked?: boolean };

/** `stamp` is the number of the package; a bill scanned as a whole has none. */
export type Item = { bill: string; stamp?: number; packages: number; partnerCode?: string };

export type Code = {
  id: number;
  value: string;
  type: XnkType;
  status: string;
  time: number;
  /** Ids of warehouses, partners and people. */
  from?: number;
  to?: number;
  partner?: number;
  handler?: number;
  receiver?: number;
  description: string;
  isBillAttach: boolean;
  items: Item[];
};

export const letters: Record<XnkType, string> = { '01': 'WIW', '03': 'WEW', '05': 'WEG', '06': 'WEB', '02': 'UTW' };

export const servicePartners = [
  { id: 901, value: 'DT01', name: 'Vận tải Sao Mai', branch: 'HCM' },
  { id: 902, value: 'DT02', name: 'Chành xe Miền Tây', branch: 'HCM' },
  { id: 903, value: 'DT03', name: 'Giao nhận Đông Nam', branch: 'BDG' },
];

export const codeValue = (type: XnkType, id: number) => `${letters[type]}${2_600_000 + id}`;

/**
 * KV7000001 to KV7000060 lie at Kho Tân Bình, every fifth in three packages ("KV7000005PK1"). KV7000061 to 70 lie at
 * Kho Thủ Đức; KV7000098 waits for a change of its COD, and KV7000099 for its confirmation.
 */
export const createParcels = (): Parcel[] => [
  ...Array.from({ length: 70 }, (_, n) => ({
    bill: `KV${7_000_001 + n}`,
    packages: n % 5 === 4 ? 3 : 1,
    at: n < 60 ? 'KTB' : 'KTD',
  })),
  { bill: 'KV7000098', packages: 1, at: 'KTB', isLocked: true },
  { bill: 'KV7000099', packages: 1, at: 'KTB', isUnconfirmed: true },
];

const types: XnkType[] = ['01', '03', '05', '06', '02'];
const notes = ['Hàng ca sáng', '', 'Có hàng dễ vỡ, xếp trên cùng', 'Chuyến chiều'];

/** The newest code of each kind is open, and lacks a stamp. */
export const createCodes = (): Code[] =>
  Array.from({ length: 125 }, (_, n) => {
    const [id, type] = [125 - n, types[n % 5]!];
    const isIntake = type === '01' || type === '02';
    const isForPartner = type === '06';
    const home = warehouses[0]!.id;
    const bill = (m: number) => `KV${6_000_000 + id * 10 + m}`;
    return {
      id,
      value: codeValue(type, id),
      type,
      status: n < 5 ? 'DRF' : n === 6 ? 'ITS' : n === 10 ? 'ERR' : 'CMP',
      time: Date.now() - (n + 1) * 5 * 3_600_000,
      from: isIntake ? undefined : home,
      to: isIntake ? home : type === '03' ? warehouses[1 + (n % 7)]!.id : undefined,
      partner: type === '06' ? servicePartners[n % 2]!.id : undefined,
      handler: isIntake ? undefined : people.storekeeper.id,
      receiver: (isIntake || type === '06' ? people.storekeeper : people.driver).id,
      description: notes[n % notes.length]!,
      isBillAttach: type === '06' && n % 2 === 1,
      items: [
        ...[1, 2, 3].map((m) => ({
          bill: bill(m),
          packages: 1,
          partnerCode: isForPartner && m === 1 ? `SM-${id}` : undefined,
        })),
        ...(n < 5 ? [1, 2] : [1, 2, 3]).map((stamp) => ({ bill: bill(4), stamp, packages: 3 })),
      ],
    };
  });
