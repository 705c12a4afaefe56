/*
 * Builds a bar of two tabs, tickets and tasks, and registers it as a single route. Both tabs bring
 * their screens as functions.
 */
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import TicketList from '@/screen/Ticket/lists/Tickets';
import Tasks from '@/screen/Ticket/tasks/DashboardTask';
import type { Screens } from '../../params';
import { TabBar, type TabIconProps } from '../../TabBar';

/**
 * Kept outside the table so that React sees the same component each time and does not remount the
 * tabs.
 */
const MainTabTicket = () => (
  <TabBar
    tabs={[
      {
        name: 'Tickets',
        title: 'Danh sách Ticket',
        // The props are spread last, so a `size` handed over by the bar would win over 26.
        icon: (props: TabIconProps) => <MaterialCommunityIcons name="text-box-multiple-outline" size={26} {...props} />,
        testID: 'Function',
        screen: () => TicketList,
      },
      {
        name: 'DashboardTask',
        title: 'Công việc',
        icon: (props: TabIconProps) => <MaterialCommunityIcons name="calendar-check" size={26} {...props} />,
        testID: 'Checkin',
        screen: () => Tasks,
      },
    ]}
  />
);

export const tabs: Screens = { MainTabTicket: () => MainTabTicket };
