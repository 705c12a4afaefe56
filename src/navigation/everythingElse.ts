/** All that the first screens do without, until somebody logs in. A browser loads it as a second file. */
export { startOutbox } from '@/api/client/outbox';
export { loginWithKey } from '@/components/approval/approval';
export { startSettling } from '@/components/data/submitWithPhotos';
export { askForLocation } from '@/platform/location';
export { logInCourier, logInToScan } from '@/screen/Login/keyLogins';
export { logInToCrm, logInToHr, logInToTickets, logInToTransport } from '@/screen/Login/passwordLogins';
export { everyScreen } from './everyScreen';
