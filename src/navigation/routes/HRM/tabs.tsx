import Backpack from 'lucide-react-native/icons/backpack';
import Calendar from 'lucide-react-native/icons/calendar';
import ChartPie from 'lucide-react-native/icons/chart-pie';
import House from 'lucide-react-native/icons/house';
import User from 'lucide-react-native/icons/user';

import type { Screens } from '../../params';
import { TabBar } from '../../TabBar';

const MainTabHRM = () => (
  <TabBar
    tabs={[
      { name: 'HomeHRM', title: 'Home', icon: House, testID: 'Function' },
      { name: 'FunctionIndex', title: 'Chức năng', icon: Backpack, testID: 'FunctionIndex' },
      { name: 'CheckinV2', title: 'Chấm công', icon: Calendar, testID: 'checkinv2' },
      { name: 'StaticsIndex', title: 'Thống kê', icon: ChartPie, testID: 'StaticsIndex' },
      { name: 'ProfileIndex', title: 'Tài khoản', icon: User, testID: 'StaticsIndex' },
    ]}
  />
);

export const tabs: Screens = { MainTabHRM: () => MainTabHRM };
