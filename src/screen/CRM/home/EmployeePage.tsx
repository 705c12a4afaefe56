/*
 * Shows a tile with a head count for each staff level that ranks below the user, and a press opens
 * the list of that level. One request brings the counts of all levels, and the user's rank decides
 * which of them become tiles.
 */
import { countEmployyByRoles } from '@/api/crm/salesStaff';
import { CRM_ROLE_CODES } from '@/constants/crm';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { CountTiles } from '../figures/blocks';
import { figureIn, useFigures } from '../figures/useFigures';
import { HomeFrame } from './HomeFrame';

/**
 * `role_code` is both the key into `CRM_ROLE_CODES` and the parameter of the list screen, while
 * `field` names the count in the reply. A code missing from that table would compare as undefined,
 * which is never below a rank, so its tile would vanish without an error.
 */
const levels = [
  {
    label: 'Giám đốc chi nhánh',
    role_code: 'GDCN',
    field: 'countGDCN',
    color: ColorPalette.fresh,
    icon: 'account-tie',
  },
  {
    label: 'Trưởng phòng kinh doanh',
    role_code: 'TPKD/Trưởng khu vực',
    field: 'countTPKD',
    color: ColorPalette.underway,
    icon: 'account-supervisor',
  },
  {
    label: 'Nhân viên kinh doanh',
    role_code: 'Sales',
    field: 'countNVKD',
    color: ColorPalette.salesBlue,
    icon: 'account-group',
  },
] as const;

/** How many there are at each level below the user's own. */
export function EmployeePage() {
  // Without a user, or with a role that the table does not know, the rank is 0.
  const rank = CRM_ROLE_CODES[useUser('CRM')?.roleCode ?? ''] ?? 0;
  const counts = useFigures(countEmployyByRoles, [], { asksOnReturn: 'toApp' });
  // The comparison is strict, so a user does not see the level that has the same rank as their
  // own. `role_code` and `field` are taken out here, and what remains is what the tile displays.
  const tiles = levels
    .filter(({ role_code }) => CRM_ROLE_CODES[role_code]! < rank)
    .map(({ role_code, field, ...tile }) => ({
      ...tile,
      count: figureIn(counts, (data) => data[field]),
      onPress: () => navigate('ListNVCRM', { title: tile.label, role_code }),
    }));
  return (
    <HomeFrame title="Danh sách nhân viên" loads={[counts]}>
      <CountTiles tiles={tiles} />
    </HomeFrame>
  );
}
