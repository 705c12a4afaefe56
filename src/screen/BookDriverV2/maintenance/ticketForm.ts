import type { Id } from '@/api/client/engine';
import type {
  MaintenanceRepairItem,
  MaintenanceTicket,
  MaintenanceTicketBody,
  RepairRule,
} from '@/api/transport/maintenances';
import type { VehicleRecord } from '@/api/transport/vehicles';
import { shows } from '@/components/data/useChange';
import type { Photo } from '@/platform/images';
import { dayText, momentOf } from '@/utils/dateTexts';
import { crewOf } from '../shared/crew';
import { haveArrived, photoPart } from '../shared/photoPart';

export type TicketVehicle = { vehicle_id: Id } & Pick<
  VehicleRecord,
  'org_code' | 'org_name' | 'license_plate' | 'license_plate_short' | 'vehicle_name' | 'users'
>;

/** Before its ticket is stored, an item is the rule itself. */
export type RepairItem = MaintenanceRepairItem & RepairRule;

/** A ticket with what has been entered and not yet sent. */
export type MaintenanceTicketForm = Omit<Partial<MaintenanceTicket>, 'maintenanceDetail'> & {
  maintenanceDetail?: RepairItem[];
  odo_img?: Photo;
  /** The last one taken stands first. */
  newBills?: Photo[];
  /** The types of the stored bills that were removed. */
  delete_files?: string[];
};

/** The statuses in which a ticket can be changed, each with the step that leads on. */
const steps: Record<string, { title: string; next: string }> = {
  O: { title: 'Đang bảo dưỡng', next: 'P' },
  P: { title: 'Đã bảo dưỡng', next: 'R' },
  E: { title: 'Chỉnh sửa', next: 'R' },
};

export const stepOf = (status = '') => steps[status];

export function newTicket(vehicle?: TicketVehicle): MaintenanceTicketForm {
  if (!vehicle) return { status: 'O' };
  const { org_code, org_name, vehicle_id, license_plate_short, users = [] } = vehicle;
  const user = users.length > 2 ? undefined : crewOf(users).main;
  return { status: 'O', org_code, org_name, vehicle: { id: vehicle_id, license_plate_short }, user_id: user?.id, user };
}

export const storedBills = ({ imgs = [], delete_files = [] }: MaintenanceTicketForm) =>
  imgs.filter(({ object_type }) => object_type.includes('MAINTENANCE_BILL') && !delete_files.includes(object_type));

/** What was entered, less the photos and removals that have been stored. */
export const withoutPhotosOf = (sent: MaintenanceTicketForm, edits: MaintenanceTicketForm): MaintenanceTicketForm => ({
  ...edits,
  odo_img: edits.odo_img === sent.odo_img ? undefined : edits.odo_img,
  newBills: edits.newBills?.filter((photo) => !sent.newBills?.includes(photo)),
  delete_files: edits.delete_files?.filter((type) => !sent.delete_files?.includes(type)),
});

/** The day on which the vehicle was sent. Of a date with a time, the day alone counts. */
export const sendDay = ({ repair_at }: MaintenanceTicketForm) =>
  Number(repair_at) ? repair_at : repair_at?.slice(0, 10);

/** The fields that keep a ticket from its next step while they are empty. */
export const gapsOf = (form: MaintenanceTicketForm) => ({
  name: !form.maintenance_name?.trim(),
  org: !form.org_code,
  vehicle: !form.vehicle?.id,
  driver: !form.user_id,
  partner: !form.repairPartner?.id,
  repair_at: form.status === 'O' && !form.repair_at,
  payment_at: form.status === 'P' && !form.payment_at,
});

export function faultOf(form: MaintenanceTicketForm) {
  if (form.repair_at && form.payment_at && momentOf(sendDay(form)).isAfter(momentOf(form.payment_at), 'day')) {
    return 'Ngày trả phải lớn hơn hoặc bằng ngày gửi';
  }
  if (form.status === 'P' && !form.newBills?.length && !storedBills(form).length) return 'Vui lòng tải ảnh hóa đơn';
  return undefined;
}

const timeText = (time?: string) => String((time && momentOf(time).valueOf()) || '');

export function transformOutput(form: MaintenanceTicketForm, status = form.status ?? ''): MaintenanceTicketBody {
  const highest = Math.max(
    0,
    ...storedBills(form).map(({ object_type }) => Number(object_type.split('_').at(-1)) || 0),
  );
  return {
    maintenance_name: form.maintenance_name ?? '',
    org_code: form.org_code ?? '',
    vehicle_id: String(form.vehicle?.id ?? ''),
    user_id: String(form.user_id ?? ''),
    km_number: String(form.km_number ?? ''),
    repair_at: timeText(form.repair_at),
    payment_at: timeText(form.payment_at),
    repair_partner_id: String(form.repairPartner?.id ?? ''),
    desc: form.desc ?? '',
    status,
    org_name: form.org_name ?? '',
    repair_rule: JSON.stringify(form.maintenanceDetail ?? []),
    files: [
      ...(form.odo_img ? [photoPart('maintenance_odo', form.odo_img)] : []),
      ...(form.newBills ?? []).map((photo, place) => photoPart(`maintenance_bill_${highest + place + 1}`, photo)),
    ],
    delete_files: form.delete_files?.join(',') || undefined,
  };
}

/** Whether the photos that were sent of a ticket have replaced those that it had. */
export const hasPhotosOf = ({ imgs = [] }: MaintenanceTicketForm, sent: MaintenanceTicketForm) =>
  haveArrived(transformOutput(sent).files ?? [], imgs, sent.imgs) &&
  !sent.imgs?.some(
    ({ object_type, image_url }) =>
      sent.delete_files?.includes(object_type) && imgs.some((one) => one.image_url === image_url),
  );

/** Whether a changed ticket has been stored. Of a time the service keeps the day. */
export function hasArrived(now: MaintenanceTicketForm, changed: MaintenanceTicketForm, before: MaintenanceTicketForm) {
  const { repair_at, payment_at } = changed;
  return (
    shows(now, changed, 'odo_img', 'newBills', 'delete_files', 'repair_at', 'payment_at') &&
    (!repair_at || dayText(now.repair_at) === dayText(repair_at)) &&
    (!payment_at || dayText(now.payment_at) === dayText(payment_at)) &&
    hasPhotosOf(now, { ...before, ...changed })
  );
}
