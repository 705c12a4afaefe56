/*
 * Gives each key an empty object, fixed params or a list of labelled steps, where params may be a
 * function that picks a record from the assets handed to it.
 */
import type { Tour } from '../tour';

export const tour: Tour = {
  AssetManager: {},
  ControlAsset: {},
  CreateAsset: [
    { label: 'declare' },
    { label: 'control', params: ({ assets }) => ({ data: assets.assets[1], action: 'control' }) },
    { label: 'show', params: ({ assets }) => ({ data: assets.assets[0], action: 'show' }) },
  ],
  HandOverAsset: [{ label: 'odd' }, { label: 'lot', params: { tab: 1 } }],
  SelectHandOverAsset: {},
  HandOverAssetOdd: { params: { type: 'lot', data: [], batch_code: 'LO0021', amount: '5' } },
  AcceptHandOverAsset: {},
};
