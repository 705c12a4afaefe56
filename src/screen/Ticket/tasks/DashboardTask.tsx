/*
 * Shows how many tasks stand where in a period, with tiles that open the matching list, and the
 * agenda below. `filter` is the shared state: `dated` turns it into the request for the counts,
 * while the list and the filter screen receive it as it is. The filter screen hands a new choice
 * back through `onFilter`. `Agenda` gets no props, so the period has no effect on it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getGeneralStaticTask, type TaskCounts } from '@/api/tickets/tasks';
import { useToday } from '@/components/data/useDay';
import { PressBase } from '@/components/buttons/PressBase';
import { figureOf, MissingFigures } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { LIMIT_PER_PAGE } from '@/constants/fleet';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dated } from '../filter/choices';
import { HeaderWithPeopleInfoTicket } from '../shared/HeaderWithPeopleInfoTicket';
import { LinkRow } from '../shared/links';
import { TicketDetailStyles as common } from '../shared/TicketDetailStyles';
import { Agenda } from './Agenda';
import { completion, GENERAL_STATIC_TILES, inThisMonth, overdue, type Tile } from './overview';

/** How the user's tasks stand in a period, and which are due when. */
export default function Tasks() {
  const [filter, setFilter] = useState(inThisMonth);
  // Kept apart from `filter`, because the dates are needed only for the request; the filter screen
  // gets back the choice as it was made.
  const asked = useToday(() => dated(filter));
  const statistics = useLoad(getGeneralStaticTask, [asked], { asksOnReturn: 'toApp' });
  // Keeps two cases apart: without an answer `counts` stays undefined, while an answer that has no
  // `data` becomes `{}`, from which a tile reads `known[key] ?? 0`, so 0.
  const counts = statistics.data && (statistics.data.data ?? {});
  const { header } = useHeaderSearch('Tìm theo từ khóa');

  // Given to the filter screen as a route parameter and called from there with the chosen filter.
  function onFilter(wanted: typeof filter) {
    // The same filter chosen again asks for fresh counts. Objects are compared by their JSON text,
    // as two with equal content are still different objects. The order of the keys counts: the
    // same content in another order goes the other way and is set as a new filter.
    if (JSON.stringify(wanted) === JSON.stringify(filter)) statistics.reload();
    else setFilter(wanted);
  }

  // Only the trimmed text goes along, not `filter`, so a search is not bound to the period chosen
  // here.
  const search = () => navigate('TaskList', { filterParams: { page: 1, limit: 10, q: header.searchValue.trim() } });
  // The later spread wins: page and limit replace those of the filter, and the `params` of a tile
  // replace all of them. Called without an argument, it spreads undefined and opens the list for
  // the period alone.
  const openList = (params?: Tile['params']) =>
    navigate('TaskList', { filterParams: { ...filter, page: 1, limit: LIMIT_PER_PAGE, ...params } });

  return (
    <Screen
      header={<HeaderWithPeopleInfoTicket {...header} onSubmitSearch={search} />}
      background={ColorPalette.background}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.row}>
          <Text role="heading" style={[styles.heading, common.wide]}>
            Tổng quan
          </Text>
          <PressBase
            style={styles.row}
            onPress={() => navigate('TaskFilter', { filterParams: filter, tabIndex: 0, onFilter })}
          >
            <Text style={common.title}>{filter.dateOption || 'Lọc dữ liệu'}</Text>
            <Feather name="chevron-down" size={20} color={ColorPalette.black} />
          </PressBase>
        </View>
        <MissingFigures loads={[statistics]} />
        <Card style={[styles.row, styles.overdue]} onPress={() => openList(overdue)}>
          <View style={common.wide}>
            <Text style={textStyle(15, 'semibold', 600, ColorPalette.white)}>Công việc quá hạn cần xử lý</Text>
            <Text style={textStyle(18, 'semibold', 600, ColorPalette.white)}>
              {figureOf(counts, ({ total_late }) => total_late ?? 0)}
            </Text>
          </View>
          <Feather name="arrow-right" size={24} color={ColorPalette.white} />
        </Card>
        <Tiles counts={counts} openList={openList} />
        <Agenda />
      </ScrollView>
    </Screen>
  );
}

/**
 * Each row of `GENERAL_STATIC_TILES` gives both the `key` of its count and the `params` of the
 * list it opens, so the two have to describe the same tasks. The link at the foot passes no
 * `params`. The ratio is computed from the same counts by `completion` and cannot be pressed.
 */
const Tiles = ({ counts, openList }: { counts?: TaskCounts; openList: (params?: Tile['params']) => void }) => (
  <Card style={styles.tiles}>
    {GENERAL_STATIC_TILES.map(({ key, label, params, background, color }) => (
      <PressBase key={key} style={styles.row} onPress={() => openList(params)}>
        <Text style={[common.title, common.wide]}>{label}</Text>
        <Text style={[styles.badge, { color, backgroundColor: background }]}>
          {figureOf(counts, (known) => known[key] ?? 0)}
        </Text>
        <Feather name="chevron-right" size={18} color={ColorPalette.secondaryText} />
      </PressBase>
    ))}
    <HorizontalSeparator />
    <View style={styles.row}>
      <Text style={[styles.ratio, common.wide]}>Tỉ lệ hoàn thành</Text>
      <Text style={styles.ratio}>{figureOf(counts, (known) => `${completion(known)} %`)}</Text>
    </View>
    <LinkRow text="Xem tất cả" onPress={() => openList()} />
  </Card>
);

/**
 * `minHeight: 44` gives the rows that can be pressed enough room for a finger. `badge` sets no
 * text colour, because each tile brings its own.
 */
const styles = StyleSheet.create({
  page: { gap: 10, padding: 12, paddingTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  heading: textStyle(17, 'semibold', 600, ColorPalette.black),
  overdue: { backgroundColor: ColorPalette.red },
  tiles: { gap: 0, paddingTop: 4 },
  badge: {
    minWidth: 30,
    overflow: 'hidden',
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 8,
    ...textStyle(15, 'bold', 700),
    textAlign: 'center',
  },
  ratio: textStyle(17, 'semibold', 600, BrandColors.qox),
});
