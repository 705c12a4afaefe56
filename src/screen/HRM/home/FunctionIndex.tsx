/*
 * Shows the HRM functions as a grid of tiles, each leading to one screen. The `tiles` table drives
 * it all: the component turns each row into a `FunctionTile` whose press navigates to the row's
 * screen, so a function is added or moved by editing the table.
 */
import { Picture } from '@/components/Picture';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { drawings } from './drawings';
import { FunctionTile, TileGrid } from './FunctionTile';
import { HeaderWithPeopleInfoDriver } from './HeaderWithPeopleInfoDriver';

/**
 * Rows appear in this order. `screen` is both the route and the React key, so no two rows may
 * share one. `icon` must be a component and not an element, which is why the picture is wrapped in
 * a function. `as const` keeps the route names literal for `navigate`.
 */
const tiles = [
  { title: 'Quản lý phê duyệt', icon: () => <Picture name="EmpHrm" size={32} />, screen: 'SelectEmployee' },
  { title: 'Quá trình làm việc', icon: drawings.document, screen: 'SeniorityIndex' },
  { title: 'Đăng ký nghỉ phép', icon: drawings.leave, screen: 'LeaveNotice' },
  { title: 'Thông tin nghỉ phép', icon: drawings.leaveGranted, screen: 'ApproveOff' },
  { title: 'Đăng ký tăng ca', icon: drawings.overtime, screen: 'RegistOT' },
  { title: 'Thông tin tăng ca', icon: drawings.overtimeGranted, screen: 'ApprovedOT' },
  { title: 'Bổ sung ngày công', icon: drawings.leave, screen: 'SwipeCard' },
  { title: 'Thông tin ngày công bổ sung', icon: drawings.leave, screen: 'SwipeCardAccept' },
  { title: 'Đăng ký trực lễ/CN', icon: drawings.overtime, screen: 'RegistHoliday' },
  { title: 'Thông tin trực lễ/CN', icon: drawings.overtimeGranted, screen: 'ApprovedHoliday' },
  { title: 'Phiếu lương', icon: drawings.wallet, screen: 'Salary' },
  { title: 'Đăng ký ca làm việc', icon: drawings.shift, screen: 'DangkyCaLV' },
] as const;

/** Everybody sees every tile: what they may do behind it is for that screen to say. */
export default function FunctionIndex() {
  // `screen` is split off before the spread, so the tile receives just its title and icon.
  return (
    <FormScreen header={<HeaderWithPeopleInfoDriver buttons={['chat', 'noti']} />} background={ColorPalette.background}>
      <TileGrid>
        {tiles.map(({ screen, ...tile }) => (
          <FunctionTile key={screen} {...tile} onPress={() => navigate(screen, {})} />
        ))}
      </TileGrid>
    </FormScreen>
  );
}
