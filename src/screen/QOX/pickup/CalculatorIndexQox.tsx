/*
 * Sets up the shared price calculator for QOX, either for a booked bill or for a free shipment.
 * The form becomes a price request, askPrice turns a refusal into an error, and the accepted quote
 * fills the rows of the brand. For a booked bill the priced shipment then goes on to the pickup
 * confirmation.
 */
import { StyleSheet, View } from 'react-native';

import { fetchInfoCustomerQOX, fetchServiceQOX } from '@/api/courier/prices';
import journey from '@/assets/animations/journey.json';
import { useOptions } from '@/components/data/useOptions';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { Calculator, type CalculatorBrand } from '@/features/pricing/Calculator';
import { amountRow } from '@/features/pricing/ResultSheet';
import { emptyShipment } from '@/features/pricing/shipment';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { Animation } from '@/platform/lottie';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { askPrice, formOf, pickupParamsOf, priceRequestOf } from './calculation';

/** Prices a booked bill on its way to the pickup, or any shipment when it is opened from a menu. */
export default function CalculatorIndexQox({ route: { params } }: ScreenProps<'CalculatorIndexQox'>) {
  const courier = useCourier();
  // A bill counts when the route says it comes from 'BookingBill'. Otherwise the form starts empty
  // and there is no next step.
  const bill = params?.screen === 'BookingBill' ? params.databill : undefined;
  // Offers the services that are marked for display. A reply without a ServiceList gives
  // undefined, not an empty list.
  const services = useOptions(fetchServiceQOX, [], ({ ServiceList }) =>
    ServiceList?.filter(({ IsWebDisplay }) => IsWebDisplay).map(({ ServiceName, ServiceCode }) => ({
      label: ServiceName,
      value: ServiceCode,
    })),
  );

  // The key gives each bill a fresh form. The name holds the COD amount besides the code, so a
  // form filled in before the amount changed goes by another name. The form is unlocked just when
  // the nested params name this screen, so a booked bill opens locked. The androidKey is added
  // here because priceRequestOf leaves it out.
  return (
    <Calculator
      key={bill?.do_code}
      brand={brand}
      start={bill ? formOf(bill) : emptyShipment}
      name={bill && `QOX price ${bill.do_code} of ${bill.cod_amount}`}
      services={services}
      isLocked={params?.params?.screen !== 'CalculatorIndexQox'}
      price={(shipment) => askPrice({ androidKey: courier?.androidKey, ...priceRequestOf(shipment, bill) })}
      next={
        bill && {
          title: localize('nhapdo'),
          // Hands over the shipment as it was priced together with the booked record, which the
          // confirmation later compares with the current order.
          open: (priced) => navigate('DoOnlineBillQOX', pickupParamsOf(priced, bill)),
        }
      }
    />
  );
}

/**
 * The middle part takes the width that is left, which keeps the two ends apart.
 */
function RouteBand() {
  return (
    <View style={styles.band}>
      <Feather name="arrow-right-circle" size={25} color="#3BB224" />
      <Text style={FONTS.h6}>Từ</Text>
      <View style={styles.way}>
        <Animation source={journey} size={140} height={40} />
      </View>
      <Feather name="map-pin" size={25} color="#D97000" />
      <Text style={FONTS.h6}>Đến</Text>
    </View>
  );
}

/**
 * Declared outside the component, so its identity is the same at every render. Each row names the
 * field of the quote that it reads, and these names must match the service's reply. The converted
 * weight is not an amount of money, so it has its own row and shows 0 when missing.
 */
const brand: CalculatorBrand = {
  findCustomer: fetchInfoCustomerQOX,
  neededUpTo: 'ward',
  countsItems: false,
  isConvertedFirst: true,
  keepsSigns: true,
  keepsSearch: true,
  units: { size: '', weight: '' },
  routeHead: <RouteBand />,
  again: { color: ColorPalette.black, textColor: ColorPalette.yellow1 },
  rows: [
    amountRow(`${localize('tongtien')}:`, 'ControlAmt'),
    amountRow(`${localize('cuocchinh')}:`, 'CtrlPostage'),
    amountRow(`${localize('phuphivungxa')}:`, 'SuburbsFee'),
    amountRow(`${localize('phuphicovid')}:`, 'DeliveryFee'),
    amountRow(`${localize('phicod')}:`, 'Cod'),
    amountRow(`${localize('phibaohiem')}:`, 'InsuranceFee'),
    { label: `${localize('trongluongquydoi')}:`, value: ({ quote }) => quote.PriceWeight, missing: '0' },
  ],
};

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  way: { flex: 1, alignItems: 'center' },
});
