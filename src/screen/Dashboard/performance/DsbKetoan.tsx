/*
 * Shows business results, debts and operations for one day and one area. The three sections ask
 * different services with the same query, which useFilter derives from the filter, and each shows
 * its own loading, empty or filled state. A choice in the day or area sheet goes through choose,
 * which changes the filter and has all three sections reload. Two of the sections lead on to a
 * screen with details.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DebtDataWh, FinanceDataWh, OpsDataWh } from '@/api/courier/dashboards';
import { PressBase } from '@/components/buttons/PressBase';
import { DaySheet } from '@/components/calendar/DaySheet';
import { Header } from '@/components/headers/Header';
import { Feather } from '@/components/icons/Feather';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Screen } from '@/components/screen/Screen';
import { OptionList } from '@/components/sheets/OptionList';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText, yesterday } from '@/utils/dateTexts';
import { DashboardStyles } from '../shared/DashboardStyles';
import { useAreas, useFilter, type Area, type Filter } from '../shared/useAreas';
import { LongPage } from './BackToTopButton';
import { Section, useSection } from './Section';
import { debtCards, operationCards, performanceCards } from './cards';

/**
 * Has no id on purpose of the filter: picking it sets orgid to undefined, which takes the area out
 * of the choice. The filter also starts without an orgid, so isChosen compares undefined with
 * undefined and marks this entry from the start.
 */
const nationwide: Area = { name: 'Toàn quốc' };

export default function BusinessPerformanceScreen() {
  const { filter, query, change } = useFilter(() => ({
    day: yesterday(),
    order: 'rev_desc',
    orgName: nationwide.name,
  }));
  // The areas feed the sheet alone. Since nationwide is put before areas.items there, the sheet
  // has one entry even when that list is empty.
  const areas = useAreas();
  const finance = useSection(FinanceDataWh, query);
  const debts = useSection(DebtDataWh, query);
  const operations = useSection(OpsDataWh, query);
  // One value for both sheets, so they can't be open together; undefined means neither is.
  const [sheet, setSheet] = useState<'day' | 'area'>();

  // Serves both the reload in choose and the overlay, so a new section has to be added here as
  // well as to the page. The overlay needs the areas and at least one section to be loading; once
  // the areas are in, the sections show only their own spinners.
  const sections = [finance, debts, operations];
  const close = () => setSheet(undefined);
  // The reload is handed to change as a callback instead of being called here, which leaves its
  // moment to useFilter. orgid and orgName must be changed together, or the box would name another
  // area than the one asked for. The sheet is left as it is; onClose clears it.
  const choose = (changes: Partial<Filter>) => change(changes, () => sections.forEach(({ reload }) => reload()));

  return (
    <Screen header={<Header title="Hiệu quả Kinh doanh" />} background={ColorPalette.background}>
      <View style={styles.bar}>
        <View>
          <Choice label="Ngày xem:" value={dayText(filter.day)} icon="calendar" onPress={() => setSheet('day')} />
        </View>
        <View style={DashboardStyles.col}>
          <Choice label="Khu vực:" value={filter.orgName} icon="map-pin" onPress={() => setSheet('area')} />
        </View>
      </View>
      <LongPage>
        <Section
          title="Hiệu quả kinh doanh"
          loadingText="Đang tải dữ liệu hiệu suất..."
          rows={finance}
          cardsOf={performanceCards}
          onViewDetail={() => navigate('DsbKetoanDetails')}
        />
        <Section title="Chỉ số nợ" loadingText="Đang tải dữ liệu nợ..." rows={debts} cardsOf={debtCards} />
        <Section
          title="Chỉ số vận hành"
          loadingText="Đang tải dữ liệu vận hành..."
          rows={operations}
          cardsOf={operationCards}
          onViewDetail={() => navigate('DsbDetailCSVH')}
        />
      </LongPage>

      <LoadingOverlay
        isLoading={areas.isLoading && sections.some((section) => section.isLoading)}
        textcustom="Đang tải dữ liệu..."
      />
      <DaySheet visible={sheet === 'day'} value={filter.day} onPick={(day) => choose({ day })} onClose={close} />
      <OptionList
        visible={sheet === 'area'}
        title="Chọn khu vực"
        search="Tìm kiếm khu vực..."
        empty="Không tìm thấy khu vực phù hợp"
        options={{ ...areas, items: [nationwide, ...areas.items] }}
        textOf={({ name }) => name}
        isChosen={({ id }) => id === filter.orgid}
        onPick={({ id, name }) => choose({ orgid: id, orgName: name })}
        onClose={close}
      />
    </Screen>
  );
}

type ChoiceProps = { label: string; value?: string; icon: 'calendar' | 'map-pin'; onPress: () => void };

/**
 * The label is passed to PressBase too, because the visible text stands outside the pressable box.
 */
const Choice = ({ label, value, icon, onPress }: ChoiceProps) => (
  <>
    <Text style={DashboardStyles.note}>{label}</Text>
    <PressBase role="combobox" label={label} value={value} style={[DashboardStyles.row, styles.box]} onPress={onPress}>
      <Text numberOfLines={1} style={DashboardStyles.title}>
        {value}
      </Text>
      <Feather name={icon} size={18} color="#2196F3" />
    </PressBase>
  </>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: ColorPalette.white,
  },
  box: {
    minHeight: 44,
    marginTop: 2,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.borderInput,
  },
});
