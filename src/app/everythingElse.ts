/** What the first screen does without. A browser loads it as a second file. */
export { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
export { AppSwitcherFab } from '@/features/session/AppSwitcherFab';
export { screenOf } from '@/navigation/everyScreen';
export { logInCourier } from '@/screen/Login/keyLogins';
export { UnknownPhone } from '@/screen/Login/UnknownPhone';
export { Notices } from './Notices';
export { startOnce } from './startOnce';
