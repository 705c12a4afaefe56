import type { DeviceMacRecord } from '@/api/hr/timekeeping';

export const allowsMobileData = (allowed: DeviceMacRecord[]) => allowed.some(({ checkin3g }) => checkin3g === '1');

/** Why this phone may not check in from this access point. Nothing where it may. */
export function refusalOf(allowed: DeviceMacRecord[], deviceId: string, mac: string) {
  if (!deviceId || !allowed.some(({ DeviceID }) => DeviceID === deviceId)) return 'Thiết bị chưa được đăng ký';
  const isAtWork = mac !== '' && allowed.some(({ wifimac }) => wifimac === mac);
  return isAtWork || allowsMobileData(allowed) ? undefined : 'Vui lòng vào đúng wifi để CheckIn';
}
