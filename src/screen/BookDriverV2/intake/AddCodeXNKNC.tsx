/*
 * Looks up single bills, adds to each where it is going, and sends them with their totals to one
 * stop in a single request. `Intake` collects the list in between: it calls `find` for the codes
 * and `send` with the bills.
 */
import { useMake } from '@/components/data/records/make';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { billIntake, findBill, receiver, sender, type IntakeBill } from './bills';
import { Intake } from './Intake';
import { newFirstBills } from './records';
import { billsAt } from './unsent';
import { totalsOf } from './useIntake';

/** Loads single bills at the first stop of a trip. */
export default function AddCodeXNKNC({ route }: ScreenProps<'AddCodeXNKNC'>) {
  const { id, idTrip, isFirst } = route.params;
  const make = useMake(newFirstBills(idTrip));
  const androidKey = useCourier()?.androidKey;

  // The lookup works with the sender, while the list is about the receiver, so the receiver's area
  // and address are added here.
  async function find(code: string): Promise<IntakeBill> {
    const bill = await findBill(code, sender, androidKey);
    return { ...bill, warehouse_to_name: receiver(bill).area, address_to_bill: receiver(bill).address };
  }

  // The totals come from the same rows that go out as `listVd`, so the two agree.
  function send(listVd: IntakeBill[]) {
    const { weight, converted, packages } = totalsOf(listVd);
    return make([
      id,
      {
        export_total_weight: weight,
        export_total_dimension_weight: converted,
        export_total_bill: packages,
        listVd,
        transport_trip_id: idTrip,
        isFirst,
      },
    ]);
  }

  return (
    <Intake
      key={id}
      {...billIntake('Quét mã vận đơn', 'Mã vận đơn', receiver)}
      draft={billsAt(id)}
      idTrip={idTrip}
      find={find}
      send={send}
    />
  );
}
