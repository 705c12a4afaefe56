import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import CheckOutTripInner from '@/screen/BookDriverV2/running/CheckOutTripInner';
import DetailTrip from '@/screen/BookDriverV2/running/DetailTrip';
import DetailTripInner from '@/screen/BookDriverV2/running/DetailTripInner';
import IncurredTransportTrips from '@/screen/BookDriverV2/running/IncurredTransportTrips';
import StationList from '@/screen/BookDriverV2/running/StationList';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `id` is the stop. The odometer stood at `odo_start` at the time `from`, written DD/MM/YYYY HH:mm:ss. */
    CheckOutTripInner: {
      id: Id;
      /** Where a departure whose answer is lost is looked up. */
      idTrip?: Id;
      /** What was loaded at the stop. */
      exports?: TripStop['exports'];
      whCode?: string;
      idVehicle?: Id;
      partner_gps?: string;
      from?: string;
      odo_start?: number;
      odo_sys_start?: number | string;
      seal_number?: number;
      listStation?: TripStop[];
      isFinal?: boolean;
      /** Stops that its driver leaves undone, as they know. */
      agreed?: Id[];
    };
    /** `isEdit` locks the times of an added stop. */
    DetailTrip: { id: Id; isEdit?: boolean };
    DetailTripInner: { id: Id };
  }
}

export const running: Screens = {
  CheckOutTripInner: ['id', () => CheckOutTripInner],
  DetailTrip: ['id', () => DetailTrip],
  DetailTripInner: ['id', () => DetailTripInner],
  IncurredTransportTrips: () => IncurredTransportTrips,
  StationList: () => StationList,
};
