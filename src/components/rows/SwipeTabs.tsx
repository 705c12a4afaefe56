import type { ReactNode } from 'react';
import { TabView } from 'react-native-tab-view';

import { deviceWidth } from '@/constants/tokens';
import { TabsWithCounts, type TabsProps } from './TabsWithCounts';

type Props = TabsProps & {
  /** The page of the active tab. */
  children: ReactNode;
};

/** Tabs that also change by a swipe. A page begins anew whenever it is opened. */
export function SwipeTabs({ children, ...bar }: Props) {
  return (
    <TabView
      navigationState={{ index: bar.active, routes: bar.tabs.map(({ name }) => ({ key: name })) }}
      onIndexChange={bar.onChange}
      renderTabBar={() => <TabsWithCounts {...bar} />}
      renderScene={({ route }) => (route.key === bar.tabs[bar.active]?.name ? children : null)}
      initialLayout={{ width: deviceWidth() }}
      keyboardDismissMode="on-drag" // else also, in a browser, when a screen opens above it: its field would lose the cursor
    />
  );
}
