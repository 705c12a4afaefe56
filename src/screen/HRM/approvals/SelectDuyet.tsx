/*
 * Offers a menu with a single tile, which leads to the approval of attendance by the month.
 */
import { drawings } from '../home/drawings';
import { ApprovalMenu, type ApprovalTile } from './ApprovalMenu';

const tiles: ApprovalTile[] = [
  {
    title: 'Duyệt theo tháng',
    subtitle: 'Duyệt ngày tất cả ngày công cho nhân viên trong tháng',
    icon: drawings.month,
    screen: 'DuyetTheoThang',
  },
];

export default function SelectDuyet() {
  return <ApprovalMenu title="Duyệt ngày công" tiles={tiles} />;
}
