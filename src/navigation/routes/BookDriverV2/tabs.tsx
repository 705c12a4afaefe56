/*
 * Builds the driver's main screen as a `TabBar` with four tabs and registers it as one route. Each
 * tab gives a name, a Vietnamese title, an icon and a getter for its screen.
 */
import House from 'lucide-react-native/icons/house';
import Route from 'lucide-react-native/icons/route';
import Truck from 'lucide-react-native/icons/truck';
import Wrench from 'lucide-react-native/icons/wrench';

import DriverHome from '@/screen/BookDriverV2/home/DriverHome';
import MaintenanceList from '@/screen/BookDriverV2/maintenance/MaintenanceList';
import { TripListTab } from '@/screen/BookDriverV2/trips/TripList';
import CategoryDriver from '@/screen/BookDriverV2/vehicles/CategoryDriver';
import type { Screens } from '../../params';
import { TabBar } from '../../TabBar';

/**
 * The trip tab uses `TripListTab`, while the route `TripList` in the trips table opens that
 * module's default export. The tab array is made anew on each render, but its getters return the
 * same components.
 */
const MainTabDriver = () => (
  <TabBar
    tabs={[
      { name: 'Home', title: 'Trang chủ', icon: House, screen: () => DriverHome },
      { name: 'TripList', title: 'Chuyến xe', icon: Route, screen: () => TripListTab },
      { name: 'CategoryDriver', title: 'Danh mục xe', icon: Truck, screen: () => CategoryDriver },
      { name: 'MaintenanceList', title: 'Bảo trì', icon: Wrench, screen: () => MaintenanceList },
    ]}
  />
);

export const tabs: Screens = { MainTabDriver: () => MainTabDriver };
