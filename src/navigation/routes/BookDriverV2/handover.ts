import type { Id } from '@/api/client/engine';
import AddVehicle from '@/screen/BookDriverV2/handover/AddVehicle';
import DetailsVehicleHandover from '@/screen/BookDriverV2/handover/DetailsVehicleHandover';
import ImageVehicle from '@/screen/BookDriverV2/handover/ImageVehicle';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    AddVehicle: { user_id: Id };
    DetailsVehicleHandover: { id: Id; userId?: Id };
    /**
     * Of the handover `id`, by its sender (1) or its receiver (2). The flags say where it began. The photos of a handover
     * whose answer was lost wait with its `doubt` until its id is known.
     */
    ImageVehicle: { id: Id; type: 1 | 2; isHome?: boolean; isVehicle?: boolean; doubt?: string };
  }
}

export const handover: Screens = {
  AddVehicle: ['user_id', () => AddVehicle],
  DetailsVehicleHandover: ['id', () => DetailsVehicleHandover],
  ImageVehicle: ['id', () => ImageVehicle],
};
