/*
 * Edits the filter of the history in a local copy and hands it over only when the button is
 * pressed. Leaving the screen any other way changes nothing in the list.
 */
import { useState } from 'react';

import { fixed } from '@/components/data/useOptions';
import { OptionList } from '@/components/sheets/OptionList';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { titleOfLetters, XNK_OPERATION_TYPES } from '../codes/xnk';
import { DayRange } from '../shared/DayRange';
import { ScanButton } from '../shared/ScanButton';
import { ScanInput, ScanSelect } from '../shared/ScanInput';
import { ScanForm } from '../shared/ScanScreen';
import { filterOf } from './historyFilter';

export default function FilterHistoryQOV({ route }: ScreenProps<'FilterHistoryQOV'>) {
  // The params are read at the first render only; from then on the form is the one source.
  const [form, setForm] = useState(() => filterOf(route.params));

  // `form.type` holds the letters and the field shows their title: WEG appears as 'Xuất kho trả
  // hàng'. The button spreads the form into a new object, which the history needs to notice a
  // filter that was not changed.
  return (
    <ScanForm
      title="Lọc"
      footer={<ScanButton inRow title="HOÀN TẤT" onPress={() => navigate('CompletedHistory', { ...form })} />}
    >
      <ScanInput
        label="Mã xuất nhập kho"
        placeholder="Nhập mã xuất nhập kho"
        value={form.value}
        onChangeText={(value) => setForm({ ...form, value })}
      />
      <ScanSelect label="Loại XNK" placeholder="Chọn loại XNK" value={titleOfLetters(form.type)}>
        {(sheet) => (
          <OptionList
            {...sheet}
            title="Danh sách loại XNK"
            options={fixed(XNK_OPERATION_TYPES)}
            textOf={({ title }) => title}
            isChosen={({ letters }) => letters === form.type}
            onPick={({ letters }) => setForm({ ...form, type: letters })}
          />
        )}
      </ScanSelect>
      <DayRange days={form} onChange={(days) => setForm({ ...form, ...days })} />
    </ScanForm>
  );
}
