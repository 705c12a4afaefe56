/*
 * Lets the user pick one employee from a list filtered by name. The typed text and the search in
 * force are kept apart: typing changes only the first, and the button or a submit from the field
 * copies it into the second. The filter works on the items already loaded, so a search itself
 * makes no request.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import type { Options } from '@/components/data/useOptions';
import { OptionsState } from '@/components/sheets/OptionsState';
import { Sheet } from '@/components/sheets/Sheet';
import { BrandColors } from '@/constants/tokens';
import { ScanButton } from '../shared/ScanButton';
import { ScanInput, type OpenSheet } from '../shared/ScanInput';
import { ScanText } from '../shared/ScanText';

/**
 * Ids are compared strictly when a row is marked as checked, so the number 7 and the text 7 count
 * as different.
 */
export type RedirectEmployee = { employee_id: number | string; employee_name: string };

type Props = OpenSheet & {
  employees: Options<RedirectEmployee>;
  chosen?: RedirectEmployee;
  onPick: (employee: RedirectEmployee) => void;
};

/** Finds an employee by a part of the name, when the button is pressed. */
export function ModalSearchListItem({ employees, chosen, onPick, ...sheet }: Props) {
  const [typed, setTyped] = useState('');
  // Every name includes an empty text, so the whole list shows until the first search, and again
  // after searching with an emptied field.
  const [search, setSearch] = useState('');
  const find = () => setSearch(typed);
  // Case and accents count: lam does not find Lâm. An employee without a name is treated as having
  // an empty one and drops out as soon as something is searched.
  const found = employees.items.filter(({ employee_name = '' }) => employee_name.includes(search));

  // The sheet is told to close before the caller hears of the pick, so whatever the caller starts
  // then comes after the closing.
  function pick(employee: RedirectEmployee) {
    sheet.onClose();
    onPick(employee);
  }

  const header = (
    <View style={styles.search}>
      <ScanInput placeholder="Nhập kho" value={typed} style={styles.field} onChangeText={setTyped} onSubmit={find} />
      <ScanButton title="Tìm kiếm" onPress={find} />
    </View>
  );

  // The FlatList does the scrolling, so the sheet's own is turned off. With taps set to handled, a
  // press on a row counts even while the keyboard is open. The empty text depends on the filtered
  // list, so it also covers a search that finds nobody.
  return (
    <Sheet {...sheet} label="Chọn nhân viên" header={header} height={500} scrolls={false}>
      <FlatList
        data={found}
        keyboardShouldPersistTaps="handled"
        ListFooterComponent={<OptionsState options={employees} isEmpty={found.length === 0} empty="Trống" />}
        renderItem={({ item }) => (
          <PressBase
            role="radio"
            checked={item.employee_id === chosen?.employee_id}
            style={styles.row}
            onPress={() => pick(item)}
          >
            <ScanText>{item.employee_name}</ScanText>
          </PressBase>
        )}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', gap: 10, padding: 16 },
  field: { flex: 1 },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    marginHorizontal: 16,
    borderTopWidth: 1,
    borderColor: BrandColors.divider,
  },
});
