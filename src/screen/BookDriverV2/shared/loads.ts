/*
 * Turns amounts, warehouses and report times into the texts that screens show, and holds the hint
 * for search fields.
 */
import type { Warehouse } from '@/api/transport/roads';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { numberWithCommasDotTMS, sumOf, type Amount } from '@/utils/numbers';

/** Kilograms or kilometres: "1.234,5". */
export const amountText = (amount?: Amount | null) => numberWithCommasDotTMS(amount || 0);

/** "KTB - Kho Tân Bình", or nothing for none. */
export const warehouseLabel = (warehouse?: Partial<Warehouse> | null) =>
  joined(warehouse?.warehouse_code, warehouse?.warehouse_name);

/** Kilograms add up to the gram. */
export const kilograms = (...amounts: (Amount | undefined)[]) =>
  Math.round(sumOf(amounts, (amount) => amount) * 1000) / 1000;

/**
 * Rounds the sum and not its parts: 0.0004 and 0.0004 give 0.001, where rounding each first would
 * give 0.
 */
export const weightText = (...amounts: (Amount | undefined)[]) => numberWithCommasDotTMS(kilograms(...amounts));

export const reportedAt = (time?: string | number) => dayText(time, 'DD/MM/YYYY HH:mm:ss');

export const searchHint = 'Nhập để tìm kiếm';
