/*
 * Maps the routes for entering codes, customer details and a warehouse choice to their screens.
 * Several route names share one component, so a change to `AddCodeXNK` or `ListCodeXNK` reaches
 * more than one route. Entries whose params are required name one of their fields.
 */
import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import AddCodeXNK from '@/screen/BookDriverV2/intake/AddCodeXNK';
import AddCodeXNKNC from '@/screen/BookDriverV2/intake/AddCodeXNKNC';
import AddDetailsKH from '@/screen/BookDriverV2/intake/AddDetailsKH';
import ChooseWh from '@/screen/BookDriverV2/intake/ChooseWh';
import type { StopParams } from '@/screen/BookDriverV2/intake/exportCodes';
import ListCodeXNK from '@/screen/BookDriverV2/intake/ListCodeXNK';
import type { Pickup } from '@/screen/BookDriverV2/intake/unloading';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The three routes that share the `AddCodeXNK` component also share this type, so one props
     * shape fits them all.
     */
    AddCodeXNK: StopParams;
    AddCodeXNKDT: StopParams;
    AddCodeXNKTN: StopParams;
    /** `id` is the first stop; `isFirst` says that it is the only one. */
    AddCodeXNKNC: { id: Id; idTrip: Id; isFirst: boolean; free_weight?: number };
    /** `type` 2 brings bills to the customer, any other takes them. */
    AddDetailsKH: { type: number; idTrip: Id; whList?: TripStop[] };
    ChooseWh: Pickup;
    ListCodeXNK: { id?: Id } | undefined;
    ListCodeXNKDT: { id?: Id } | undefined;
  }
}

export const intake: Screens = {
  AddCodeXNK: ['id', () => AddCodeXNK],
  AddCodeXNKDT: ['id', () => AddCodeXNK],
  AddCodeXNKTN: ['id', () => AddCodeXNK],
  AddCodeXNKNC: ['id', () => AddCodeXNKNC],
  AddDetailsKH: ['idTrip', () => AddDetailsKH],
  ChooseWh: ['id', () => ChooseWh],
  // Both list routes return the same component with equal params; only the route name differs
  // between them.
  ListCodeXNK: () => ListCodeXNK,
  ListCodeXNKDT: () => ListCodeXNK,
};
