/*
 * Keeps the filter of a fee list and builds the bar that changes it. The caller places `bar` on
 * its screen, calls `setCode` when a code is typed or scanned, and asks its list with the returned
 * status, code and days. A code and a newly picked filter exclude each other: each pick empties
 * the code.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useToday } from '@/components/data/useDay';
import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { fixed } from '@/components/data/useOptions';
import { FilterIcon } from '@/components/icons/FilterIcon';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { statusTraXa } from '@/constants/courierStatuses';
import { ColorPalette } from '@/constants/tokens';
import { dataFilter } from '@/utils/days';
import { localize } from '@/utils/localize';
import { spanOf } from '../statements/figures';

/**
 * The status and the days of a list of fees, this month's at first, with the bar that chooses them. A code that is
 * sought holds until one of them changes or the screen is left.
 */
export function useFeeFilter(placeholder: string, calendarClosesAfter?: number) {
  // Undefined until something is picked, which the picker treats as the option whose value is ''.
  const [status, setStatus] = useState<(typeof statusTraXa)[number]>();
  // The entry with the value '4' has to exist in `dataFilter()`: the `!` only silences the
  // compiler, and `period.label` would throw without it.
  const [period, setPeriod] = useState(() => dataFilter().find(({ value }) => value === '4')!);
  const [code, setCode] = useState('');
  // Nothing happens on focus; the returned cleanup empties the code when the screen loses it.
  // Without `useCallback` the effect would be new on each render, and its cleanup would wipe a
  // code as soon as it was set.
  useFocusEffect(useCallback(() => () => setCode(''), []));

  const bar = (
    <View style={styles.bar}>
      <FilterIcon />
      <Text>Lọc</Text>
      <PickField
        look="bordered"
        label=""
        placeholder={placeholder}
        title={localize('loctheotrangthai')}
        numberOfLines={2}
        style={[styles.field, styles.status]}
        value={status?.label}
        options={fixed(statusTraXa)}
        textOf={({ label }) => label}
        isChosen={({ value }) => value === (status?.value ?? '')}
        onPick={(picked) => {
          setStatus(picked);
          // Otherwise the list would go on asking for the one code, and the picked status would
          // seem to do nothing.
          setCode('');
        }}
      />
      <SheetField
        look="bordered"
        label=""
        placeholder={localize('loctheothoigian')}
        iconRight="calendar-blank-outline"
        numberOfLines={2}
        style={styles.field}
        value={period.label}
      >
        {(sheet) => (
          <PeriodSheet
            {...sheet}
            value={period}
            closesAfter={calendarClosesAfter}
            onPick={(picked) => {
              setPeriod(picked);
              setCode('');
            }}
          />
        )}
      </SheetField>
    </View>
  );

  const span = useToday(() => spanOf(period));
  // With `||` the value '' also becomes `undefined`, so that no status is sent when all are
  // wanted; `??` would let '' through.
  return { bar, code, setCode, status: status?.value || undefined, ...span };
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 8, backgroundColor: ColorPalette.white },
  field: { flex: 1, width: 'auto' },
  status: { flex: 1.2 },
});
