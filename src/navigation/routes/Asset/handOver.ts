/*
 * Maps four hand-over route names to functions that return their screens, and merges the params of
 * two of them into the shared `RouteParams`. A plain entry is just the function;
 * `HandOverAssetOdd` pairs it with `data`, a field its params must have.
 */
import type { Id } from '@/api/client/engine';
import AcceptHandOverAsset from '@/screen/Asset/handOver/AcceptHandOverAsset';
import HandOverAsset from '@/screen/Asset/handOver/HandOverAsset';
import HandOverAssetOdd from '@/screen/Asset/handOver/HandOverAssetOdd';
import SelectHandOverAsset from '@/screen/Asset/handOver/SelectHandOverAsset';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    HandOverAsset: { tab?: number } | undefined;
    /** The ids of single assets, or an amount of one batch. */
    HandOverAssetOdd: { type: 'odd' | 'lot'; data: Id[]; batch_code?: string; amount?: string };
  }
}

export const handOver: Screens = {
  AcceptHandOverAsset: () => AcceptHandOverAsset,
  HandOverAsset: () => HandOverAsset,
  HandOverAssetOdd: ['data', () => HandOverAssetOdd],
  SelectHandOverAsset: () => SelectHandOverAsset,
};
