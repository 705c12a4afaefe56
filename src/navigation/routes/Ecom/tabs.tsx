/*
 * Builds the shop's tab bar from two tabs, home and orders, and registers the whole bar as one
 * route. Each tab hands `TabBar` a function that gives its screen.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import House from 'lucide-react-native/icons/house';

import OrderEcom from '@/screen/Ecom/orders/OrderEcom';
import HomeEcom from '@/screen/Ecom/products/HomeEcom';
import type { Screens } from '../../params';
import { TabBar, type TabIconProps } from '../../TabBar';

declare module '../../params' {
  interface RouteParams {
    /**
     * These are the `name` values of the tabs below; nothing in this file links the two, so rename
     * them together.
     */
    MainTabEcom: { screen: 'Home' | 'Noti' } | undefined;
  }
}

/**
 * The spread comes last, so a width or height among the props replaces 21 or 22.
 */
const EcomHomeTabIcon = (props: TabIconProps) => <House width={21} height={22} {...props} />;

const MainTabEcom = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: EcomHomeTabIcon, screen: () => HomeEcom },
      {
        name: 'Noti',
        title: 'Đơn hàng',
        // Here too a `size` passed in wins over 25.
        icon: (props: TabIconProps) => <ClipboardList size={25} {...props} />,
        testID: 'Function',
        screen: () => OrderEcom,
      },
    ]}
  />
);

export const tabs: Screens = { MainTabEcom: () => MainTabEcom };
