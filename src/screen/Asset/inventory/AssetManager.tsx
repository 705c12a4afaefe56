/*
 * Menu of the asset section, with tiles for checking, handing over and declaring. The rights
 * decide what the first and last tile receive as permissions.
 */
import { View } from 'react-native';

import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { Screen } from '@/components/screen/Screen';
import { ASSET_DECLARE_PARTNER_IDS } from '@/constants/settings';
import { useAssetRights } from '@/features/assetRights/useAssetRights';
import { localize } from '@/utils/localize';

export default function AssetManager() {
  // The handover tile is given no permission, because its screen also serves people who just
  // receive assets. That screen checks the right itself when the handover button is pressed.
  const { canCount, canDeclare } = useAssetRights(ASSET_DECLARE_PARTNER_IDS);

  return (
    <Screen title={localize('quanlytaisan')}>
      <View style={{ paddingTop: 12 }}>
        <TileBox>
          <GuardedMenuTile
            title={localize('kiemketaisan')}
            screen="ControlAsset"
            image="kiemketaisan"
            permissions={canCount}
          />
          <GuardedMenuTile title={localize('bangiaotaisan')} screen="HandOverAsset" image="bangiaotaisan" />
          <GuardedMenuTile
            title={localize('khaibaotaisan')}
            screen="CreateAsset"
            image="khaibaotaisan"
            permissions={canDeclare}
          />
        </TileBox>
      </View>
    </Screen>
  );
}
