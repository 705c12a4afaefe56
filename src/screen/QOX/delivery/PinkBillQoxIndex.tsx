/*
 * Reads one express bill by its code and, once it is there, shows the form that confirms its
 * delivery. The form starts from both the list's record and the bill, and is renewed together with
 * the bill when a later reading differs. Confirming passes a fixed row of checks: the form, a
 * partial delivery, the COD, the photo and the later payer. Only then do `decide` and
 * `confirmStep` take over, the first with the bill as the courier sees it, the second with the
 * body and the photo to send.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { postPinkBillQOX, scanPinkBillQOX, type ExpressDelivery } from '@/api/courier/expressDeliveries';
import { fetchListComplainQOX } from '@/api/courier/incidents';
import { fetchInfoCustomerQOX } from '@/api/courier/prices';
import { CustomButton } from '@/components/buttons/CustomButton';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { PlaceFields } from '@/components/fields/PlaceFields';
import { useForm } from '@/components/fields/useForm';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { confirmStep } from '@/features/billPhotos/confirmStep';
import { expressPhoto } from '@/features/billPhotos/expressPhoto';
import { photosOfLastTry } from '@/features/billPhotos/billSteps';
import { useCustomer } from '@/features/customer/useCustomer';
import { confirmationAtDoor, money, payAmount } from '@/features/delivery/atTheDoor';
import { Complaint } from '@/features/delivery/Complaint';
import { DeliveryScreen } from '@/features/delivery/DeliveryScreen';
import { LaterPayment } from '@/features/delivery/LaterPayment';
import { usePosition } from '@/features/delivery/usePosition';
import { GivenCode } from '@/features/incidents/ReportScreen';
import { useAgreed } from '@/features/partialDelivery/useAgreed';
import type { ScreenProps } from '@/navigation/params';
import { navigationGoBack } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { amountField, formatCurrency } from '@/utils/numbers';
import { required } from '@/utils/rules';
import { expressDeliveryRules, formOf, photoDemandOf, type BillAtDoor } from './expressDelivery';

const header = <MyHeader title={localize('nhaplienhong')} />;

/** Confirms the delivery of one express bill. */
export default function PinkBillQoxIndex({ route: { params } }: ScreenProps<'PinkBillQoxIndex'>) {
  // Opened without params, the screen works with an empty record and therefore an empty code.
  const given = params?.databill ?? {};
  const code = given.docode ?? '';
  // An empty code gives no question to load, so the screen stays at the invalid bill view below.
  const { data, isLoading, retry } = useLoad(scanPinkBillQOX, code ? [{ Bill: code }] : undefined, {
    asksOnReturn: false,
  });

  // `Delivery` copies the bill into state on mount only. The key makes another code mount it
  // afresh instead of keeping the former bill and form.
  if (data) return <Delivery key={code} code={code} given={given} bill={data} />;
  // Covers loading, a failed reading and a missing code alike. The button has nothing to send
  // here, so it only says that the bill is not valid.
  return (
    <FormScreen
      header={header}
      footer={
        <CustomButton
          isSmall
          title={localize('xacnhan')}
          style={styles.confirm}
          onPress={() => showErrorMessage(localize('vandonkhonghople'))}
        />
      }
      busy={isLoading}
    >
      <GivenCode code={code} />
      <EmptyListView title={localize('vandonkhonghople')} isLoading={isLoading} retry={retry} />
    </FormScreen>
  );
}

type Props = { code: string; given: ExpressDelivery; bill: BillAtDoor };

function Delivery({ code, given, bill: found }: Props) {
  const courier = useCourier();
  const position = usePosition();
  // Kept as state because `show` below replaces it with a later reading.
  const [bill, setBill] = useState(found);
  const start = formOf(given, bill);
  const { form, field, change, errorOf, isValid, renew } = useForm(start, expressDeliveryRules, `QOX delivery ${code}`);
  const { photo } = form;
  // The typed code lives in the form, so it goes out with the other fields when `form` is spread
  // into the confirmation.
  const customer = useCustomer(fetchInfoCustomerQOX, {
    state: [form.customer, (typed) => change({ customer: typed })],
  });
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  // Holds a message if the bill came without a COD amount. It then stands in place of the amount
  // on the card and stops the confirmation.
  const codMissing = required(bill.CODAmt);
  const agreed = useAgreed('QOX', given, navigationGoBack);

  // A try that broke off has left its photo.
  const takeUp = useEffectEvent(async () => {
    // The form has room for one photo, so only the first one left is taken up.
    const [left] = await photosOfLastTry('expressDelivery', code);
    // Works on the latest form, because the courier may have taken a photo while the old one was
    // being looked up; the new one wins.
    if (left) change((latest) => ({ photo: latest.photo ?? left }));
  });
  // Runs once for each code. A failed look-up is only logged, as the courier can still take a new
  // photo.
  useEffect(() => void takeUp().catch(console.warn), [code]);

  // The shop may lower the amount while the courier is on the way up.
  const { decide } = useChange<BillAtDoor>({
    read: () => scanPinkBillQOX({ Bill: code }),
    show(now) {
      // The bill and the form have to move together: the bill feeds the amounts and the photo
      // demand, the form feeds what is sent.
      setBill(now);
      renew(formOf(given, now));
    },
    rows: [
      { label: localize('tiencod'), value: ({ CODAmt }) => formatCurrency(CODAmt) },
      { label: 'Cước và phí người nhận trả', value: (one) => formatCurrency(payAmount(one)) },
    ],
    isUrgent: true,
  });

  const [confirm, isSending] = useAction(async ({ leave }) => {
    if (!courier) return;
    // The form is checked first, so that an incomplete one ends here before the partial delivery
    // is looked into.
    if (!isValid() || (await agreed.isAsked())) return;
    // The message stands in the top card, which may be scrolled out of sight.
    if (codMissing) return scroll.current?.scrollTo({ y: 0 }); // its card says so
    // Judged by the bill as last read: if its COD fell from 5000 to 0, a photo that was not needed
    // before is demanded at the next press.
    const demand = photoDemandOf(bill, form.isComplaint);
    if (demand && !photo) return showErrorMessage(demand);
    // Only a later payer has to be looked up. If the name has not been seen yet, this press ends
    // and the courier has to confirm again.
    if (form.paysLater && !(await customer.isSeen({ urgent: true }))) return;

    const { androidKey } = courier;
    // The body is built inside the callback, so `position.current` is read when `decide` runs it
    // and not at the moment of the press.
    await decide(bill, () =>
      confirmStep(
        'expressDelivery',
        confirmationAtDoor({ ...form, code, bill, androidKey, position: position.current }),
        photo ? [expressPhoto('RD', code, photo)] : [],
        async (body) => (await postPinkBillQOX(body)).errorMessage,
      ),
    );
    // An error thrown above skips this line, and the courier stays on the form.
    leave(undefined, 1000);
  });

  // The amount to collect adds the COD of the bill to the fee as it is typed: 1180000 and 20000
  // show as 1200000. It therefore changes with the field, before anything is sent.
  return (
    <DeliveryScreen
      header={header}
      scrollRef={scroll}
      photo={photo}
      onPhoto={(taken) => change({ photo: taken })}
      busy={isSending || customer.isLoading}
      onConfirm={confirm}
    >
      <Card>
        <RowContent leftValue={`${localize('sodo')}:`} rightValue={code} />
        <RowContent
          leftValue={`${localize('tiencod')}:`}
          rightValue={codMissing ?? formatCurrency(bill.CODAmt)}
          rightTextStyle={!!codMissing && styles.due}
        />
        <RowContent
          leftValue="Cần thu:"
          rightValue={formatCurrency(money(bill.CODAmt) + money(form.pay))}
          rightTextStyle={styles.due}
        />
      </Card>
      <View>
        <LabelledInput
          label={localize('tennguoinhan')}
          placeholder={localize('nhaptennguoinhan')}
          required
          {...field('receiver')}
        />
        <LabelledInput
          label="Cước và phí người nhận trả"
          required
          {...field('pay')}
          {...amountField(form.pay, (pay) => change({ pay }))}
        />
        <PlaceFields
          look="form"
          upTo="district"
          required
          value={form.places}
          onChange={(places) => change({ places })}
          {...errorOf('places')}
        />
      </View>
      <Complaint load={fetchListComplainQOX} form={form} onChange={change} {...errorOf('complaint')} />
      <LaterPayment form={form} onChange={change} customer={customer.field} />
      <AgreeCancelDialog {...agreed.question} />
    </DeliveryScreen>
  );
}

const styles = StyleSheet.create({
  confirm: { flex: 1 },
  due: { ...FONTS.h5, color: ColorPalette.red },
});
