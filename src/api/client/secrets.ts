import { baseTokenCRMV2, courierServiceAccount, tokenUploadSections } from '@/constants/settings';
import type { Fields } from './engine';
import { sessionHeaders } from './sessions';

const uploadToken = () => ({ authorization: tokenUploadSections });
const driverSession = () => {
  const session = sessionHeaders.Driver();
  return { authorization: session.Authorization ?? '', 'x-auth-uuid': session['x-auth-uuid'] ?? '' };
};

/** What opens a section of the upload service. */
const sectionKeys: Record<string, (() => Fields) | undefined> = {
  section_img_driver_app: uploadToken,
  section_img_vehicle_handover: uploadToken,
  tms_checkin_trip: driverSession,
  tms_checkout_trip: driverSession,
  qov_billonline_collect_lead: () => ({ authorization: baseTokenCRMV2 }),
};

/** Secrets that travel inside a record. They join it when it leaves, so that none is stored with a waiting photo. */
export const secrets = {
  /** The build's own account at the courier services. */
  account: (record: Fields): Fields => ({ ...courierServiceAccount, ...record }),
  sectionKey: ({ section, data }: Fields): Fields => ({
    section,
    data: { ...(data as Fields), ...sectionKeys[String(section)]?.() },
  }),
};
