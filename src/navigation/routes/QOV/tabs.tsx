/*
 * Builds the courier's tab bar and registers it as the route `MainTabQov`. Four of its five tabs
 * give an icon and a screen function; the middle one, `Post`, gives a `button` component instead,
 * which opens the scanner by itself.
 */
import ChartPie from 'lucide-react-native/icons/chart-pie';
import House from 'lucide-react-native/icons/house';
import Package from 'lucide-react-native/icons/package';
import SquareLibrary from 'lucide-react-native/icons/square-library';

import Dashboard from '@/screen/Dashboard/hub/Dashboard';
import ManagerBill from '@/screen/QOV/home/ManagerBill';
import ReceveScreen from '@/screen/QOV/home/ReceveScreen';
import UtilityScreen from '@/screen/QOV/home/UtilityScreen';
import type { Screens } from '../../params';
import { TabBar } from '../../TabBar';
import { CustomTabBarButton } from './CustomTabBarButton';

/**
 * Names don't follow the components: `Noti` shows `ManagerBill` and `Space` shows `UtilityScreen`.
 * Code that goes through the tabs has to allow for `Post`, which has neither `icon` nor `screen`.
 */
const MainTabQov = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: House, screen: () => ReceveScreen },
      { name: 'Noti', title: 'Quản lý', icon: Package, testID: 'Function', screen: () => ManagerBill },
      { name: 'Post', title: 'Quét', button: CustomTabBarButton },
      { name: 'Dashboard', title: 'Dashboard', icon: ChartPie, testID: 'Dashboard', screen: () => Dashboard },
      { name: 'Space', title: 'Tiện ích', icon: SquareLibrary, testID: 'Space', screen: () => UtilityScreen },
    ]}
  />
);

export const tabs: Screens = { MainTabQov: () => MainTabQov };
