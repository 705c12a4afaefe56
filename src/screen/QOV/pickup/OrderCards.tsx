/*
 * Draws the cards of an order's confirmation that deal with quantities, sizes and fees. Quantities
 * edits the bill's form before there is a price, and Sizes only shows the measures once there is
 * one. Fees shows the charges when the form holds a quote and edits the distance, its fee and the
 * transfer switch. Nothing is stored here: values come from the pickup state passed in, and edits
 * go back through its change functions.
 */
import { StyleSheet, View } from 'react-native';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Popover } from '@/components/overlay/Popover';
import { InfoRows } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { Charges, codRow } from '@/features/pickup/Charges';
import { TitledCard } from '@/features/pickup/TitledCard';
import { FieldRow, MeasureField, SizeFields, WholeField } from '@/features/pricing/NumberFields';
import { ParcelLines } from '@/features/pricing/ParcelLines';
import { sizeText } from '@/features/pricing/parcels';
import { aboveZero, PAY } from '@/features/pricing/shipment';
import { textOf } from '@/utils/texts';
import { amountToCollect, packagesOf, shownQuoteOf } from './confirmation';
import type { PickupRouteParams } from './order';
import type { OrderPickup } from './useOrderPickup';

/**
 * These names serve both as keys of the form and as arguments of errorOf, so a field's value, edit
 * and error can't drift apart.
 */
type Quantity = 'PackageNo' | 'ItemQty' | 'Weight' | 'dimWeight' | 'Long' | 'Wide' | 'High';

/** What the courier counts, weighs and measures of an order that has no price yet. */
export function Quantities({ bill: { form, change, errorOf } }: Pick<OrderPickup, 'bill'>) {
  // Gives an input its value, its edit handler and its error under one name, ready to be spread.
  const field = (name: Quantity) => ({
    value: textOf(form[name]),
    // Sends a change with this one key, leaving the other quantities out of it.
    onChangeText: (typed: string) => change({ [name]: typed }),
    ...errorOf(name),
  });
  // A 0 stops nothing here; it is pointed out along with what does.
  const isChecked = (['PackageNo', 'ItemQty', 'Weight', 'dimWeight'] as const).some((name) => errorOf(name).isError);
  // The hint replaces the error state that field supplies. With ItemQty at 0 and no field in
  // error, nothing is marked; once PackageNo is in error, ItemQty is marked too.
  const hinted = (name: Quantity) => {
    const textError = aboveZero(form[name]);
    return { ...field(name), isError: isChecked && !!textError, textError };
  };

  // An order with parcel lines is measured line by line, and packagesOf turns each edit into the
  // form change, given the current PackageNo. Without lines, one set of three sizes is edited.
  return (
    <>
      <FieldRow>
        <WholeField label="Số kiện" {...field('PackageNo')} />
        <WholeField label="Số lượng kiểm đếm" {...hinted('ItemQty')} />
      </FieldRow>
      <FieldRow>
        <MeasureField label="Trọng lượng(kg)" {...field('Weight')} />
        <MeasureField label="Trọng lượng quy đổi" {...hinted('dimWeight')} />
      </FieldRow>
      {form.parcels ? (
        <ParcelLines parcels={form.parcels} onChange={(parcels) => change(packagesOf(parcels, form.PackageNo))} />
      ) : (
        <SizeFields unit=" (Cm)" field={field} />
      )}
    </>
  );
}

/** The sizes that a price was reckoned on. */
export function Sizes({ bill: { parcels, Long, Wide, High } }: { bill: PickupRouteParams }) {
  // Without a parcel list, the bill's own three measures are shown.
  if (!parcels) {
    return (
      <View style={styles.sizes}>
        <Text>Dài: {Long}</Text>
        <Text>Rộng: {Wide}</Text>
        <Text>Cao: {High}</Text>
      </View>
    );
  }

  // Lines are keyed by place because two parcels may have the same size and count.
  const details = (
    <View>
      <Popover anchor={<Text style={styles.link}>Xem chi tiết</Text>} anchorStyle={styles.anchor} style={styles.bubble}>
        <RowContent leftValue="Dài x Rộng x Cao" rightValue="Số kiện" />
        {parcels.map((parcel, place) => (
          <RowContent key={place} leftValue={sizeText(parcel)} rightValue={parcel.qty} />
        ))}
      </Popover>
    </View>
  );
  return <RowContent leftValue="Kích thước hàng hoá:" rightComponent={details} />;
}

export function Fees({ bill: { form: bill }, draft, distance }: OrderPickup) {
  const { otherFee, senderTransfers } = draft.form;
  // Decides the whole card: with a quote there are a title and charges, without one just the COD
  // row and a note that no price is shown.
  const quote = bill.resultCal;

  // The far pickup fee passes through Number both ways, so a cleared field reads 0 and a typed 05
  // becomes 5. infoText stands after the spread to drop the one that distance.field may bring. The
  // transfer switch needs both a quote and payment by the sender.
  return (
    <TitledCard title={quote ? 'Phí dịch vụ' : undefined}>
      {quote ? (
        <Charges
          order={bill}
          quote={shownQuoteOf(bill, quote)}
          otherFee={otherFee}
          toCollect={amountToCollect(bill, otherFee)}
        />
      ) : (
        <>
          <InfoRows item={{ order: bill }} rows={[codRow]} />
          <Text>HTTT NGTTS sẽ không hiện giá</Text>
        </>
      )}
      <OutlinedTextField
        label="Số km đề nghị:"
        keyboardType="numeric"
        textRight="km"
        {...distance.field}
        infoText={undefined}
      />
      <FieldRow>
        <WholeField
          label="Phí đề nghị nhận hàng xa:"
          textRight="Vnđ"
          value={String(Number(distance.fee))}
          onChangeText={(typed) => distance.setFee(String(Number(typed)))}
        />
      </FieldRow>
      {quote && bill.PayMethod === PAY.bySender && (
        <SwitchRow
          label="Người gửi chuyển khoản"
          color={ColorPalette.redDiscount}
          isOn={senderTransfers}
          onChange={(isOn) => draft.change({ senderTransfers: isOn })}
        />
      )}
    </TitledCard>
  );
}

/**
 * The anchor is at least 44 high to be easy to press, and its margins of -10 above and below let
 * it take up only 24 in the row.
 */
const styles = StyleSheet.create({
  sizes: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { color: ColorPalette.qox },
  anchor: { minHeight: 44, justifyContent: 'center', marginVertical: -10 },
  bubble: { width: 240, gap: 4, padding: 12 },
});
