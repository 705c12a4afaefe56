/*
 * Lists the parcel sizes of an order and lets lines be added, changed or removed. The lines belong
 * to the caller: a change goes out as a new array through `onChange`, and the list is drawn from
 * the `parcels` that come back. A single index says which line the sheet edits. The sheet works on
 * its own copy until it is saved, so closing it early changes nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Parcel } from '@/api/courier/bills';
import { PressBase } from '@/components/buttons/PressBase';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { InfoRows } from '@/components/rows/InfoRows';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { numberWithCommasDot } from '@/utils/numbers';
import { textOf } from '@/utils/texts';
import { FieldRow, WholeField } from './NumberFields';
import { countOf, sizeText, whole } from './parcels';

type Props = { parcels: Parcel[]; onChange: (parcels: Parcel[]) => void };

/** The packages of an online order, by their sizes. */
export function ParcelLines({ parcels, onChange }: Props) {
  // A new line stands behind the last one.
  const [edited, setEdited] = useState<number>();
  // Puts `lines` in place of the one at `place`. With [A, B], put(0, C) gives [C, B], put(0) drops
  // A and gives [B], and put(2, C) appends, as place 2 is just past the end.
  const put = (place: number, ...lines: Parcel[]) =>
    onChange([...parcels.slice(0, place), ...lines, ...parcels.slice(place + 1)]);

  // `edited` is compared with undefined because 0 is the first line. For a new line it equals
  // `parcels.length`, where `parcels[edited]` finds nothing, so the sheet gets no line.
  return (
    <View style={styles.box}>
      <Text style={FONTS.fontMedium}>Kích thước hàng hóa DxRxC (cm)</Text>
      <PressBase style={[styles.action, styles.add]} onPress={() => setEdited(parcels.length)}>
        <Text style={styles.blue}>Thêm kích thước hàng hoá</Text>
      </PressBase>
      {parcels.map((parcel, place) => (
        <View key={place} style={styles.line}>
          <Text style={styles.size}>
            {sizeText(parcel)} (Số kiện: {parcel.qty})
          </Text>
          <PressBase style={styles.action} onPress={() => setEdited(place)}>
            <Text style={styles.blue}>Sửa</Text>
          </PressBase>
          <PressBase style={styles.action} onPress={() => put(place)}>
            <Text style={styles.red}>Xóa</Text>
          </PressBase>
        </View>
      ))}
      {parcels.length > 0 && (
        <InfoRows item={parcels} rows={[{ label: 'Tổng số kiện:', value: countOf, isParted: true }]} />
      )}
      {edited !== undefined && (
        <LineSheet line={parcels[edited]} onSave={(line) => put(edited, line)} onClose={() => setEdited(undefined)} />
      )}
    </View>
  );
}

/**
 * A missing `line` means a new one, which also changes the button's title.
 */
type SheetProps = { line?: Parcel; onSave: (line: Parcel) => void; onClose: () => void };

function LineSheet({ line, onSave, onClose }: SheetProps) {
  // `line` is read on mounting only, which is enough because the sheet is mounted anew at each
  // opening. A new line starts without sizes and with one package.
  const [typed, setTyped] = useState<Parcel>(line ?? { long: '', wide: '', high: '', qty: 1 });
  // `textOf` is needed since `qty` can be a number, like the starting 1; once typed, it is held as
  // text. The updater function keeps quick changes to two fields from overwriting each other.
  const field = (name: keyof Parcel) => ({
    value: textOf(typed[name]),
    group: numberWithCommasDot,
    onChangeText: (text: string) => setTyped((before) => ({ ...before, [name]: text })),
  });

  function save() {
    // All four must be above zero: 30, 20 and 0 with a count of 1 are refused because of the
    // third.
    const isRight = [typed.long, typed.wide, typed.high, typed.qty].every((value) => whole(value) > 0);
    // Returns before saving and closing, so the sheet stays open with what was typed.
    if (!isRight) return showErrorMessage('Kích thước và số kiện phải lớn hơn 0');
    onSave(typed);
    onClose();
  }

  return (
    <ModalizeBottom visible label="Kích thước tổng thể (Cm)" style={styles.sheet} onClose={onClose}>
      <Text role="heading" style={FONTS.h6}>
        Kích thước tổng thể (Cm)
      </Text>
      <FieldRow>
        <WholeField label="Dài" autoFocus {...field('long')} />
        <WholeField label="Rộng" {...field('wide')} />
        <WholeField label="Cao" {...field('high')} />
      </FieldRow>
      <FieldRow>
        <WholeField label="Số kiện" {...field('qty')} />
      </FieldRow>
      <PrimaryButton title={line ? 'Cập nhật' : 'Thêm mới'} style={styles.save} onPress={save} />
    </ModalizeBottom>
  );
}

/**
 * `action` gives short words such as "Sửa" a press area of at least 48 by 44.
 */
const styles = StyleSheet.create({
  box: { gap: 4, padding: 10, borderWidth: 1, borderRadius: 8, borderColor: ColorPalette.borderDCE0E4 },
  action: { minWidth: 48, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  add: { marginTop: 4, borderWidth: 1, borderStyle: 'dashed', borderRadius: 8, borderColor: ColorPalette.info },
  line: { flexDirection: 'row', alignItems: 'center' },
  size: { flex: 1 },
  blue: { color: ColorPalette.qox },
  red: { color: ColorPalette.redDiscount },
  sheet: { gap: 10 },
  save: { width: '100%', backgroundColor: ColorPalette.black },
});
