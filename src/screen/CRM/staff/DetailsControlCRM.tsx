/*
 * Lays out one count tile for each position of the staff, under a row of period tabs. The counts
 * are constants of this module, so a change of tab leaves them as they are. Pressing a tile opens
 * the staff list and hands it the tile's label, which becomes the title there.
 */
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { CountTiles } from '../figures/blocks';
import { usePeriodTabs } from '../figures/periods';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';

/** No service counts the staff by position and day yet. */
const samples = [
  { label: 'Giám đốc chi nhánh', count: 179, color: ColorPalette.fresh, icon: 'account-tie' },
  { label: 'Trưởng nhóm', count: 145, color: ColorPalette.underway, icon: 'account-supervisor' },
  { label: 'Nhân viên kinh doanh', count: 256, color: ColorPalette.salesBlue, icon: 'account-group' },
] as const;

export default function DetailsControlCRM({ route }: ScreenProps<'DetailsControlCRM'>) {
  // Of what the hook returns, the tabs alone are used here; no request hangs on the chosen day.
  const { tabs } = usePeriodTabs('day');
  return (
    <Screen header={<HeaderFilterCRM title={route.params?.title} />}>
      <TabsWithCounts {...tabs} />
      <CountTiles
        tiles={samples.map((tile) => ({ ...tile, onPress: () => navigate('DetailsListNVCRM', { title: tile.label }) }))}
      />
    </Screen>
  );
}
