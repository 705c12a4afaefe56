import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import type { Screens } from '../../params';
import { TabBar, type TabIconProps } from '../../TabBar';

const MainTabTicket = () => (
  <TabBar
    tabs={[
      {
        name: 'Tickets',
        title: 'Danh sách Ticket',
        icon: (props: TabIconProps) => <MaterialCommunityIcons name="text-box-multiple-outline" size={26} {...props} />,
        testID: 'Function',
      },
      {
        name: 'DashboardTask',
        title: 'Công việc',
        icon: (props: TabIconProps) => <MaterialCommunityIcons name="calendar-check" size={26} {...props} />,
        testID: 'Checkin',
      },
    ]}
  />
);

export const tabs: Screens = { MainTabTicket: () => MainTabTicket };
