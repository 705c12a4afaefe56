/*
 * Renders the price calculator that the brands share and runs it from input to result. Entries
 * live in one form; when the button is pressed, a customer who pays later is confirmed, the form
 * is checked, and a shipment built from both goes to `price`. The shipment and its quote are then
 * stored together, which opens the result sheet; closing the sheet clears them but leaves the
 * form. What differs between brands comes in through `brand`, what differs between uses through
 * the other props.
 */
import { useEffect, useEffectEvent, useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import type { getInfoCustomerQOV, PriceQuote } from '@/api/courier/prices';
import { CustomButton } from '@/components/buttons/CustomButton';
import { useAsk } from '@/components/data/useAction';
import { fixed, type Options } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PlaceFields } from '@/components/fields/PlaceFields';
import { useForm } from '@/components/fields/useForm';
import { MyHeader } from '@/components/headers/MyHeader';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette } from '@/constants/tokens';
import { useCustomer } from '@/features/customer/useCustomer';
import type { DraftName } from '@/platform/outbox/drafts';
import { localize } from '@/utils/localize';
import { asTyped } from '@/utils/texts';
import { FieldRow, MeasureField, SizeFields, WholeField } from './NumberFields';
import { ParcelLines } from './ParcelLines';
import { checkCount, countOf } from './parcels';
import { ResultSheet } from './ResultSheet';
import { PAY, payMethods, shipmentRules, type Option, type Priced, type Shipment, type ShipmentForm } from './shipment';

type SheetProps = ComponentProps<typeof ResultSheet>;

/** What the calculators of the two brands differ in. */
export type CalculatorBrand = Pick<SheetProps, 'rows' | 'again'> & {
  /**
   * Has to keep the signature of `getInfoCustomerQOV`, as it is handed to `useCustomer` unchanged
   * for either brand.
   */
  findCustomer: typeof getInfoCustomerQOV;
  /** The last level of an address that a price needs. */
  neededUpTo: 'district' | 'ward';
  countsItems: boolean;
  /** The converted weight stands beside the customer's code, not below the sizes. */
  isConvertedFirst: boolean;
  /** Weights and sizes stay as they are typed. */
  keepsSigns: boolean;
  /** What was searched for among places is still there at the next opening, on either side. */
  keepsSearch: boolean;
  /** What follows the names of sizes, and of the converted weight. */
  units: { size: string; weight: string };
  /** Stands above the two addresses. */
  routeHead: ReactNode;
};

type Props = Pick<SheetProps, 'next'> & {
  brand: CalculatorBrand;
  start: ShipmentForm & { customerCode?: string };
  /** Under it, what is entered outlasts the end of the app. */
  name?: DraftName;
  services: Options<Option>;
  /** What the sender has agreed to can be read, not changed. */
  isLocked?: boolean;
  /** Lines of parcels stand in place of the one size. */
  hasLines?: boolean;
  price: (shipment: Shipment) => Promise<PriceQuote>;
  /** More for a sender who pays later. */
  laterPayment?: ReactNode;
};

/**
 * Stands in while `services` has no items, so that the field and the shipment still have a
 * service: no label to read, but the value '10' to send.
 */
const noService = { label: '', value: '10' };

/** Describes a shipment, asks for its price, and leads on with both. */
export function Calculator({ brand, start, name, services, isLocked, hasLines, price, next, laterPayment }: Props) {
  const rules = shipmentRules(brand.neededUpTo, hasLines);
  const { form, field, change, errorOf, isValid } = useForm<ShipmentForm>(start, rules, name);
  // Undefined means that no sheet is open. It holds the shipment as it was priced, so later typing
  // can't part the quote from the entries it answers.
  const [priced, setPriced] = useState<Priced>();
  // The hooks run on each render whatever the brand, as React requires; `keepsSearch` only decides
  // whether their states are handed on.
  const searchStates = { province: useState(''), district: useState(''), ward: useState('') };
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  // A default that isn't written to the form: a picked service wins, then the first of the list,
  // then `noService`. It may change when the list arrives, so code below has to use this and not
  // `form.service`.
  const service = form.service ?? services.items[0] ?? noService;
  const paysLater = form.payMethod.value === PAY.later;
  // Called for each way of payment, since a hook can't be conditional; unless the sender pays
  // later, it is told to be silent.
  const customer = useCustomer(brand.findCustomer, { silent: !paysLater });
  const editable = !isLocked;

  // The effect event reads `start` and `customer` without making them dependencies, so the look
  // happens on mounting and isn't repeated when either changes.
  const lookAtStart = useEffectEvent(() => void customer.look(start.customerCode));
  useEffect(() => lookAtStart(), []);

  // The order of steps matters: customer, rules, parcel count, and only then the price. Each step
  // can end the run, so `price` isn't asked about a shipment that failed an earlier one.
  const [calculate, isPricing] = useAsk(async () => {
    Keyboard.dismiss();
    const known = paysLater ? await customer.confirm() : undefined;
    // Without a confirmed customer the form isn't even checked; the screen scrolls to its top,
    // near which the field for the code stands.
    if (paysLater && !known) return scroll.current?.scrollTo({ y: 0 });
    if (!isValid()) return;
    // Its return value is ignored, so only an error thrown by it keeps the price from being asked.
    checkCount(form.parcels, form.PackageNo);
    // `service` follows the spread so that the default replaces an unset `form.service`. For a
    // sender who doesn't pay later `known` is undefined, which makes `customerValue` '' and leaves
    // `customerName` undefined.
    const shipment = {
      ...form,
      service,
      customerCode: customer.code.trim(),
      customerValue: known?.Data?.value ?? '',
      customerName: known?.Data?.name,
    };
    // `price` is awaited before the state is set, so a rejection leaves `priced` as it was.
    setPriced({ shipment, quote: await price(shipment) });
  });

  // Compares by value and not by object, because an option kept in the form may be another object
  // than its twin in the list.
  const choice = (chosen: Option) => ({
    value: chosen.label,
    textOf: ({ label }: Option) => label,
    isChosen: ({ value }: Option) => value === chosen.value,
    editable,
  });
  // Serves single fields here and, passed on as `field`, the three of `SizeFields`. Unless the
  // brand keeps signs, a typed '1,5' reaches the form as '1.5'.
  const measured = (name: 'Weight' | 'DimensionWeight' | 'Long' | 'Wide' | 'High') => ({
    ...field(name),
    keepsSigns: brand.keepsSigns,
  });
  // Used in exactly one of two places below, so the form never shows two inputs for
  // `DimensionWeight`.
  const converted = (
    <MeasureField label={localize('trongluongquydooi') + brand.units.weight} {...measured('DimensionWeight')} />
  );

  // While locked, the service, payment, customer's code, amounts and sender's place can't be
  // edited, but counts, weights, sizes and the receiver's place still can. With parcel lines, each
  // change to them rewrites `PackageNo`: a `countOf` of 5 makes it '5', whereas 0 keeps the former
  // number.
  return (
    <FormScreen
      header={<MyHeader title={localize('calculator')} />}
      scrollRef={scroll}
      busy={isPricing}
      footer={
        <CustomButton
          title={localize('calculator')}
          color={ColorPalette.kavora}
          textColor={ColorPalette.black}
          style={styles.share}
          onPress={calculate}
        />
      }
    >
      <PickField
        label="Dịch vụ"
        title="Chọn dịch vụ"
        options={services}
        {...choice(service)}
        onPick={(picked) => change({ service: picked })}
      />
      <PickField
        label="Hình thức thanh toán"
        options={fixed(payMethods)}
        {...choice(form.payMethod)}
        onPick={(payMethod) => change({ payMethod })}
      />
      {(paysLater || brand.isConvertedFirst) && (
        <FieldRow>
          {paysLater && (
            <OutlinedTextField
              label="Mã người gửi"
              placeholder="Nhập mã người gửi"
              style={brand.isConvertedFirst ? styles.code : styles.share}
              editable={editable}
              {...customer.field}
            />
          )}
          {brand.isConvertedFirst && converted}
        </FieldRow>
      )}
      <FieldRow>
        <WholeField label="Tiền thu hộ" placeholder="Nhập tiền thu hộ" editable={editable} {...field('CODAmt')} />
        <WholeField
          label="Giá trị hàng hoá"
          placeholder="Nhập giá trị hàng hoá"
          editable={editable}
          {...field('CargoValue')}
        />
      </FieldRow>
      <FieldRow>
        <WholeField label="Số kiện" placeholder="Nhập số kiện" required {...field('PackageNo')} />
        <MeasureField label="Trọng lượng(kg)" placeholder="Nhập trọng lượng" required {...measured('Weight')} />
      </FieldRow>
      {brand.countsItems && (
        <FieldRow>
          <WholeField label="Số lượng kiểm đếm" {...field('ItemQty')} />
        </FieldRow>
      )}
      {hasLines ? (
        <ParcelLines
          parcels={form.parcels}
          onChange={(parcels) => change({ parcels, PackageNo: String(countOf(parcels) || form.PackageNo) })}
        />
      ) : (
        <SizeFields unit={brand.units.size} field={measured} />
      )}
      {!brand.isConvertedFirst && <FieldRow>{converted}</FieldRow>}
      {paysLater && laterPayment}
      {brand.routeHead}
      <FieldRow>
        {(['sender', 'receiver'] as const).map((side) => (
          <View key={side} style={styles.share}>
            <PlaceFields
              value={form[side]}
              neededUpTo={brand.neededUpTo}
              searchAs={asTyped}
              searchStates={brand.keepsSearch ? searchStates : undefined}
              numberOfLines={2}
              style={styles.place}
              editable={editable || side === 'receiver'}
              {...errorOf(side)}
              onChange={(places) => change({ [side]: places })}
            />
          </View>
        ))}
      </FieldRow>
      {priced && (
        <ResultSheet
          priced={priced}
          rows={brand.rows}
          again={brand.again}
          next={next}
          onClose={() => setPriced(undefined)}
        />
      )}
    </FormScreen>
  );
}

/**
 * With `code` at 0.8 beside a measure field at 1, a row 370 wide loses 10 to the gap and splits
 * the other 360 into 160 and 200.
 */
const styles = StyleSheet.create({
  share: { flex: 1 },
  // The longer label beside it needs the room.
  code: { flex: 0.8 },
  // Room for a name of two lines keeps the columns level.
  place: { minHeight: 78 },
});
