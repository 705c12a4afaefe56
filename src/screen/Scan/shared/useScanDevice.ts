import { APPSCAN_DEVICESCAN } from '@/constants/storageKeys';
import { useStoredString } from '@/platform/keyValue';

/** How codes reach this phone, whoever is logged in. Until one is chosen it is by the camera. */
export const ScanDeviceSetting = { scanner: '1', phone: '2' };

export const useScanDevice = () => useStoredString(APPSCAN_DEVICESCAN);
