import { countEmployyByRoles } from '@/api/crm/salesStaff';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { CountTiles } from '../figures/blocks';
import { useFigures } from '../figures/useFigures';
import { HomeFrame } from './HomeFrame';

const aboveDirectors = ['Super Admin', 'CEO', 'GDM'];
const aboveManagers = [...aboveDirectors, 'GDCN', 'LAD'];
const aboveStaff = [...aboveManagers, 'TPKD/Trưởng khu vực', 'TPKD_DA', 'TPKD'];

const levels = [
  {
    label: 'Giám đốc chi nhánh',
    role_code: 'GDCN',
    field: 'countGDCN',
    color: '#13C3C3',
    icon: 'account-tie',
    seenBy: aboveDirectors,
  },
  {
    label: 'Trưởng phòng kinh doanh',
    role_code: 'TPKD/Trưởng khu vực',
    field: 'countTPKD',
    color: '#FA8B14',
    icon: 'account-supervisor',
    seenBy: aboveManagers,
  },
  {
    label: 'Nhân viên kinh doanh',
    role_code: 'Sales',
    field: 'countNVKD',
    color: '#1A90FF',
    icon: 'account-group',
    seenBy: aboveStaff,
  },
] as const;

/** How many there are at each level below the user's own. */
export function EmployeePage() {
  const role = useUser('CRM')?.roleCode ?? '';
  const { data, isLoading } = useFigures(countEmployyByRoles, [], { asksOnReturn: false });
  const tiles = levels
    .filter(({ seenBy }) => seenBy.includes(role))
    .map(({ role_code, field, ...tile }) => ({
      ...tile,
      count: data?.[field],
      onPress: () => navigate('ListNVCRM', { title: tile.label, role_code }),
    }));
  return (
    <HomeFrame title="Danh sách nhân viên" busy={isLoading}>
      <CountTiles tiles={tiles} />
    </HomeFrame>
  );
}
