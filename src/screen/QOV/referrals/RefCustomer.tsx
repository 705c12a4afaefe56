/*
 * Shows the courier's referrals of one month in two tabs: the customers referred, with a donut of
 * their statuses, and those who bring in revenue, with totals. Tab, month and filter are state
 * here, and from them come the questions of two loads, of which only the one for the active tab is
 * asked. The filter sheet edits a draft of its own tab's fields and hands it to apply, which
 * updates the state and so the question.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { getCustomerRenue, getRefCustomerByTicket, type RefStatusCounts } from '@/api/crm/referrals';
import { figureOf } from '@/components/data/figures';
import { PagedList } from '@/components/data/PagedList';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { fixed } from '@/components/data/useOptions';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { DonutWithLegend } from '@/components/rows/DonutWithLegend';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText, nowDate } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { LeadCard, Overview, RevenueCard, Totals } from './cards';
import { referralsOf } from './referral';

/**
 * One table serves both the status filter and the donut. There value is the code sent to the
 * server, and count names the field of the answer that holds the number. The literal types from
 * `as const` let count index the answer.
 */
const statuses = [
  { name: 'Mới', value: 'New', color: '#006DFF', count: 'count_new' },
  { name: 'Chờ duyệt', value: 'Waiting', color: '#3BE9DE', count: 'count_waiting' },
  { name: 'Đang liên hệ', value: 'In Process', color: '#8F80F3', count: 'count_in_Process' },
  { name: 'Chờ cấp mã', value: 'IsSync', color: '#FF7F97', count: 'count_IsSync' },
  { name: 'Đã ký HĐ', value: 'Converted', color: ColorPalette.good, count: 'count_converted' },
  { name: 'Từ chối duyệt', value: 'Reject', color: ColorPalette.red, count: 'count_reject' },
] as const;

type Filter = Partial<Record<'search' | 'status' | 'statusName' | 'name' | 'phone', string>>;

/**
 * The position in this list is the tab number, used for the sheet's fields and for the choice of
 * load. Choosing a status sets two filter fields: its name for display and its code for the
 * request.
 */
const tabs: { name: string; fields: FilterField<keyof Filter>[] }[] = [
  {
    name: 'Khách hàng mới',
    fields: [
      { kind: 'text', label: 'Nhập tên/sđt khách hàng', name: 'search' },
      {
        kind: 'choice',
        label: 'Chọn trạng thái',
        options: fixed(statuses),
        sets: { statusName: 'name', status: 'value' },
      },
    ],
  },
  {
    name: 'KH PS doanh thu',
    fields: [
      { kind: 'text', label: 'Nhập tên khách hàng', name: 'name' },
      { kind: 'text', label: 'Nhập sđt khách hàng', name: 'phone', keyboardType: 'numeric' },
    ],
  },
];

const silent = { silent: true };

/** The customers whom the courier has referred in a month, and what they have brought in. */
export default function RefCustomer() {
  const code = useCourier()?.partnerId;
  const [tab, setTab] = useState(0);
  const [month, setMonth] = useFromToday(nowDate);
  const [filter, setFilter] = useState<Filter>({});
  const [isFiltering, setFiltering] = useState(false);
  // Name and phone count for one search: another tab or month, or a return, shows all customers again.
  const [{ name, phone }, setSought] = useState<Filter>({});
  // The inner function is the cleanup, which runs when the screen loses focus. Without useCallback
  // each render would pass a new effect, and its cleanup would wipe the search just made.
  useFocusEffect(useCallback(() => () => setSought({}), []));
  // Search and status are read from filter, so they outlast a change of tab or month, unlike name
  // and phone.
  const { search = '', status } = filter;

  // The question is undefined on the other tab or without a courier. Here referralsOf widens the
  // picked day to its whole month.
  const leads = useLoad(
    getRefCustomerByTicket,
    code && tab === 0 ? [{ ...referralsOf(code, month), search, status }] : undefined,
    silent,
  );
  // An emptied name or phone is sent as undefined, so it does not count as a condition.
  const revenue = useLoad(
    getCustomerRenue,
    code && tab === 1
      ? [{ value: code, month: dayText(month, 'MM'), name: name || undefined, phone: phone || undefined }]
      : undefined,
    silent,
  );
  const shown = tab === 0 ? leads : revenue;
  // Passes on the state of the active load with its items. When the load reports none, the list is
  // emptied whatever items were given. The comma in <Item,> keeps TSX from reading it as a tag.
  const listWith = <Item,>(items: Item[] = []) => ({ ...shown, items: shown.hasNone ? [] : items });
  const totals = revenue.data?.data;

  // Both swiping and picking a month come through here, so neither can leave an old name or phone
  // search in force.
  function show(nextTab: number, nextMonth: string) {
    setTab(nextTab);
    setMonth(nextMonth);
    setSought({});
  }
  const period = { month, onPick: (picked: string) => show(tab, picked) };

  function apply(chosen: Filter) {
    // Compares with what was last asked, not with the sheet. After a change of month the sheet may
    // still hold a name while none is sought; applying it then is a new question and needs no
    // reload.
    const isSame =
      tab === 0
        ? (chosen.search ?? '') === search && chosen.status === status
        : chosen.name === name && chosen.phone === phone;
    // Unchanged values make the same question, which would not be asked again by itself, so
    // pressing search has to reload.
    if (isSame) shown.reload();
    setFilter(chosen);
    // Kept apart from filter, so that the sheet remembers a name after the search for it has
    // ended.
    setSought(chosen);
  }

  return (
    <Screen
      background={ColorPalette.background}
      header={
        <HeaderStyle1
          title={localize('khachanggioithieu')}
          actions={[
            { icon: tab === 0 ? 'user-plus' : undefined, onPress: () => navigate('CreateRefCustomer', {}) },
            { icon: 'search', onPress: () => setFiltering(!isFiltering) },
          ]}
        />
      }
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={(next) => show(next, month)}>
        {tab === 0 ? (
          <PagedList
            list={listWith(leads.data?.data?.leads)}
            ListHeaderComponent={
              <Overview {...period}>
                <Shares counts={leads.data && (leads.data.data?.paging?.count_details ?? {})} />
              </Overview>
            }
            renderItem={(lead) => <LeadCard lead={lead} />}
          />
        ) : (
          <PagedList
            list={listWith(totals?.detail)}
            ListHeaderComponent={
              <Overview {...period}>
                <Totals
                  areKnown={!!totals}
                  figures={[
                    { title: 'Khách hàng', icon: 'account', total: totals?.totalCustomer, change: totals?.rateCus },
                    {
                      title: 'Hoa hồng (VNĐ)',
                      icon: 'cash',
                      total: totals?.totalCommission,
                      change: totals?.rateTienks,
                      decimals: 2,
                    },
                  ]}
                />
              </Overview>
            }
            renderItem={(customer) => <RevenueCard customer={customer} />}
          />
        )}
      </SwipeTabs>
      <FilterSheet
        visible={isFiltering}
        fields={tabs[tab]!.fields}
        filter={filter}
        applyText="Tìm kiếm"
        onApply={apply}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

/** The red slice measures what customers have refused, and its legend what the company has. */
function Shares({ counts }: { counts?: RefStatusCounts }) {
  // Holds the name of a status, which must be one from the table above.
  const [selected, setSelected] = useState('Mới');
  // The number in value replaces the status code from the spread, so it has to come after it. With
  // count_reject 5 and count_customerReject 2, the red slice is drawn as 2 while its legend says
  // 5. Before an answer the slices are 0, and figureOf gets undefined, which tells unknown from
  // zero.
  const slices = statuses.map(({ count, ...status }) => ({
    ...status,
    value: counts?.[count === 'count_reject' ? 'count_customerReject' : count] ?? 0,
    figure: figureOf(counts, (known) => known[count] ?? 0),
  }));
  return (
    <DonutWithLegend
      slices={slices}
      total={String(figureOf(counts, ({ count_total }) => count_total ?? 0))}
      unit="Tổng"
      raises
      selected={selected}
      onSelect={setSelected}
    />
  );
}
