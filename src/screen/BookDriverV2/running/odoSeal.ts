import type { Id } from '@/api/client/engine';
import type { Photo } from '@/platform/images';

/** The photos of a departure, in the order in which they are asked for and sent. */
export const slots = {
  odo: { caption: 'Hình ảnh ODO', object_type: 'CHECK_OUT_ODO_NUMBER', missing: 'Vui lòng thêm ảnh ODO' },
  seal: { caption: 'Hình ảnh SEAL', object_type: 'CHECK_OUT_SEAL_NUMBER', missing: 'Vui lòng thêm ảnh SEAL' },
  before: { caption: 'Mặt trước xe', object_type: 'CHECK_OUT_BEFORE_VEHICLE', missing: 'Vui lòng thêm ảnh trước xe' },
  after: { caption: 'Mặt sau xe', object_type: 'CHECK_OUT_AFTER_VEHICLE', missing: 'Vui lòng thêm ảnh sau xe' },
  left: { caption: 'Bên trái xe', object_type: 'CHECK_OUT_LEFT_VEHICLE', missing: 'Vui lòng thêm ảnh bên trái xe' },
  right: { caption: 'Bên phải xe', object_type: 'CHECK_OUT_RIGHT_VEHICLE', missing: 'Vui lòng thêm ảnh bên phải xe' },
};

export type Slot = keyof typeof slots;

export const allSlots = Object.keys(slots) as Slot[];

/** What the driver has typed is text, and lies over what was filled in for them. */
export type OdoSealForm = { odo_number?: Id; seal_number?: Id } & Partial<Record<Slot, Photo>>;

/** The name under which the phone keeps it until the stop is left. */
export const leaveDraft = (stopId: Id) => `Driver leave ${stopId}` as const;

/** A zero is no number. */
export function missingIn(form: OdoSealForm, photos: Slot[], { needsSeal = true } = {}) {
  if (!Number(form.odo_number)) return 'Vui lòng nhập số ODO';
  if (needsSeal && !Number(form.seal_number)) return 'Vui lòng nhập số SEAL';
  const lacking = photos.find((slot) => !form[slot]);
  return lacking && slots[lacking].missing;
}

export const photosOf = (form: OdoSealForm) =>
  allSlots.flatMap((slot) => (form[slot] ? [{ object_type: slots[slot].object_type, photo: form[slot] }] : []));
