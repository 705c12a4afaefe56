/*
 * Collects the bills of a customer stop in one of two directions and sends them as a new stop of
 * the trip. The direction selects the texts, the party used for the lookup, and the draft. A
 * pickup is also kept under the trip and the route key, and then leads on to choosing a warehouse
 * with the same two keys.
 */
import { useRoute } from '@react-navigation/native';

import { useMake } from '@/components/data/records/make';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { billIntake, findBill, receiver, sender, type IntakeBill } from './bills';
import { Intake } from './Intake';
import { newCustomerBills } from './records';
import { beingTaken, figuresOf, keepPickup, pickupOf } from './unloading';

const pickup = { title: 'Nhận hàng - Kho khách hàng', caption: 'Vận đơn nhận hàng', party: sender };
const dropOff = { title: 'Trả hàng - Kho khách hàng', caption: 'Vận đơn trả hàng', party: receiver };

/** Adds a stop at a customer with the bills that are taken or brought there. What is taken then needs a destination. */
export default function AddDetailsKH({ route }: ScreenProps<'AddDetailsKH'>) {
  const { type, idTrip } = route.params;
  // Mind the opposite numbers: type 2 in the route is a drop-off, but `delivery_type` 2 in the
  // request is a pickup and 1 a drop-off.
  const isPickup = type !== 2;
  const { title, caption, party } = isPickup ? pickup : dropOff;
  const { key } = useRoute();
  const make = useMake(newCustomerBills(idTrip));
  const androidKey = useCourier()?.androidKey;

  const find = (code: string) => findBill(code, party, androidKey);

  // The figures cover only `listVd`, while the kept pickup gets `all`. Keeping it is not awaited,
  // so the request starts without waiting for it.
  function send(listVd: IntakeBill[], all: IntakeBill[]) {
    if (isPickup) void keepPickup(idTrip, key, all);
    return make([
      {
        ...figuresOf(listVd),
        delivery_type: isPickup ? 2 : 1,
        is_incurred: 1,
        transport_trip_id: idTrip,
        listVd,
      },
    ]);
  }

  // It must use the same trip and key as `keepPickup`, or the next screen would refer to another
  // pickup.
  const chooseStop = (bills: IntakeBill[]) => navigate('ChooseWh', pickupOf(idTrip, key, bills));

  return (
    <Intake<IntakeBill>
      key={`${idTrip} ${type}`}
      {...billIntake(title, caption, party)}
      draft={isPickup ? beingTaken(idTrip) : `Driver bills brought to customers ${idTrip}`}
      isVisit
      idTrip={idTrip}
      find={find}
      unchecked={(bill) => ({
        ...bill,
        address_bill: [party(bill).name, bill.address_bill, party(bill).phone].join(' - '),
      })}
      savesQuietly
      send={send}
      next={isPickup ? chooseStop : undefined}
    />
  );
}
