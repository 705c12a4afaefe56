/*
 * Builds a bar of two tabs and registers it as a single route; the tabs bring their own screens as
 * functions.
 */
import House from 'lucide-react-native/icons/house';
import SquareLibrary from 'lucide-react-native/icons/square-library';

import UtilityScreenQOX from '@/screen/QOX/home/UtilityScreenQOX';
import WorkplaceQOX from '@/screen/QOX/home/WorkplaceQOX';
import type { Screens } from '../../params';
import { TabBar } from '../../TabBar';

/**
 * Stands outside the table so that every call there returns the same component; a new one would
 * make React mount the tabs afresh.
 */
const MainTabQOX = () => (
  <TabBar
    tabs={[
      { name: 'WorkplaceQOX', title: 'Trang chủ', icon: House, screen: () => WorkplaceQOX },
      { name: 'UtilityScreenQOX', title: 'Tiện ích', icon: SquareLibrary, screen: () => UtilityScreenQOX },
    ]}
  />
);

export const tabs: Screens = { MainTabQOX: () => MainTabQOX };
