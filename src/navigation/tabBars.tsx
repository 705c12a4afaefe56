/*
 * Declares six tab bars, each a component without state that hands `TabBar` a fixed list of tabs.
 * A tab has a name and either a title with an icon or a button of its own. Two tabs also bring
 * their screen as a function; for the others the name is what tells them apart, so it has to stay
 * as spelled.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import Backpack from 'lucide-react-native/icons/backpack';
import Calendar from 'lucide-react-native/icons/calendar';
import ChartPie from 'lucide-react-native/icons/chart-pie';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import House from 'lucide-react-native/icons/house';
import Package from 'lucide-react-native/icons/package';
import Route from 'lucide-react-native/icons/route';
import SquareLibrary from 'lucide-react-native/icons/square-library';
import Truck from 'lucide-react-native/icons/truck';
import User from 'lucide-react-native/icons/user';
import Wrench from 'lucide-react-native/icons/wrench';

import ReceveScreen from '@/screen/QOV/home/ReceveScreen';
import UtilityScreen from '@/screen/QOV/home/UtilityScreen';
import { CustomTabBarButton } from './CustomTabBarButton';
import { TabBar } from './TabBar';

/**
 * Lists only the prop that the icons below count on. Their spread passes on whatever else the bar
 * hands over.
 */
type IconProps = { color: string };

/**
 * Defined at module level, it is the same function at every render, unlike the icons written
 * inside the bars below. It sets width and height apart, 21 by 22, which a single `size` could not
 * do.
 */
const EcomHomeTabIcon = (props: IconProps) => <House width={21} height={22} {...props} />;

/**
 * `Post`, the third of five, draws its own button and so has neither title nor icon. `Home` and
 * `Space` bring their screens; the other three leave `screen` out.
 */
export const MainTabQov = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: House, screen: () => ReceveScreen },
      { name: 'Noti', title: 'Quản lý', icon: Package, testID: 'Function' },
      { name: 'Post', button: CustomTabBarButton },
      { name: 'Dashboard', title: 'Dashboard', icon: ChartPie, testID: 'Dashboard' },
      { name: 'Space', title: 'Tiện ích', icon: SquareLibrary, testID: 'Space', screen: () => UtilityScreen },
    ]}
  />
);

/**
 * Neither tab gives a `screen`, so only the names say which ones are meant.
 */
export const MainTabQOX = () => (
  <TabBar
    tabs={[
      { name: 'WorkplaceQOX', title: 'Trang chủ', icon: House },
      { name: 'UtilityScreenQOX', title: 'Tiện ích', icon: SquareLibrary },
    ]}
  />
);

/**
 * `Home` and `Noti` also occur in `MainTabQov` for other tabs, so a name identifies a tab only
 * together with its bar.
 */
export const MainTabEcom = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: EcomHomeTabIcon },
      {
        name: 'Noti',
        title: 'Đơn hàng',
        // The spread comes last, so a `size` from the bar would win over 25.
        icon: (props: IconProps) => <ClipboardList size={25} {...props} />,
        testID: 'Function',
      },
    ]}
  />
);

/**
 * These icons come from another set than the lucide ones, and are wrapped because they are chosen
 * by a `name` prop that has to be fixed here.
 */
export const MainTabTicket = () => (
  <TabBar
    tabs={[
      {
        name: 'Tickets',
        title: 'Danh sách Ticket',
        // As the spread follows `name` and `size`, a prop of either name from the bar would
        // replace the value set here.
        icon: (props: IconProps) => <MaterialCommunityIcons name="text-box-multiple-outline" size={26} {...props} />,
        testID: 'Function',
      },
      {
        name: 'DashboardTask',
        title: 'Công việc',
        icon: (props: IconProps) => <MaterialCommunityIcons name="calendar-check" size={26} {...props} />,
        testID: 'Checkin',
      },
    ]}
  />
);

/**
 * The icons are passed as bare components, so their size is left to the bar. The `testID`
 * `Function` also occurs in three other bars, so a test that looks for it has to know which bar is
 * open.
 */
export const MainTabHRM = () => (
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

/**
 * `Home` is used here for a third time, again for a tab of this bar alone. None of these tabs has
 * a `testID`, so tests have to find them by other means.
 */
export const MainTabDriver = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: House },
      { name: 'TripList', title: 'Chuyến xe', icon: Route },
      { name: 'CategoryDriver', title: 'Danh mục xe', icon: Truck },
      { name: 'MaintenanceList', title: 'Bảo trì', icon: Wrench },
    ]}
  />
);
