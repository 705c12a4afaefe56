import { getDetailedDriverAPI } from '@/api/transport/drivers';
import { addVehicleHandoverAPI, getVehicleHandoverAPI } from '@/api/transport/vehicleHandovers';
import { useSendOnce } from '@/components/data/lostAnswer';
import { isSameId } from '@/utils/ids';

type Handover = Parameters<typeof addVehicleHandoverAPI>[0];

/** The same vehicle may have gone the same way before: a handover counts while it waits, or has had its effect. */
async function find({ vehicle_id, from_user_id, to_user_id }: Handover) {
  const { data } = await getVehicleHandoverAPI(from_user_id ? { from_user_id } : { to_user_id });
  const newest = data?.data?.find((one) => isSameId(one.vehicle_id, vehicle_id));
  if (!newest || !isSameId(newest.to_user_id, to_user_id)) return;
  if (newest.status === 'P') return { data: newest };
  const { vehicles } = (await getDetailedDriverAPI(to_user_id)).data;
  return newest.status === 'C' && vehicles?.some(({ id }) => isSameId(id, vehicle_id)) && { data: newest };
}

/** Makes a handover once, also when its answer is lost. Answers its id, which the photos need. */
export function useCreateHandover() {
  const sendOnce = useSendOnce();

  return async (handover: Handover) => {
    const { data } = await sendOnce(
      () => addVehicleHandoverAPI(handover),
      () => find(handover),
      handover,
    );
    return data.id;
  };
}
