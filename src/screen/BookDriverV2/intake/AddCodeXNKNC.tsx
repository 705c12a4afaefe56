import { addExportNC } from '@/api/transport/tripCodes';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { showSuccessMessage } from '@/utils/messages';
import { billIntake, findBill, receiver, sender, type IntakeBill } from './bills';
import { Intake } from './Intake';
import { totalsOf, unlessAttached } from './useIntake';

/** Loads single bills at the first stop of a trip. */
export default function AddCodeXNKNC({ route }: ScreenProps<'AddCodeXNKNC'>) {
  const { id, idTrip, isFirst } = route.params;
  const androidKey = useCourier()?.androidKey;

  async function find(code: string): Promise<IntakeBill> {
    const bill = await findBill(code, sender, androidKey);
    return { ...bill, warehouse_to_name: receiver(bill).area, address_to_bill: receiver(bill).address };
  }

  return (
    <Intake
      key={id}
      {...billIntake('Quét mã vận đơn', 'Mã vận đơn', receiver)}
      idTrip={idTrip}
      find={find}
      save={async (listVd, { leave }) => {
        const { weight, converted, packages } = totalsOf(listVd);
        await addExportNC(id, {
          export_total_weight: weight,
          export_total_dimension_weight: converted,
          export_total_bill: packages,
          listVd,
          transport_trip_id: idTrip,
          isFirst,
        }).catch(unlessAttached(listVd, idTrip));
        showSuccessMessage('Cập nhật thành công');
        leave();
      }}
    />
  );
}
