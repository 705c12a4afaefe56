/*
 * Collects a shipment's details, asks for its price and leads on with the answer. The form starts
 * from the order in the route params, or else from an empty shipment with the courier's area as
 * sender. Calculator gets price to fetch the quote and next to go on with the priced shipment.
 * With an order, next opens the confirmation; without one it opens the paper bill entry, or is
 * left out where only the price is wanted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { calculatorQOV, getInfoCustomerQOV } from '@/api/courier/prices';
import { fixed } from '@/components/data/useOptions';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { Text } from '@/components/text';
import { KEYTTS } from '@/constants/storageKeys';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { Calculator, type CalculatorBrand } from '@/features/pricing/Calculator';
import { FieldRow } from '@/features/pricing/NumberFields';
import { amountRow } from '@/features/pricing/ResultSheet';
import { emptyShipment, lacksWard, PAY, type Priced, type Shipment } from '@/features/pricing/shipment';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { areaOf, formOf, pricedOrderOf, priceRequestOf, senderCopyOf, services } from './calculation';
import { codeOf, isOnline } from './order';
import { openConfirmation } from './routing';

/** Prices an order on its way to the confirmation, a paper bill on its way to the entry, or just a shipment. */
export default function CalculatorIndex({ route: { params } }: ScreenProps<'CalculatorIndex'>) {
  const courier = useCourier();
  // Later choices hang on this value: the starting form, the request, the key and the next step.
  // Another screen name leaves it undefined even when databill is given.
  const order = params?.screen === 'BillOnline' ? params.databill : undefined;
  // An order brings its own code: the remembered one is left alone until the switch is pressed.
  const [remembers, setRemembers] = useState(order ? undefined : true);

  // customerCode comes after the spread, so the order's SenderCode replaces whatever formOf put
  // there.
  const start = order
    ? { ...formOf(order), customerCode: order.SenderCode }
    : { ...emptyShipment, sender: areaOf(courier), customerCode: storage.getString(KEYTTS) };

  function price(shipment: Shipment) {
    // Only later payment touches the stored code. True stores it, false deletes it, and undefined,
    // the start with an order, does neither. This happens before the request goes out, so a failed
    // price doesn't undo it.
    if (shipment.payMethod.value === PAY.later && remembers !== undefined) {
      if (remembers) storage.set(KEYTTS, shipment.customerCode);
      else storage.delete(KEYTTS);
    }
    return calculatorQOV({ androidKey: courier?.androidKey, ...priceRequestOf(shipment, order) });
  }

  // Stays undefined without an order, which lets the ?? at next fall through to the other two
  // cases.
  const toConfirmation = order && {
    title: localize('nhapdo'),
    // type is set after the spread, so the route's type wins over one that pricedOrderOf returns.
    open: (priced: Priced) => openConfirmation(order, { ...pricedOrderOf(priced, order), type: params?.type }),
  };
  const isPriceOnly = params?.params?.screen === 'CalculatorIndex';

  // The key changes with the order's code, so another order mounts a fresh form instead of keeping
  // what was typed for the last one.
  return (
    <Calculator
      key={order && codeOf(order)}
      brand={brand}
      start={start}
      name={order && `QOV price ${codeOf(order)} of ${order.CODAmt}`} // an amount that the shop corrects meanwhile counts
      services={fixed(services)}
      hasLines={isOnline(order)}
      price={price}
      next={toConfirmation ?? (isPriceOnly ? undefined : toSenderCopy)}
      laterPayment={
        <SwitchRow
          label="Lưu mã NGTTS cho lần nhập sau"
          color={ColorPalette.redDiscount}
          isOn={!!remembers}
          onChange={setRemembers}
        />
      }
    />
  );
}

const toSenderCopy = {
  title: localize('nhaplientrang'),
  open(priced: Priced) {
    const { sender, receiver } = priced.shipment;
    // Pricing asks for an area down to the district only, while this entry needs the ward at both
    // ends. One missing ward is enough to stop here with the message.
    if (lacksWard(sender) || lacksWard(receiver))
      showErrorMessage('Vui lòng chọn đầy đủ phường xã khi nhập liên trắng');
    else navigate('WhiteBillQOV', senderCopyOf(priced));
  },
};

/**
 * Has to stand above brand, whose routeHead reads styles.side as soon as the module loads.
 */
const styles = StyleSheet.create({ side: { ...FONTS.h6, flex: 1, marginTop: 6 } });

const brand: CalculatorBrand = {
  findCustomer: getInfoCustomerQOV,
  neededUpTo: 'district',
  countsItems: true,
  isConvertedFirst: false,
  keepsSigns: false,
  keepsSearch: false,
  units: { size: ' (cm)', weight: ' (kg)' },
  routeHead: (
    <FieldRow>
      <Text style={styles.side}>Nơi gửi</Text>
      <Text style={styles.side}>Nơi nhận</Text>
    </FieldRow>
  ),
  again: { color: '#f75a5b', textColor: ColorPalette.white },
  rows: [
    amountRow(`${localize('tongtien')} (Vnđ):`, 'ControlAmt'),
    amountRow(`${localize('cuocchinh')} (Vnđ):`, 'CtrlPostage'),
    amountRow(`${localize('phuphivungxa')} (Vnđ):`, 'SuburbsFee'),
    amountRow(`${localize('phuphicovid')} (Vnđ):`, 'DeliveryFee'),
    amountRow(`${localize('phicod')} (Vnđ):`, 'Cod'),
    amountRow(`${localize('phibaohiem')}(Vnđ):`, 'InsuranceFee'),
    amountRow(`${localize('phikiemdem')}(Vnđ):`, 'CountingFee'),
    amountRow(`${localize('phidonggoi')}(Vnđ):`, 'PackingFee'),
    { label: 'Ngày giao hàng dự kiến', value: ({ quote }) => quote.DateExpected },
    {
      label: `${localize('trongluongquydoi')} (kg):`,
      // The converted weight is read from the shipment, the charged weight below from the quote.
      value: ({ shipment }) => shipment.DimensionWeight,
      missing: '0',
      isParted: true,
    },
    { label: `${localize('trongluongtinhgia')} (kg):`, value: ({ quote }) => quote.PriceWeight, missing: '0' },
  ],
};
