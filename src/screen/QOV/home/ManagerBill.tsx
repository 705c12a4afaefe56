/*
 * Builds the list of menu tiles for statements, assets and fees, and draws each as a
 * `GuardedMenuTile`. Rights come from two sources, the asset hooks and the courier's roles, and
 * are handed to the tile as `permissions`. A tile that is not permitted stays visible and answers
 * a press with a refusal.
 */
import type { ComponentProps } from 'react';

import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { dataRoleBangkeTraxa, dataRoleTPVH } from '@/constants/roles';
import { useAssetDeclarers } from '@/features/assetRights/useAssetDeclarers';
import { useAssetRights } from '@/features/assetRights/useAssetRights';
import { holdsRole, useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { TabPage } from './TabPage';

/** The courier's statements, assets and fees. Three of the tiles are for some people only. */
export default function ManagerBill() {
  const courier = useCourier();
  const { canDeclare, canCount } = useAssetRights(useAssetDeclarers());

  // The list is made anew on each render, so a right that arrives late reaches its tile.
  // `partnerTPVH` does not guard anything: it tells the fee screen whether the user comes as a
  // head, true for the manager and false for the dispatcher. Titles serve as keys below, so no two
  // tiles may share one.
  const tiles: ComponentProps<typeof GuardedMenuTile>[] = [
    { title: localize('bangkevandon'), image: 'bangkevandon', screen: 'ListBill' },
    { title: localize('bangkechungtu'), image: 'bangkechungtu', screen: 'ListLicencse' },
    { title: localize('khaibaotaisan'), image: 'khaibaotaisan', screen: 'CreateAsset', permissions: canDeclare },
    { title: localize('bangiaotaisan'), image: 'bangiaotaisan', screen: 'HandOverAsset' },
    { title: localize('kiemketaisan'), image: 'kiemketaisan', screen: 'ControlAsset', permissions: canCount },
    {
      title: localize('bangkephitraxa'),
      image: 'BangkeTraxa',
      screen: 'BangkePhiTraXa',
      params: { partnerTPVH: holdsRole(courier, dataRoleTPVH) },
      permissions: holdsRole(courier, dataRoleBangkeTraxa),
    },
    { title: localize('danhsachphitraxa'), image: 'BangkeTraxa', screen: 'ListBillEmp' },
    { title: localize('sucovanhanh'), image: 'sucovanhanh', screen: 'Sucovanhanh' },
    { title: 'Bổ sung ảnh không hợp lệ', image: 'ImageNotCorrect', screen: 'ImageNotCorrect' },
  ];

  return (
    <TabPage>
      <TileBox>
        {tiles.map((tile) => (
          <GuardedMenuTile key={tile.title} {...tile} />
        ))}
      </TileBox>
    </TabPage>
  );
}
