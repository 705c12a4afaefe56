import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import House from 'lucide-react-native/icons/house';

import type { Screens } from '../../params';
import { TabBar, type TabIconProps } from '../../TabBar';

declare module '../../params' {
  interface RouteParams {
    MainTabEcom: undefined;
  }
}

const EcomHomeTabIcon = (props: TabIconProps) => <House width={21} height={22} {...props} />;

const MainTabEcom = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: EcomHomeTabIcon },
      {
        name: 'Noti',
        title: 'Đơn hàng',
        icon: (props: TabIconProps) => <ClipboardList size={25} {...props} />,
        testID: 'Function',
      },
    ]}
  />
);

export const tabs: Screens = { MainTabEcom: () => MainTabEcom };
