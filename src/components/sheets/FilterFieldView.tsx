/*
 * Draws one field of a filter and turns what the user does into a partial `Filter`.
 * `FilterFieldView` picks the component by `kind`; that component reads its value from `draft` and
 * reports through `change`, keeping no copy of its own. `FilterSheet` spreads each part over the
 * draft it last rendered with, so keys left out of a part keep their values. For the same reason,
 * fields that belong together must go into a single `change`: a second call in the same press
 * would start from the old draft and undo the first.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { DaySheet } from '@/components/calendar/DaySheet';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { dateFormatDMY } from '@/utils/dateTexts';
import { amountField } from '@/utils/numbers';
import type { Filter, FilterField, Option } from './filterFields';
import { PickField } from './PickField';
import { SheetField } from './SheetField';

type Field = FilterField<string>;
/**
 * `Kind` narrows `field` to one member of the union: `FieldProps<'text'>` has only the text field,
 * while plain `FieldProps` accepts every kind.
 */
type FieldProps<Kind = Field['kind']> = {
  field: Extract<Field, { kind: Kind }>;
  draft: Filter;
  change: (part: Filter) => void;
};

/** One field of a `FilterSheet`, as it is drawn. */
export function FilterFieldView({ field, ...props }: FieldProps) {
  // Each test narrows `field` for the next, so only `days` is left for the last return. A kind
  // added to the union without a test here ends up at `Days` and fails the type check.
  if (field.kind === 'heading') return <Text style={styles.heading}>{field.label}</Text>;
  if (field.kind === 'text') return <Typed field={field} {...props} />;
  if (field.kind === 'choice') return <Choice field={field} {...props} />;
  if (field.kind === 'options') return <InSight field={field} {...props} />;
  if (field.kind === 'amounts') return <Amounts field={field} {...props} />;
  if (field.kind === 'day') return <Day field={field} {...props} />;
  return <Days field={field} {...props} />;
}

/**
 * `??` keeps a stored 0 visible as "0"; only null and undefined show as empty. Erasing the text
 * stores an empty string, not undefined.
 */
const Typed = ({ field: { label, name, keyboardType }, draft, change }: FieldProps<'text'>) => (
  <OutlinedTextField
    label={label}
    placeholder={label}
    keyboardType={keyboardType}
    value={String(draft[name] ?? '')}
    onChangeText={(text) => change({ [name]: text })}
  />
);

/**
 * The keys must be present with the value undefined, since a missing key would leave the old value
 * in the draft: `emptied(['a', 'b'])` gives `{ a: undefined, b: undefined }`.
 */
const emptied = (names: string[]): Filter => Object.fromEntries(names.map((name) => [name, undefined]));

/**
 * One pick can fill several draft keys. `sets` maps each draft key to the option's property that
 * it is read from: `{ cityId: 'id', cityName: 'name' }` copies `option.id` into `draft.cityId` and
 * `option.name` into `draft.cityName`.
 */
function Choice({ field, draft, change }: FieldProps<'choice'>) {
  const { sets, clears = [], clearsOnPickOnly, emptiesSearch, options, ...rest } = field;
  const written = Object.entries(sets) as [key: string, from: string][];
  // The first entry of `sets` supplies the text of both the field and its rows, so the order of
  // its keys matters: the readable one comes first. `sets` must not be empty, or this
  // destructuring throws.
  const [textKey, textFrom] = written[0]!;
  const without = (others: string[]) => emptied([...Object.keys(sets), ...others]);
  // Every mapped key has to match strictly: two options with the same name but different ids are
  // not both chosen, and the number 1 does not match the string "1".
  const isChosen = (option: Option) => written.every(([key, from]) => draft[key] === option[from]);

  function pick(option: Option) {
    // Comes before the early return, so that picking the option already chosen empties the search
    // too.
    if (emptiesSearch) field.searchState?.[1]('');
    // Picking the same option again must not reach `change`, which would empty the fields named in
    // `clears` although nothing they depend on has changed.
    if (isChosen(option)) return;
    // The picked values are spread last, so a key that is in both `clears` and `sets` ends up
    // filled, not emptied.
    change({ ...without(clears), ...Object.fromEntries(written.map(([key, from]) => [key, option[from] as string])) });
  }

  // Clearing the field empties the keys of `sets` and those in `clears` as well, unless
  // `clearsOnPickOnly` keeps the latter.
  return (
    <PickField
      {...rest}
      value={String(draft[textKey] ?? '')}
      options={options}
      textOf={(option) => String(option[textFrom] ?? '')}
      isChosen={isChosen}
      onPick={pick}
      onClear={() => change(without(clearsOnPickOnly ? [] : clears))}
    />
  );
}

/**
 * All options share one draft key, so at most one value is held although they act as checkboxes;
 * pressing the chosen one again sets the key to undefined.
 */
const InSight = ({ field: { label, name, options }, draft, change }: FieldProps<'options'>) => (
  <View role="group" aria-label={label}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.row}>
      {options.map(({ text, value }) => (
        <PressBase
          key={value}
          role="checkbox"
          checked={draft[name] === value}
          style={[styles.option, draft[name] === value && styles.chosen]}
          onPress={() => change({ [name]: draft[name] === value ? undefined : value })}
        >
          <Text>{text}</Text>
        </PressBase>
      ))}
    </View>
  </View>
);

function Day({ field: { label, name }, draft, change }: FieldProps<'day'>) {
  // An empty day stays undefined and skips the formatting below, because `dayjs(undefined)` means
  // now and would show today as if it were picked.
  const day = draft[name] ? String(draft[name]) : undefined;
  return (
    <SheetField
      iconRight="calendar"
      label={label}
      value={day && dayjs(day).format(dateFormatDMY)}
      onClear={() => change({ [name]: undefined })}
    >
      {(sheet) => <DaySheet {...sheet} value={day} onPick={(picked) => change({ [name]: picked })} />}
    </SheetField>
  );
}

function Days({
  field: { label: heading, from, to, isOpenEnded, endsToday, format = dateFormatDMY },
  draft,
  change,
}: FieldProps<'days'>) {
  const range = [draft[from], draft[to]].map((day) => (day ? String(day) : undefined));
  // Today is only displayed as the end, when there is a start and no end. The draft and the
  // `RangeSheet` still get an undefined end, so the range goes on following the current day.
  const shown = endsToday && range[0] && !range[1] ? [range[0], dayjs().format()] : range;

  // Both fields open the same range picker, and a pick writes both ends at once. Clearing empties
  // both ends too, unless `isOpenEnded`: then index 0 empties `from` and index 1 empties `to`.
  return (
    <View>
      {!!heading && <Text style={styles.label}>{heading}</Text>}
      <View style={styles.row}>
        {['Từ ngày', 'Đến ngày'].map((label, index) => (
          <SheetField
            iconRight="calendar"
            key={label}
            label={label}
            style={styles.half}
            value={shown[index] && dayjs(shown[index]).format(format)}
            onClear={() => change(emptied(isOpenEnded ? [index ? to : from] : [from, to]))}
          >
            {(sheet) => (
              <RangeSheet {...sheet} value={range} onPick={(start, end) => change({ [from]: start, [to]: end })} />
            )}
          </SheetField>
        ))}
      </View>
    </View>
  );
}

/**
 * `||` turns a stored 0 into an empty field, where the placeholder shows "0". `from` and `to` must
 * be different names, as they serve as React keys and decide the labels.
 */
const Amounts = ({ field: { label, from, to }, draft, change }: FieldProps<'amounts'>) => (
  <View role="group" aria-label={label}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.row}>
      {[from, to].map((name) => (
        <OutlinedTextField
          key={name}
          label={name === from ? 'Từ' : 'Đến'}
          placeholder="0"
          style={styles.half}
          {...amountField(String(draft[name] || ''), (digits) => change({ [name]: digits }), '.')}
        />
      ))}
    </View>
  </View>
);

/**
 * `option` already has a border as wide as the chosen one, so choosing changes colours without
 * moving the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  heading: { fontWeight: '600', color: ColorPalette.black },
  half: { flex: 1 },
  label: { marginBottom: 4, color: ColorPalette.secondaryText },
  option: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: ColorPalette.borderColor,
  },
  chosen: { borderColor: ColorPalette.primary, backgroundColor: ColorPalette.primaryBackground },
});
