import Feather from '@expo/vector-icons/Feather';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import type { ComponentProps } from 'react';

import { IconPress } from '@/components/buttons/IconPress';
import { ColorPalette } from '@/constants/tokens';

type IconName = ComponentProps<typeof Feather>['name'];

/** What stands at the ends of a header, and how it is called. */
const names = {
  'arrow-left': 'Quay lại',
  bell: 'Thông báo',
  calendar: 'Chọn ngày',
  'calendar-check': 'Chọn ngày',
  camera: 'Chụp ảnh',
  filter: 'Lọc',
  home: 'Trang chủ',
  list: 'Danh sách',
  maximize: 'Quét',
  menu: 'Menu',
  plus: 'Thêm',
  printer: 'In',
  'refresh-cw': 'Tải lại',
  save: 'Lưu',
  search: 'Tìm kiếm',
  'user-check': 'Lấy tên trên vận đơn',
  'user-plus': 'Thêm người',
  x: 'Xoá',
} satisfies Partial<Record<IconName | 'calendar-check', string>>;

export type HeaderIcon = keyof typeof names;

type Props = { icon: HeaderIcon; onPress?: () => void; size?: number; color?: string };

export function HeaderButton({ icon, onPress, size = 22, color = ColorPalette.black }: Props) {
  return (
    <IconPress label={names[icon]} onPress={onPress}>
      {icon === 'calendar-check' ? (
        <CalendarCheck size={size} color={color} />
      ) : (
        <Feather name={icon} size={size} color={color} />
      )}
    </IconPress>
  );
}
