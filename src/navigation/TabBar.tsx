import { createBottomTabNavigator, type BottomTabBarButtonProps } from '@react-navigation/bottom-tabs';
import type { ComponentType, ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PressBase } from '@/components/buttons/PressBase';
import { BrandColors, ColorPalette, deviceWidth, FONTS } from '@/constants/tokens';
import { face } from '@/platform/fonts';
import { useDarkTheme } from '@/store';
import { ComingSoon } from './ComingSoon';

export type TabIconProps = { color: string };

type Tab = {
  name: string;
  title?: string;
  icon?: (props: TabIconProps) => ReactNode;
  testID?: string;
  /** Takes the place of the tab's own button. */
  button?: ComponentType;
  screen?: () => ComponentType;
};

const Tabs = createBottomTabNavigator<Record<string, undefined>>();

/** The bar's own button would take a second tap that was meant for the screen before. */
const TabButton = ({ onPress, style, testID, children, ...rest }: BottomTabBarButtonProps) => (
  <PressBase
    role="tab"
    selected={rest['aria-selected']}
    style={style as ViewStyle}
    testID={testID}
    onPress={onPress as () => void}
  >
    {children as ReactNode}
  </PressBase>
);

/** The tabs on which a sub-app opens. */
export function TabBar({ tabs }: { tabs: readonly Tab[] }) {
  const isDark = useDarkTheme();
  const insets = useSafeAreaInsets();

  return (
    <Tabs.Navigator
      screenOptions={{
        headerShown: false,
        tabBarButton: TabButton,
        tabBarAllowFontScaling: false, // five labels fill a narrow phone
        tabBarStyle: { height: 60 + insets.bottom },
        tabBarActiveTintColor: isDark ? ColorPalette.white : ColorPalette.Neutral_2_1,
        tabBarInactiveTintColor: isDark ? ColorPalette.Neutral_2_2 : ColorPalette.Neutral_2_4,
        tabBarLabelStyle: {
          ...FONTS.fontXs,
          fontSize: 11, // keeps long neighbours apart
          fontFamily: face,
          fontWeight: '500',
          // Else "Dashboard" does not fit a fifth of a narrow phone.
          marginHorizontal: -5,
          maxWidth: deviceWidth() / tabs.length, // a browser would end it at the icon's room
          color: isDark ? BrandColors.white : BrandColors.black,
        },
      }}
    >
      {tabs.map(({ name, title, icon: Icon, testID, button: Button, screen }) => (
        <Tabs.Screen
          key={name}
          name={name}
          getComponent={screen ?? (() => ComingSoon)}
          options={{
            title,
            tabBarButtonTestID: testID,
            tabBarIcon: Icon && (({ color }) => <Icon color={color} />),
            ...(Button && { tabBarButton: () => <Button />, tabBarItemStyle: { flex: 1.2 } }),
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}
