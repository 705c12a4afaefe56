/*
 * Draws one pressable icon for an end of a header. A table pairs each icon name with a Lucide
 * picture and a Vietnamese label, the type of the allowed names is read off that table, and the
 * component looks up both and hands them to IconPress. A caller therefore passes a name and no
 * label.
 */
import ArrowDownUp from 'lucide-react-native/icons/arrow-down-up';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import Bell from 'lucide-react-native/icons/bell';
import Calendar from 'lucide-react-native/icons/calendar';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Camera from 'lucide-react-native/icons/camera';
import Ellipsis from 'lucide-react-native/icons/ellipsis-vertical';
import Funnel from 'lucide-react-native/icons/funnel';
import House from 'lucide-react-native/icons/house';
import List from 'lucide-react-native/icons/list';
import Maximize from 'lucide-react-native/icons/maximize';
import Menu from 'lucide-react-native/icons/menu';
import Plus from 'lucide-react-native/icons/plus';
import Printer from 'lucide-react-native/icons/printer';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Save from 'lucide-react-native/icons/save';
import Search from 'lucide-react-native/icons/search';
import UserCheck from 'lucide-react-native/icons/user-check';
import UserPlus from 'lucide-react-native/icons/user-plus';
import X from 'lucide-react-native/icons/x';

import { IconPress } from '@/components/buttons/IconPress';
import { ColorPalette } from '@/constants/tokens';

/** What stands at the ends of a header, and how it is called. */
const icons = {
  'arrow-left': { Icon: ArrowLeft, label: 'Quay lại' },
  bell: { Icon: Bell, label: 'Thông báo' },
  calendar: { Icon: Calendar, label: 'Chọn ngày' },
  'calendar-check': { Icon: CalendarCheck, label: 'Chọn ngày' },
  camera: { Icon: Camera, label: 'Chụp ảnh' },
  filter: { Icon: Funnel, label: 'Lọc' },
  home: { Icon: House, label: 'Trang chủ' },
  list: { Icon: List, label: 'Danh sách' },
  maximize: { Icon: Maximize, label: 'Quét' },
  menu: { Icon: Menu, label: 'Menu' },
  more: { Icon: Ellipsis, label: 'Tác vụ khác' },
  plus: { Icon: Plus, label: 'Thêm' },
  printer: { Icon: Printer, label: 'In' },
  'refresh-cw': { Icon: RefreshCw, label: 'Tải lại' },
  save: { Icon: Save, label: 'Lưu' },
  search: { Icon: Search, label: 'Tìm kiếm' },
  sort: { Icon: ArrowDownUp, label: 'Sắp xếp' },
  'user-check': { Icon: UserCheck, label: 'Lấy tên trên vận đơn' },
  'user-plus': { Icon: UserPlus, label: 'Thêm người' },
  x: { Icon: X, label: 'Xoá' },
};

/**
 * Follows the keys of the table above: a new entry there can be used at once, and a name that is
 * taken out fails to compile wherever a header still passes it.
 */
export type HeaderIcon = keyof typeof icons;

/**
 * Size and colour reach the picture only; the area that takes the press is left to IconPress.
 */
type Props = { icon: HeaderIcon; onPress?: () => void; size?: number; color?: string };

export function HeaderButton({ icon, onPress, size = 22, color = ColorPalette.black }: Props) {
  // The lookup needs no fallback, since the type admits only keys of the table: 'filter' yields
  // Funnel with 'Lọc', 'maximize' yields Maximize with 'Quét'.
  const { Icon, label } = icons[icon];
  return (
    <IconPress label={label} onPress={onPress}>
      <Icon size={size} color={color} />
    </IconPress>
  );
}
