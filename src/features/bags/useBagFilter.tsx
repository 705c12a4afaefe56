import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useRef, useState } from 'react';

import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { fixed } from '@/components/data/useOptions';
import { HeaderFilter } from '@/components/headers/HeaderFilter';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { OptionList } from '@/components/sheets/OptionList';
import { dataStatusPackage } from '@/constants/courierStatuses';
import { thisMonth, type Period } from '@/utils/days';
import { localize } from '@/utils/localize';

type Options = {
  /** With a search and a choice of the status, beside the period. */
  isFull: boolean;
  /** A range whose last day is not picked yet runs until now. Otherwise the one before holds. */
  takesOpenRange?: boolean;
};

/** What a list of bags is narrowed by, with the header and the sheets that choose it. */
export function useBagFilter({ isFull, takesOpenRange }: Options) {
  const [chosen, setChosen] = useState(() => thisMonth());
  const [asked, setAsked] = useState(chosen);
  const [status, setStatus] = useState('');
  const [open, setOpen] = useState<'period' | 'status'>();
  const [hasSearchBar, showSearchBar] = useState(false);
  const typed = useRef('');
  /** The last search. Another filter ends it, and so does coming back to the screen. */
  const [searched, setSearched] = useState<string>();
  const endSearch = useCallback(() => setSearched(undefined), []);
  useFocusEffect(endSearch);
  const close = () => setOpen(undefined);

  function pickPeriod(period: Period) {
    setChosen(period);
    if (!period.todate && !takesOpenRange) return;
    setAsked(period.todate ? period : { ...period, todate: dayjs().format() });
    endSearch();
  }

  function pickStatus({ value }: { value: string }) {
    setStatus(value);
    endSearch();
  }

  /** `list` is asked again when the same is searched twice. Without it, the header has nothing but its title. */
  function header(title: string, list?: { reload: () => void }) {
    const search = () => (searched === typed.current ? list?.reload() : setSearched(typed.current));
    if (!isFull) {
      return (
        <HeaderStyle1
          title={title}
          actions={[{ icon: list && (takesOpenRange ? 'filter' : 'calendar'), onPress: () => setOpen('period') }]}
        />
      );
    }
    return (
      <HeaderFilter
        title={title}
        haveSearchBar={list && hasSearchBar}
        onPressSearch={list && (() => showSearchBar(!hasSearchBar))}
        onPressDay={list && (() => setOpen('period'))}
        onPressFilter={list && (() => setOpen('status'))}
        onChangeValue={(text) => (typed.current = text)}
        onEndEditing={search}
        onSearch={search}
      />
    );
  }

  const sheets = (
    <>
      <PeriodSheet visible={open === 'period'} value={chosen} onPick={pickPeriod} onClose={close} />
      <OptionList
        visible={open === 'status'}
        title={localize('loctheotrangthai')}
        options={fixed(dataStatusPackage)}
        textOf={({ label }) => label}
        isChosen={({ value }) => value === status}
        onPick={pickStatus}
        onClose={close}
      />
    </>
  );

  const range = { StartDate: dayjs(asked.fromdate).valueOf(), EndDate: dayjs(asked.todate).valueOf() };
  return { range, isWhole: chosen.todate !== '', status, searched, endSearch, header, sheets };
}
