/*
 * Draws the receiver's part of the delivery form from the `delivery` object it is given, and keeps
 * no state of its own. Edits go back through `change` or through the props spread from `field` and
 * `distance`. The bill's record decides which address blocks appear: the receiver's while some
 * part of it is still open, the sender's where `sendsSender` asks for it. The document count
 * appears only once documents are to go back, and that choice is fixed when `hasToReturn` is set.
 */
import { StyleSheet, View } from 'react-native';

import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { fixed } from '@/components/data/useOptions';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { PlaceFields } from '@/components/fields/PlaceFields';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { needsDistrict, receiverCodesOf, sendsSender } from './delivery';
import { DoubleIconLabelledInput } from './DoubleIconLabelledInput';
import type { Delivery } from './useDelivery';

type Props = {
  delivery: Delivery;
  /** Another bill may follow, for the same receiver. */
  mayKeep: boolean;
};

/** Who takes the goods, where, and what goes back with the courier. */
export function ReceiverFields({ delivery, mayKeep }: Props) {
  const { bill, form, places, hasToReturn, returnsDocuments, distance } = delivery;
  const { form: values, field, errorOf, change } = form;
  const { record } = bill;

  // A part is locked when the bill itself yields a code for it. The index pairs this list with the
  // array from `receiverCodesOf`, so both must keep the order province, district, ward. Codes such
  // as '50', '768' and no ward lock the first two and leave the ward to be chosen; with all three
  // locked, the address block below is not drawn.
  const locked = (['province', 'district', 'ward'] as const).filter((_, index) => receiverCodesOf(record)[index]);

  // Replaces whatever was typed with the name on the bill. If the lookup finds no bill, or one
  // with an empty name, the field stays as it is and a message gives the reason.
  async function takeName() {
    const found = await bill.look(); // it may not have come with the screen
    if (found?.ReceiverName) change({ receiver: found.ReceiverName });
    else showErrorMessage(bill.whyNone('Vận đơn không có tên người nhận'));
  }

  return (
    <View>
      <DoubleIconLabelledInput
        label={localize('tennguoinhan')}
        placeholder={localize('nhaptennguoinhan')}
        required
        icon1="user-check"
        onPress1={takeName}
        icon2="x"
        onPress2={() => change({ receiver: '' })}
        {...field('receiver')}
      />
      {mayKeep && (
        <LabelledCheckbox
          label="Lưu tên cho vận đơn sau"
          checked={values.keepsReceiver}
          onPress={() => change({ keepsReceiver: !values.keepsReceiver })}
        />
      )}
      {record && locked.length < 3 && (
        <PlaceFields
          look="form"
          value={places.receiverPlaces}
          onChange={(receiverPlaces) => change({ receiverPlaces })}
          required
          neededUpTo={needsDistrict(record) ? 'district' : 'province'}
          locked={locked}
          {...errorOf('receiverPlaces')}
        />
      )}
      {sendsSender(record) && (
        <>
          <Text style={styles.title}>Địa chỉ người gửi</Text>
          <PlaceFields
            look="form"
            upTo="district"
            value={places.senderPlaces}
            onChange={(senderPlaces) => change({ ownSenderPlaces: senderPlaces })}
          />
        </>
      )}
      <PickField
        look="form"
        label={localize('chuyenhoanchungtu')}
        value={returnsDocuments ? 'Có' : 'Không'}
        options={fixed([true, false])}
        textOf={(returns) => (returns ? 'Có' : 'Không')}
        isChosen={(returns) => returns === returnsDocuments}
        onPick={(returns) => change({ returnsDocuments: returns })}
        editable={!hasToReturn}
      />
      {returnsDocuments && (
        <LabelledInput
          label={localize('soluongchungtu')}
          placeholder={localize('soluongchungtu')}
          required
          keyboardType="number-pad"
          {...field('documentCount')}
        />
      )}
      <LabelledInput
        label="Số km trả xa"
        placeholder="Nhập số km nếu trả xa"
        keyboardType="decimal-pad"
        {...distance.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...FONTS.h6, marginVertical: 8 },
});
