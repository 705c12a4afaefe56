/*
 * Shows three counts of the current month's contracts as tiles, and a press on a tile opens the
 * matching screen. A single request brings all three counts, and `HomeFrame` gets the same load
 * for its overlay and its notice of missing figures.
 */
import { getCountByStatus } from '@/api/crm/leads';
import { useToday } from '@/components/data/useDay';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { CountTiles } from '../figures/blocks';
import { monthBounds } from '../figures/periods';
import { figureIn, useFigures } from '../figures/useFigures';
import { HomeFrame } from './HomeFrame';

/** The contracts of this month that somebody has to look after. */
export function ControlPage() {
  // `monthBounds` turns a day into the first and last day of its month, such as 2026-02-01 and
  // 2026-02-28.
  const month = useToday(monthBounds);
  // `useFigures` passes these options on but sets `silent` after them, so a `silent` given here
  // would have no effect.
  const counts = useFigures(getCountByStatus, [{ ...month, type: 2 }], { asksOnReturn: 'toApp' });
  // The tiles are drawn from the first render on. `figureIn` gives "-" while there is no reply,
  // and 0 for a count that the reply lacks.
  return (
    <HomeFrame title="Kiểm soát" loads={[counts]}>
      <CountTiles
        tiles={[
          {
            label: 'Hợp đồng đợi phê duyệt',
            count: figureIn(counts, (data) => data.count_waiting),
            color: '#A1D912',
            icon: 'file-clock-outline',
            onPress: () =>
              navigate('ContractPendings', { status: 'Waiting', status_name: 'Chờ duyệt', isControl: true }),
          },
          {
            label: 'Hợp đồng chờ cấp mã',
            count: figureIn(counts, (data) => data.count_IsSync),
            color: ColorPalette.underway,
            icon: 'file-key-outline',
            onPress: () =>
              navigate('PotentialCustomers', { status: 'IsSync', status_name: 'Chờ cấp mã', isNotTime: true }),
          },
          {
            label: 'Hợp đồng bị từ chối',
            count: figureIn(counts, (data) => data.count_reject),
            color: '#D3380D',
            icon: 'file-cancel-outline',
            onPress: () => navigate('ContractRefused'),
          },
        ]}
      />
    </HomeFrame>
  );
}
