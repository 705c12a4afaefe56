import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getTicketsListCs } from '@/api/tickets/supportRequests';
import { useToday } from '@/components/data/useDay';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { fixed } from '@/components/data/useOptions';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Feather } from '@/components/icons/Feather';
import { Screen } from '@/components/screen/Screen';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { PRIORITY, STATUS_CFG } from '@/constants/incidents';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { start30Day, today } from '@/utils/days';
import { slashed } from './records';
import { useRequestTypes } from './RequestTypeField';
import { SupportCard } from './SupportCard';
import { SupportFilterSheet, type Choices } from './SupportFilterSheet';
import { YellowButton } from './YellowButton';

type Chip = { key: keyof Choices; label: string; title: string; options: { name: string; value: string | number }[] };

const chips: Chip[] = [
  { key: 'priority', label: 'Độ ưu tiên', title: 'Chọn độ ưu tiên', options: PRIORITY },
  {
    key: 'status_id',
    label: 'Trạng thái',
    title: 'Chọn trạng thái',
    options: STATUS_CFG.map(({ name, status_id }) => ({ name, value: status_id })),
  },
];

/** What the courier has asked of the support: in this month, unless other days are chosen. */
export default function TicketCS() {
  const user_code = useCourier()?.partnerId;
  const [choices, setChoices] = useState<Choices>({});
  const [asked, setAsked] = useState<Choices>({});
  const [showsFilter, setShowsFilter] = useState(false);
  const searchState = useState('');
  const types = useRequestTypes();
  const thisMonth = useToday(() => ({ from_date: slashed(start30Day()), to_date: slashed(today()) }));
  const requests = useLoad(getTicketsListCs, user_code ? [{ user_code, ...thisMonth, ...asked }] : undefined, {
    silent: true,
  });

  function ask(wanted: Choices) {
    if (JSON.stringify(wanted) === JSON.stringify(asked)) requests.reload();
    else setAsked(wanted);
  }

  function choose(part: Choices) {
    setChoices({ ...choices, ...part });
    ask({ ...choices, ...part });
  }

  // Whoever comes back sees the whole month, and so also a request that was just made.
  useFocusEffect(
    useCallback(() => {
      setChoices({});
      setAsked({});
    }, []),
  );

  return (
    <Screen
      header={
        <HeaderStyle1 title="Yêu cầu hỗ trợ" actions={[{ icon: 'filter', onPress: () => setShowsFilter(true) }]} />
      }
      footer={<YellowButton title="Tạo yêu cầu" onPress={() => navigate('CreateTicketCS', {})} />}
      background={ColorPalette.background}
      busy={requests.isLoading}
    >
      <View style={styles.chips}>
        <View style={styles.caption}>
          <Feather name="filter" size={16} color={ColorPalette.black} />
          <Text>Lọc</Text>
        </View>
        {chips.map(({ key, options, ...chip }) => (
          <PickField
            key={key}
            {...chip}
            options={fixed(options)}
            style={styles.chip}
            search="Nhập để tìm kiếm"
            searchState={searchState}
            value={options.find(({ value }) => value === choices[key])?.name}
            textOf={({ name }) => name}
            isChosen={({ value }) => value === choices[key]}
            onPick={({ value }) => choose({ [key]: value })}
            onClear={() => choose({ [key]: null })}
          />
        ))}
      </View>
      <PagedList
        list={listOf(requests)}
        empty="Không có yêu cầu hỗ trợ"
        renderItem={(row) => <SupportCard request={row} />}
      />
      <SupportFilterSheet
        visible={showsFilter}
        {...{ choices, types, searchState }}
        change={(part) => setChoices({ ...choices, ...part })}
        onSearch={() => {
          setShowsFilter(false);
          ask(choices);
        }}
        onClose={() => setShowsFilter(false)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, backgroundColor: ColorPalette.white },
  caption: { alignItems: 'center' },
  chip: { flex: 1 },
});
