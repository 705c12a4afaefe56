import { ColorPalette } from '@/constants/tokens';

export type AssetStatus = { text: string; color: string };

const good = (text: string): AssetStatus => ({ text, color: ColorPalette.primary });
const bad = (text: string): AssetStatus => ({ text, color: ColorPalette.secondary2 });

// The last row of each table also stands for every code that the table lacks.
// The service names no code for a broken asset: "H" is ours, and reads back as broken like any other.
export const ASSET_USAGE_STATUS = { Y: good('Đang sử dụng'), N: bad('Không sử dụng'), H: bad('Hỏng') };
export const ASSET_CHECK_STATUS = { C: good('Đã kiểm kê'), U: bad('Chưa kiểm kê') };
export const ASSET_HANDOVER_STATUS = {
  A: good('Đã nhận bàn giao'),
  W: bad('Chờ trưởng bộ phận duyệt'),
  R: bad('Từ chối duyệt'),
  P: bad('Chờ duyệt bàn giao'),
};

export const statusIn = (table: Record<string, AssetStatus>, code?: string | null) =>
  table[code ?? ''] ?? Object.values(table).at(-1)!;
