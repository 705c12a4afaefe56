/*
 * Registers the diary list and its detail screen, both of which can be opened without params.
 */
import type { Id } from '@/api/client/engine';
import type { PageQuery } from '@/api/transport/lists';
import type { VehicleDiaryQuery } from '@/api/transport/vehicleDiary';
import DetailedVehicleDiary from '@/screen/BookDriverV2/diary/DetailedVehicleDiary';
import VehicleDiary from '@/screen/BookDriverV2/diary/VehicleDiary';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    DetailedVehicleDiary: { id?: Id; isEdit?: boolean } | undefined;
    /**
     * The intersection lets one flat object carry the diary's filter fields and the paging fields
     * together, so a caller passes them unnested.
     */
    VehicleDiary: { filterParams?: VehicleDiaryQuery & PageQuery } | undefined;
  }
}

export const diary: Screens = {
  DetailedVehicleDiary: () => DetailedVehicleDiary,
  VehicleDiary: () => VehicleDiary,
};
