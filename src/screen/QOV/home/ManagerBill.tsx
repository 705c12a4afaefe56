import { useState, type ComponentProps } from 'react';

import { fetchEmpInventory } from '@/api/tickets/assets';
import { useLoad } from '@/components/data/useLoad';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { dataRoleBangkeTraxa, dataRoleTPVH } from '@/constants/roles';
import { useAssetDeclarers } from '@/features/assetRights/useAssetDeclarers';
import { holdsRole, useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { TabPage } from './TabPage';

/** The courier's statements, assets and fees. Three of the tiles are for some people only. */
export default function ManagerBill() {
  const courier = useCourier();
  const declarers = useAssetDeclarers();
  const { data: inventory } = useLoad(fetchEmpInventory, [], { silent: true });
  const canDeclare = useOnceTrue(!!inventory && !!courier && declarers.includes(courier.partnerId));
  const canCount = useOnceTrue(!!courier && !!inventory?.data?.some(({ user_id }) => user_id === courier.partnerId));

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

/** A right that was given stays as long as the screen does. */
function useOnceTrue(isTrue: boolean) {
  const [wasTrue, setWasTrue] = useState(false);
  if (isTrue && !wasTrue) setWasTrue(true);
  return isTrue || wasTrue;
}
