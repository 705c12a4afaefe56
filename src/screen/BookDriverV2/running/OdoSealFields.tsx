/*
 * Keeps and shows the odometer, seal and photos entered for a stop before it is left. The hook
 * stores them in a draft named after the stop, the two field components edit that form, and the
 * note on the stop's card reads the same draft. This is why the card can tell what was entered
 * while the form itself is closed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { useKeptForm } from '@/components/data/useKeptForm';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { SideBySide } from '@/components/rows/SideBySide';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useDraftFields } from '@/platform/outbox/drafts';
import { joined } from '@/utils/joined';
import { amountField } from '@/utils/numbers';
import { useUnsentText } from '../intake/unsent';
import { EmptyPhoto } from '../shared/EmptyPhoto';
import { PhotoSheet } from '../shared/PhotoSheet';
import { countText } from './figures';
import { leaveDraft, slots, type OdoSealForm, type Slot } from './odoSeal';

/** Without `onChange` they take nothing. */
type Props = { form: OdoSealForm; onChange?: (changes: OdoSealForm) => void };

/** What is entered stays with its stop until that is left. What is filled in late never replaces it. */
export function useOdoSeal(stopId: Id, filled: OdoSealForm) {
  // The stop's id is part of the draft's name, so two stops never share their entries.
  const [entered, onChange] = useKeptForm<OdoSealForm>(leaveDraft(stopId), {}, true);
  // Entries are spread last and win. With 120 filled in and nothing entered the form shows 120;
  // once 125 is entered it stays 125, whatever reading comes later. Only the entries are kept in
  // the draft, not the filled-in values.
  return { form: { ...filled, ...entered }, onChange };
}

/** Tells on the card of a stop what waits for the departure, and what must be sent before. */
export function EnteredNote({ stop }: { stop: TripStop }) {
  const unsent = useUnsentText(stop);
  // Everything in the draft besides the two numbers is taken as a photo, so a new field that is
  // not a photo must be split off here too.
  const { odo_number, seal_number, ...photos } = useDraftFields(leaveDraft(stop.id)) ?? {};
  // Slots without a photo are not counted.
  const count = Object.values(photos).filter(Boolean).length;
  // A number that is missing, empty or 0 gives an empty text, as does a count of 0. With all three
  // empty the note is meant to be absent, which the check below relies on.
  const entered = joined(
    Number(odo_number) ? `ODO ${countText(String(odo_number))}` : '',
    Number(seal_number) ? `SEAL ${countText(String(seal_number))}` : '',
    count ? `${count} ảnh` : '',
  );
  return (
    <>
      {!!entered && <Text style={styles.entered}>{`Đã nhập, sẽ gửi khi rời trạm: ${entered}`}</Text>}
      {!!unsent && <Text style={styles.unsent}>{unsent}</Text>}
    </>
  );
}

/**
 * The names are keys of the form and the labels are what the driver reads; the order here is the
 * order on screen.
 */
const numbers = [
  ['odo_number', 'Số ODO'],
  ['seal_number', 'Số SEAL'],
] as const;

/**
 * A value of 0 is shown as an empty field with its placeholder. Each edit passes on just the one
 * field that changed.
 */
export const NumberFields = ({ form, onChange }: Props) => (
  <SideBySide>
    {numbers.map(([name, label]) => (
      <OutlinedTextField
        key={name}
        label={label}
        placeholder="0"
        {...amountField(form[name] || '', (digits) => onChange?.({ [name]: digits }), '.')}
      />
    ))}
  </SideBySide>
);

/** One row of photos. */
export function PhotoSlots({ shown, form, onChange }: Props & { shown: Slot[] }) {
  // Holds the slot whose photo is being taken. It opens the sheet and also names the field that
  // the photo is stored under.
  const [taking, setTaking] = useState<Slot>();
  // The height shrinks as the row fills: two photos get 300 / 2 = 150 each, three get 100.
  const box = { width: '100%', height: 300 / shown.length } as const;

  return (
    <View style={styles.row}>
      {shown.map((slot) => (
        <View key={slot} style={styles.half}>
          <ImageCustom
            url={form[slot]?.uri}
            titleNoImage={slots[slot].caption}
            containerStyle={styles.frame}
            imageStyle={box}
            editable={!!onChange}
            onPress={() => setTaking(slot)}
            IconImage={
              <EmptyPhoto
                label={slots[slot].caption}
                caption="No Photo"
                style={box}
                onPress={onChange && (() => setTaking(slot))}
              />
            }
          />
          <Text style={styles.caption}>{slots[slot].caption}</Text>
        </View>
      ))}
      <PhotoSheet
        visible={!!taking}
        onClose={() => setTaking(undefined)}
        onPhoto={(photo) => taking && onChange?.({ [taking]: photo })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1, gap: 4 },
  frame: { flexGrow: 0, flexBasis: 'auto' },
  entered: textStyle(13, 'regular', 400, ColorPalette.black),
  unsent: textStyle(13, 'semibold', 600, ColorPalette.badDeep),
  caption: { ...textStyle(13, 'regular', 400, ColorPalette.black), textAlign: 'center' },
});
