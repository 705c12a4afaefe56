// What the phone keeps across a restart. A key's text must never change: phones hold data under it.

// Courier
export const ROZER_USER_DATA_KEY = 'VureridiZEDAZ';
export const ROZER_MENU = 'DataMenuQOV';
export const QOV_ANDROID_KEY = 'QOV_ANDROID_KEY';
export const QOV_ROLE_ACTIVE = 'QOV_ROLE_ACTIVE';
export const ROZER_DATA_PRINTER = 'ROZER_DATA_PRINTER';
export const ROZER_TYPE_CAMERA = 'typecameraQOV';
export const KEYTTS = 'KEYTTS';

// Transport
export const DRIVER_AUTH = 'AuthDriver';
export const DRIVER_USER_DATA_KEY = 'DatauserDriver';
export const DRIVER_FEATURES = 'FeaturesDriver';
export const DRIVER_MENU = 'MenuDriver';
export const DRIVER_USERNAME = 'driver_username';
/** Left behind by earlier versions: a logout deletes it, nothing writes it. */
export const DRIVER_TOKEN_KEY = 'TokenDriver';

// HRM
export const HRM_AUTH = 'AuthHRM';
export const HRM_UUID = 'UuidHRM';
export const HRM_USER_DATA_KEY = 'DatauserHrm';
export const HRM_PERMISSION = 'HrmPermission';
export const HRM_USERNAME = 'hrm_username';

// CRM
export const CRM_AUTH = 'AuthCRM';
export const CRM_USER_DATA_KEY = 'DatauserCrm';
export const CRM_MENU = 'MenuCrm';
export const CRM_USERNAME = 'crm_username';

// The employee code of the courier for whom a login's name and password are remembered
export const DRIVER_REMEMBERED_FOR = 'driver_rememberedFor';
export const HRM_REMEMBERED_FOR = 'hrm_rememberedFor';
export const CRM_REMEMBERED_FOR = 'crm_rememberedFor';
export const TICKET_REMEMBERED_FOR = 'ticket_rememberedFor';

// The employee code of the courier who was logged in when the sub-app's session began
export const DRIVER_OWNER = 'OwnerDriver';
export const HRM_OWNER = 'OwnerHRM';
export const CRM_OWNER = 'OwnerCRM';
export const TICKET_OWNER = 'OwnerTicket';
export const APPSCAN_OWNER = 'OwnerScan';

// Warehouse scan
export const APPSCAN_USER_DATA_KEY = 'DatauserScan';
export const APPSCAN_DEVICESCAN = 'devicescan';

export const MIGRATED_KEY = 'hasMigratedFromAsyncStorage';

/** The sub-app whose logout restarts the app. */
export const LOGGED_OUT_KEY = 'loggedOutOf';

/** When the app was started anew after an error. */
export const RESTARTED_KEY = 'restartedAfterError';

/** Photos on their way to the services. No logout touches them. */
export const OUTBOX_KEY = 'photoOutbox';
/** What was entered for something that is still to be done. No logout touches it. */
export const DRAFTS_KEY = 'drafts';
/** Requests of which nobody knows whether their record is stored. No logout touches them. */
export const DOUBTS_KEY = 'recordDoubts';
/** Codes that were scanned into a bag or a code of the warehouse, and got no answer. No logout touches them. */
export const LOST_SCANS_KEY = 'lostScans';
/** Which of the records that were made here belongs to which request. */
export const OWNED_ROWS_KEY = 'recordsMade';
/** Handovers of vehicles that still lack their photos. No logout touches them. */
export const DUE_PHOTOS_KEY = 'handoversWithoutPhotos';
/** Trips whose statement still lacks the sum of their costs. No logout touches them. */
export const DUE_TOTALS_KEY = 'tripsWithoutTotal';

// Ticket
/** Followed by a ticket's number: the status that a resignation gets once its closing is stored. */
export const CLOSING_KEY = 'ticketClosing';
export const TICKET_TOKEN_KEY = 'TokenTicket';
export const TICKET_USER_DATA_KEY = 'DatauserTicket';
export const TICKET_USERNAME = 'ticket_username';

/** Copies of the courier's record and home menu. */
export const COURIER_COPY_KEY = 'Datauser';
export const COURIER_MENU_COPY_KEY = 'DataMenu';

export const LAST_COMMITMENT_KEY = 'lastCommitmentDate';
export const CART_KEY = 'DataCart';
export const EXPRESS_PRINTER_KEY = 'DataPrinter';
export const EXPRESS_CAMERA_KEY = 'typecamera';

// Voice and video calls
export const CALL_TOKEN_KEY = 'tokenstringee';
const CALL_USER_ID_KEY = 'stringeeuserId';
export const CALL_PUSH_TOKEN_KEY = 'calls@tokenManager';

/** These keys live in a second store of their own; `storage` knows where to look. */
export const asyncKeys: ReadonlySet<string> = new Set([
  TICKET_TOKEN_KEY,
  TICKET_USER_DATA_KEY,
  TICKET_USERNAME,
  COURIER_COPY_KEY,
  COURIER_MENU_COPY_KEY,
  LAST_COMMITMENT_KEY,
  CART_KEY,
  EXPRESS_PRINTER_KEY,
  EXPRESS_CAMERA_KEY,
  CALL_TOKEN_KEY,
  CALL_USER_ID_KEY,
  CALL_PUSH_TOKEN_KEY,
]);

// The remembered passwords, which `secureStore` alone may hold
export const DRIVER_PASSWORD = 'driver_password';
export const HRM_PASSWORD = 'hrm_password';
export const CRM_PASSWORD = 'crm_password';
export const TICKET_PASSWORD = 'ticket_password';
