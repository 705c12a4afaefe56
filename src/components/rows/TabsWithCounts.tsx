import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, FONTS } from '@/constants/tokens';

type Tab = { name: string; count?: number | string };

export type TabsProps = { tabs: Tab[]; active: number; onChange: (index: number) => void };

type Props = TabsProps & {
  look?: 'underlined' | 'chips';
  /** Tabs that find no room begin a second row, in place of scrolling out of sight with their counts. */
  wraps?: boolean;
};

/** "Tất cả (12)", "Đã giao (3)" ...: they share the width of the screen, and scroll sideways when it is too small. */
export function TabsWithCounts({ tabs, active, onChange, look = 'underlined', wraps }: Props) {
  const chip = look === 'chips' ? chips : undefined;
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
      horizontal={!wraps}
      role="tablist"
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, chip?.bar]}
      contentContainerStyle={[styles.tabs, chip?.tabs, wraps && styles.rows]}
    >
      {tabs.map(({ name, count }, index) => (
        <PressBase
          key={name}
          role="tab"
          selected={index === active}
          style={[
            styles.tab,
            tabs.length <= 3 && styles.few,
            chip?.tab,
            index === active && (chip ?? styles).activeTab,
          ]}
          onLayout={({ nativeEvent }) => {
            starts.current[index] = nativeEvent.layout.x;
            if (index === active) showActive();
          }}
          onPress={() => onChange(index)}
        >
          <Text style={[styles.text, chip?.text, index === active && styles.activeText]}>
            {count === undefined ? name : `${name} (${count})`}
          </Text>
        </PressBase>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: ColorPalette.white },
  tabs: { flexGrow: 1 },
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
  tab: {
    flexGrow: 1,
    minHeight: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  few: { paddingHorizontal: 4 }, // three of them fit the smallest phone
  activeTab: { borderBottomColor: ColorPalette.kavora },
  text: { ...FONTS.font, color: ColorPalette.secondaryText },
  activeText: { ...FONTS.fontBold, color: ColorPalette.black },
});

const chips = StyleSheet.create({
  bar: { backgroundColor: 'transparent' },
  tabs: { gap: 6, paddingHorizontal: 12 },
  tab: { paddingHorizontal: 6, borderBottomWidth: 0, borderRadius: 8, backgroundColor: BrandColors.custom5 },
  activeTab: { backgroundColor: BrandColors.yellow },
  text: { fontSize: 13, color: BrandColors.neutral_2_2 },
});
