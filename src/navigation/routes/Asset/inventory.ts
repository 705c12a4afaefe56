import type { AssetInventoryRecord } from '@/api/tickets/assets';
import AssetManager from '@/screen/Asset/inventory/AssetManager';
import ControlAsset from '@/screen/Asset/inventory/ControlAsset';
import CreateAsset from '@/screen/Asset/inventory/CreateAsset';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** Without an action it declares new assets. "control" checks the given one, "show" shows it. */
    CreateAsset: { data?: AssetInventoryRecord; action?: 'control' | 'show' } | undefined;
  }
}

export const inventory: Screens = {
  AssetManager: () => AssetManager,
  ControlAsset: () => ControlAsset,
  CreateAsset: () => CreateAsset,
};
