/*
 * Lays out one tab of the courier's home: the day's figures, then a box of tiles that lead to the
 * login screens of other apps, then the feature tiles of the QOV brand. It holds no state of its
 * own, and TabPage puts the header and the device check around it.
 */
import Sparkles from 'lucide-react-native/icons/sparkles';

import type { PictureKey } from '@/assets/ImageAssets';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { TileBox } from '@/components/rows/TileBox';
import type { RouteName } from '@/constants/ScreenNames';
import { ColorPalette } from '@/constants/tokens';
import { FeatureTiles } from '@/features/courierHome/FeatureTiles';
import { DaySummary } from './DaySummary';
import { TabPage } from './TabPage';

/**
 * Each entry is spread whole into a tile, so its fields must stay props of GuardedMenuTile. The
 * title is also the React key and has to differ between entries.
 */
const otherApps: { title: string; image: PictureKey; screen: RouteName }[] = [
  { title: 'App HRM', image: 'iconhrm', screen: 'LoginHRM' },
  { title: 'App Tài Xế', image: 'ImgTaiXe', screen: 'LoginDriverV2' },
  { title: 'App Scan', image: 'ImgScan', screen: 'LoginScanIndex' },
  { title: 'App CRM', image: 'ImgCRM', screen: 'LoginCRM' },
];

/** The logistics courier's home. */
export default function ReceveScreen() {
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
      <FeatureTiles brand="QOV" />
    </TabPage>
  );
}
