/*
 * Offers the manager a menu of the approval screens, from attendance to holiday duty. The tiles
 * are fixed data that ApprovalMenu receives in this order.
 */
import { drawings } from '../home/drawings';
import { ApprovalMenu, type ApprovalTile } from './ApprovalMenu';

/**
 * Each screen is a route name given as text, so renaming a route means changing it here too. The
 * first tile leads to another menu, SelectDuyet, and not straight to a list. The last three share
 * one drawing.
 */
const tiles: ApprovalTile[] = [
  {
    title: 'Phê duyệt ngày công',
    subtitle: 'Duyệt ngày công cho nhân viên',
    icon: drawings.workDays,
    screen: 'SelectDuyet',
  },
  {
    title: 'Phê duyệt nghỉ phép',
    subtitle: 'Duyệt yêu cầu nghỉ phép cho nhân viên',
    icon: drawings.leave,
    screen: 'DuyetNghiPhep',
  },
  {
    title: 'Phê duyệt OT',
    subtitle: 'Duyệt ngày yêu cầu OT cho nhân viên',
    icon: drawings.overtimeGranted,
    screen: 'DuyetOT',
  },
  {
    title: 'Phê duyệt ca làm việc',
    subtitle: 'Duyệt đăng ký ca làm việc của nhân viên',
    icon: drawings.shift,
    screen: 'ApproveShift',
  },
  {
    title: 'Phê duyệt quẹt thẻ bổ sung',
    subtitle: 'Duyệt đăng ký quẹt thẻ bổ sung',
    icon: drawings.shift,
    screen: 'ApproveAddTimeKeeping',
  },
  {
    title: 'Phê duyệt trực lễ/CN',
    subtitle: 'Phê duyệt trực lễ/CN',
    icon: drawings.shift,
    screen: 'ApproveHolidayEMP',
  },
];

export default function SelectEmployee() {
  return <ApprovalMenu title="Quản lý nhân viên" tiles={tiles} />;
}
