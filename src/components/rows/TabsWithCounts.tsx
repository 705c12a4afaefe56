import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';

type Tab = { name: string; count?: number | string };

export type TabsProps = { tabs: Tab[]; active: number; onChange: (index: number) => void };

/** "Tất cả (12)", "Đã giao (3)" ...: they share the width of the screen, and scroll sideways when it is too small. */
export function TabsWithCounts({ tabs, active, onChange }: TabsProps) {
  const bar = useRef<ScrollView>(null);
  const starts = useRef<number[]>([]);

  /** The active tab may lie beyond the edge of the screen, as after a swipe. The one before it stays in sight. */
  function showActive() {
    bar.current?.scrollTo({ x: starts.current[active - 1] ?? 0 });
  }
  useEffect(showActive, [active]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ name, count }, index) => (
        <Pressable
          key={name}
          role="tab"
          aria-selected={index === active}
          style={[styles.tab, index === active && styles.activeTab]}
          onLayout={({ nativeEvent }) => {
            starts.current[index] = nativeEvent.layout.x;
            if (index === active) showActive();
          }}
          onPress={() => onChange(index)}
        >
          <Text style={[styles.text, index === active && styles.activeText]}>
            {count === undefined ? name : `${name} (${count})`}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, backgroundColor: ColorPalette.white },
  tabs: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    minHeight: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  activeTab: { borderBottomColor: ColorPalette.kavora },
  text: { ...FONTS.font, color: ColorPalette.secondaryText },
  activeText: { ...FONTS.fontBold, color: ColorPalette.black },
});
