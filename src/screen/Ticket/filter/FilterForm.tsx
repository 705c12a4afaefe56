/*
 * Shows a form that edits one draft of a filter and hands it to the caller when the user presses
 * "Lọc". The draft starts from `initial`, with the days of its period brought up to date. Picked
 * options and the period go through `choose`, which also decides whether the calendar shows, while
 * the keyword and the calendar itself write to the draft directly. The draft keeps whole options,
 * not ids, so a caller that asks the service has to pass it through `applied`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { fixed } from '@/components/data/useOptions';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { SelectField } from '@/components/fields/SelectField';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigationGoBack } from '@/navigation/ref';
import { DD_MM_YYYY_FORMAT, dayText } from '@/utils/dateTexts';
import { dataFilter, dayEnd, otherPeriod, type Period } from '@/utils/days';
import { localize } from '@/utils/localize';
import { dated, type ChoiceField, type FilterDraft } from './choices';

type Props = {
  title: string;
  /** The field for a keyword. Without it there is none. */
  keyword?: { label: string; placeholder: string };
  fields: ChoiceField[];
  initial?: FilterDraft;
  /** Called once the form has been left. */
  onApply: (draft: FilterDraft) => void;
};

/**
 * Compares as text, so a period kept as the number 7 and one kept as '7' count as the same.
 */
const isOwnRange = ({ dateOptionValue }: FilterDraft) => String(dateOptionValue) === otherPeriod.value;

/**
 * Turns a preset into the four keys that the draft uses. Called with nothing, it still returns the
 * four keys, now undefined, and spreading them over the draft is what clears the old period. An
 * empty object would leave it in place.
 */
const periodOf = (preset?: Period) => ({
  from_date: preset?.fromdate,
  to_date: preset?.todate,
  dateOptionValue: preset?.value,
  dateOption: preset?.label,
});

/** The filter of tickets or of tasks: a keyword, some choices and a period. */
export function FilterForm({ title, keyword, fields, initial = {}, onApply }: Props) {
  // The initializer runs on mount only. A later change of `initial` does not reach the draft
  // unless the form is mounted again, which TicketFilter brings about with a `key`.
  const [draft, setDraft] = useState(() => dated(initial));
  const [showsCalendar, setShowsCalendar] = useState(isOwnRange(initial));

  /** With a range of the user's own, the calendar follows every choice. */
  function choose(part: FilterDraft) {
    // The calendar is decided from the merged values because `draft` is still the old one here,
    // even after `setDraft`. Picking the own range opens it, and so does picking, say, a priority
    // while that range stays chosen.
    setDraft({ ...draft, ...part });
    setShowsCalendar(isOwnRange({ ...draft, ...part }));
  }

  function apply() {
    navigationGoBack();
    onApply(draft);
  }

  const button = { style: styles.button, textStyle: styles.buttonText };
  // "Đặt lại" empties the whole draft, with it any keys of `initial` that have no field here, such
  // as `monitor_type`. It hands over nothing until "Lọc" is pressed.
  const footer = (
    <>
      <PrimaryButton {...button} title="Đặt lại" onPress={() => setDraft({})} />
      <PrimaryButton {...button} title="Lọc" onPress={apply} />
    </>
  );

  // The two kinds of option name their parts differently: a choice shows its `value` and is
  // matched by `id`, while a period shows its `label` and is matched by `value`. The two day
  // fields are editable only with an own range. A day picked as the start is stored with 00:00:00
  // after it, and a range without an end yet stores '' as `to_date`.
  return (
    <FormScreen title={title} footer={footer}>
      {keyword && (
        <ClearableTextField
          {...keyword}
          style={styles.wide}
          value={draft.q ?? ''}
          onChangeText={(q) => setDraft({ ...draft, q })}
        />
      )}
      {fields.map(({ key, title: label, placeholder, options }) => (
        <PickField
          key={key}
          look="bordered"
          style={styles.wide}
          {...{ label, placeholder }}
          options={fixed(options)}
          title={localize('trangthai')}
          value={draft[key]?.value}
          textOf={({ value }) => value}
          isChosen={({ id }) => id === draft[key]?.id}
          onPick={(option) => choose({ [key]: option })}
          onClear={() => choose({ [key]: undefined })}
        />
      ))}
      <PickField
        look="bordered"
        style={styles.wide}
        label={localize('hanxuly')}
        placeholder={localize('loctheothoigian')}
        title={localize('loctheothoigian')}
        value={draft.dateOption}
        options={fixed(dataFilter())}
        textOf={({ label }) => label}
        isChosen={({ value }) => value === String(draft.dateOptionValue)}
        onPick={(preset) => choose(periodOf(preset))}
        onClear={() => choose(periodOf())}
      />
      <View style={styles.days}>
        {(['from_date', 'to_date'] as const).map((end) => (
          <SelectField
            key={end}
            iconRight="calendar"
            style={styles.day}
            placeholder={end === 'from_date' ? 'Từ ngày' : 'Đến ngày'}
            value={dayText(draft[end], DD_MM_YYYY_FORMAT)}
            editable={isOwnRange(draft)}
            onPress={() => setShowsCalendar(true)}
          />
        ))}
      </View>
      <RangeSheet
        visible={showsCalendar}
        value={[draft.from_date, draft.to_date]}
        onPick={(start, end) => setDraft({ ...draft, from_date: `${start} 00:00:00`, to_date: end ? dayEnd(end) : '' })}
        onClose={() => setShowsCalendar(false)}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  days: { flexDirection: 'row', gap: 10 },
  day: { flex: 1, width: 'auto' },
  button: { flex: 1, marginTop: 0, borderRadius: 8, backgroundColor: ColorPalette.yellow1, boxShadow: [] },
  buttonText: textStyle(16, 'semibold', 600, ColorPalette.black),
});
