import Funnel from 'lucide-react-native/icons/funnel';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { statusTraXa } from '@/constants/courierStatuses';
import { ColorPalette } from '@/constants/tokens';
import { dataFilter } from '@/utils/days';
import { localize } from '@/utils/localize';
import { spanOf } from '../statements/figures';

/** The status and the days of a list of fees, this month's at first, with the bar that chooses them. */
export function useFeeFilter(placeholder: string) {
  const [status, setStatus] = useState<(typeof statusTraXa)[number]>();
  const [period, setPeriod] = useState(() => dataFilter().find(({ value }) => value === '4')!);

  const bar = (
    <View style={styles.bar}>
      <Funnel size={16} color={ColorPalette.black} />
      <Text>Lọc</Text>
      <PickField
        look="bordered"
        label=""
        placeholder={placeholder}
        title={localize('loctheotrangthai')}
        style={styles.field}
        value={status?.label}
        options={statusTraXa}
        textOf={({ label }) => label}
        isChosen={({ value }) => value === (status?.value ?? '')}
        onPick={setStatus}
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
        {(sheet) => <PeriodSheet {...sheet} value={period} onPick={setPeriod} />}
      </SheetField>
    </View>
  );

  return { bar, status: status?.value || undefined, ...spanOf(period) };
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 8, backgroundColor: ColorPalette.white },
  field: { flex: 1, width: 'auto' },
});
