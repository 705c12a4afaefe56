import Sparkles from 'lucide-react-native/icons/sparkles';

import type { PictureKey } from '@/assets/ImageAssets';
import { CustomiseIcon } from '@/components/icons/CustomiseIcon';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { HomeLink } from '@/components/rows/HomeLink';
import { TileBox } from '@/components/rows/TileBox';
import { dataALLAPPQOV, type MenuItem } from '@/constants/menus';
import type { RouteName } from '@/constants/ScreenNames';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useFavourites } from '@/store/favourites';
import { localize } from '@/utils/localize';
import { DaySummary } from './DaySummary';
import { TabPage } from './TabPage';

const otherApps: { title: string; image: PictureKey; screen: RouteName }[] = [
  { title: 'App HRM', image: 'iconhrm', screen: 'LoginHRM' },
  { title: 'App Tài Xế', image: 'ImgTaiXe', screen: 'LoginDriverV2' },
  { title: 'App Scan', image: 'ImgScan', screen: 'LoginScanIndex' },
  { title: 'App CRM', image: 'ImgCRM', screen: 'LoginCRM' },
];

const groups = [...new Set(dataALLAPPQOV.map(({ type }) => type))];

const tileOf = ({ key, ...feature }: MenuItem) => <GuardedMenuTile key={key} {...feature} />;

/** The logistics courier's home. */
export default function ReceveScreen() {
  const favourites = useFavourites('QOV');

  return (
    <TabPage>
      <DaySummary />
      <TileBox
        title="Tính năng mới"
        right={<Sparkles size={24} color={ColorPalette.orange} style={{ marginRight: 8 }} />}
      >
        {otherApps.map((app) => (
          <GuardedMenuTile key={app.title} {...app} />
        ))}
      </TileBox>
      <TileBox
        title="Tính năng sử dụng nhiều"
        right={
          <HomeLink
            title={localize('tuychinh')}
            icon={<CustomiseIcon />}
            event="OptionApp"
            onPress={() => navigate('OptionApp', { listactive: favourites, screen: 'QOV' })}
          />
        }
      >
        {favourites.map(tileOf)}
      </TileBox>
      {groups.map((group) => (
        <TileBox key={group} title={group}>
          {dataALLAPPQOV.filter(({ type }) => type === group).map(tileOf)}
        </TileBox>
      ))}
    </TabPage>
  );
}
