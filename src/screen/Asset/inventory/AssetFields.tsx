/*
 * Renders the fields that describe an asset, for declaring, checking and viewing alike. It keeps
 * no state of its own: values, errors and changes come from the form of the parent, and what can
 * be picked is worked out from that form and the catalogue on each render. Choices build on one
 * another, so a new category or type clears what was picked beneath it.
 */
import dayjs from 'dayjs';

import type { AssetCategory } from '@/api/tickets/assetDeclarations';
import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { fixed, type Options } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import type { useForm } from '@/components/fields/useForm';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { dateFormatYMD_hms24h, dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { amountField } from '@/utils/numbers';
import { ASSET_USAGE_STATUS, statusIn } from '../shared/statuses';
import { offerFor, optionOf, uniforms, withOption, type AssetForm } from './declaration';
import { SupplierField } from './SupplierField';

/**
 * Takes the whole result of useForm, so that the parent can spread its form state in directly.
 */
type Props = ReturnType<typeof useForm<AssetForm>> & {
  catalogue: Options<AssetCategory>;
  editable: boolean;
};

/** What an asset is. Type, brand and features fall with what they were chosen under. */
export function AssetFields({ form, change, field, errorOf, catalogue, editable }: Props) {
  // Depends on the current form, so the lists follow a new category or type without any effect to
  // keep them in step.
  const { types, brands, features } = offerFor(form, catalogue.items);
  // The picker below finds the chosen entry by comparing objects with ===, so this has to be the
  // very entry of ASSET_USAGE_STATUS and not a copy.
  const usage = statusIn(ASSET_USAGE_STATUS, form.usage_status);

  // The category is shown in any case; type and brand need options or an existing value, so an old
  // value stays visible even if the catalogue offers nothing for it. Picking the current value
  // again changes nothing and so clears nothing. A new category is written together with an empty
  // type, brand and feature list in a single change, so the form never holds a type from another
  // category.
  const choice = (name: 'category' | 'type' | 'brand', label: string, options: string[], falls?: Partial<AssetForm>) =>
    (name === 'category' || options.length > 0 || !!form[name]) && (
      <PickField
        label={label}
        search="Tìm kiếm"
        editable={editable}
        {...errorOf(name)}
        value={form[name]}
        options={{ ...catalogue, items: options }}
        textOf={(one) => one}
        isChosen={(one) => one === form[name]}
        onPick={(one) => one !== form[name] && change({ ...falls, [name]: one })}
      />
    );

  // Brand clears nothing, as no field is reset under it. An error on the features is shown just at
  // those without an answer: with two features and one answered, the other alone is marked. The
  // piece count appears for uniforms only. For the value, amountField is spread after field, so
  // its props win where both set the same one. The handover time is stored as formatted text, not
  // as a date object.
  return (
    <>
      <OutlinedTextField label={localize('tentaisan')} editable={editable} {...field('name')} />
      {choice(
        'category',
        localize('chondanhmuc'),
        catalogue.items.map(({ cate_name }) => cate_name),
        { type: '', brand: '', features: [] },
      )}
      {choice('type', localize('loaitaisan'), types, { brand: '', features: [] })}
      {choice('brand', localize('thuonghieu'), brands)}
      {features.map(({ feature_id, feature_name, options = [] }) => (
        <PickField
          key={feature_id}
          label={feature_name}
          editable={editable}
          {...(!optionOf(form, feature_id) && errorOf('features'))}
          value={optionOf(form, feature_id)?.option_name}
          options={fixed(options)}
          textOf={({ value }) => value}
          isChosen={({ option_id }) => option_id === optionOf(form, feature_id)?.option_id}
          onPick={({ option_id, value }) =>
            change({ features: withOption(form, { feature_id, option_id, option_name: value }) })
          }
        />
      ))}
      {form.category === uniforms && (
        <OutlinedTextField label="Số cái" keyboardType="number-pad" editable={editable} {...field('pieces')} />
      )}
      <OutlinedTextField
        label={localize('giatritaisan')}
        editable={editable}
        {...field('value')}
        {...amountField(form.value, (value) => change({ value }))}
      />
      <OutlinedTextField label={localize('vat')} keyboardType="numeric" editable={editable} {...field('vat')} />
      <SupplierField editable={editable} {...errorOf('supplier_name')} chosen={form} onPick={change} />
      <PickField
        label={localize('tinhtrang')}
        editable={editable}
        value={usage.text}
        options={fixed(Object.entries(ASSET_USAGE_STATUS))}
        textOf={([, { text }]) => text}
        isChosen={([, status]) => status === usage}
        onPick={([usage_status]) => change({ usage_status })}
      />
      <SheetField
        label="Ngày bàn giao"
        iconRight="calendar"
        editable={editable}
        value={dayText(form.handover_time, 'HH:mm DD/MM/YYYY')}
      >
        {(sheet) => (
          <DateTimeSheet
            {...sheet}
            value={form.handover_time}
            onPick={(time) => change({ handover_time: dayjs(time).format(dateFormatYMD_hms24h) })}
          />
        )}
      </SheetField>
      <OutlinedTextField
        label="Ghi chú"
        placeholder={localize('nhapghichu')}
        numberOfLines={2}
        editable={editable}
        {...field('note')}
      />
    </>
  );
}
