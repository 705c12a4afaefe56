import House from 'lucide-react-native/icons/house';
import SquareLibrary from 'lucide-react-native/icons/square-library';

import type { Screens } from '../../params';
import { TabBar } from '../../TabBar';

const MainTabQOX = () => (
  <TabBar
    tabs={[
      { name: 'WorkplaceQOX', title: 'Trang chủ', icon: House },
      { name: 'UtilityScreenQOX', title: 'Tiện ích', icon: SquareLibrary },
    ]}
  />
);

export const tabs: Screens = { MainTabQOX: () => MainTabQOX };
