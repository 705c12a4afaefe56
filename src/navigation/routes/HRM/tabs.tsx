/*
 * Builds the HRM tab bar from five tabs and registers the whole bar as the route `MainTabHRM`.
 * Each tab gives `TabBar` a name, a title, an icon, a test id and a function returning its screen.
 */
import Backpack from 'lucide-react-native/icons/backpack';
import Calendar from 'lucide-react-native/icons/calendar';
import ChartPie from 'lucide-react-native/icons/chart-pie';
import House from 'lucide-react-native/icons/house';
import User from 'lucide-react-native/icons/user';

import CheckInV2 from '@/screen/HRM/checkIn/CheckInV2';
import FunctionIndex from '@/screen/HRM/home/FunctionIndex';
import HomeHRM from '@/screen/HRM/home/HomeHRM';
import StaticsIndex from '@/screen/HRM/home/StaticsIndex';
import ProfileIndex from '@/screen/HRM/profile/ProfileIndex';
import type { Screens } from '../../params';
import { TabBar } from '../../TabBar';

/**
 * Tab names are spelled independently of the components: `CheckinV2` has a small "i" although it
 * shows `CheckInV2`. Code that opens a tab by name needs the spelling given here.
 */
const MainTabHRM = () => (
  <TabBar
    tabs={[
      { name: 'HomeHRM', title: 'Home', icon: House, testID: 'Function', screen: () => HomeHRM },
      {
        name: 'FunctionIndex',
        title: 'Chức năng',
        icon: Backpack,
        testID: 'FunctionIndex',
        screen: () => FunctionIndex,
      },
      { name: 'CheckinV2', title: 'Chấm công', icon: Calendar, testID: 'checkinv2', screen: () => CheckInV2 },
      { name: 'StaticsIndex', title: 'Thống kê', icon: ChartPie, testID: 'StaticsIndex', screen: () => StaticsIndex },
      { name: 'ProfileIndex', title: 'Tài khoản', icon: User, testID: 'StaticsIndex', screen: () => ProfileIndex },
    ]}
  />
);

/**
 * The five tab screens are no entries of this table; here they are reached through the bar.
 */
export const tabs: Screens = { MainTabHRM: () => MainTabHRM };
