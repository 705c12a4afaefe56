/*
 * Registers the maintenance list, the two add screens and the ticket detail, and merges the params
 * of two of them into `RouteParams`. `MaintenanceList` is also shown as a tab of `MainTabDriver`.
 */
import type { Id } from '@/api/client/engine';
import AddCategoryMaintenance from '@/screen/BookDriverV2/maintenance/AddCategoryMaintenance';
import AddMaintenance from '@/screen/BookDriverV2/maintenance/AddMaintenance';
import DetailedMaintenance from '@/screen/BookDriverV2/maintenance/DetailedMaintenance';
import MaintenanceList from '@/screen/BookDriverV2/maintenance/MaintenanceList';
import type { TicketVehicle } from '@/screen/BookDriverV2/maintenance/ticketForm';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** The materials of one repair item. `status` is the ticket's. */
    AddCategoryMaintenance: { maintenance_id: Id; repair_rule_id: Id; status?: string; repair_rule_name?: string };
    /** A stored ticket, or a new one for a vehicle. */
    DetailedMaintenance: { id?: Id; vehicle?: TicketVehicle; onLoad?: () => void } | undefined;
  }
}

/**
 * `AddCategoryMaintenance` needs both `maintenance_id` and `repair_rule_id`, while its entry names
 * the first. The `onLoad` of `DetailedMaintenance` is a function, so its params do not survive
 * being written as JSON.
 */
export const maintenance: Screens = {
  AddCategoryMaintenance: ['maintenance_id', () => AddCategoryMaintenance],
  AddMaintenance: () => AddMaintenance,
  DetailedMaintenance: () => DetailedMaintenance,
  MaintenanceList: () => MaintenanceList,
};
