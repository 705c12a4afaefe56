const twoDigits = (value: number) => String(value || 0).padStart(2, '0');

/** 125 minutes are "02 giờ 05 phút". */
export function mm(total: number) {
  const hours = Math.floor(total / 60);
  const minutes = total % 60;
  return { hours, minutes, result: `${twoDigits(hours)} giờ ${twoDigits(minutes)} phút` };
}

/** 605 minutes are "10:05", 6000 are "100:00". */
export const hoursAndMinutes = (total = 0) => `${twoDigits(Math.floor(total / 60))}:${twoDigits(total % 60)}`;

/** "08:30" and "08:30:00" are 510 minutes. What is no time has none. */
export function convertH2M(time = '') {
  const [hours, minutes] = time.split(':');
  return Number(hours) * 60 + Number(minutes) || 0;
}

/** "1 ngày 01:01:01". A duration below zero is none. */
export function msToTime(milliseconds: number) {
  const seconds = Math.max(0, Math.floor(milliseconds / 1000));
  const days = Math.floor(seconds / 86400);
  const clock = [(seconds / 3600) % 24, (seconds / 60) % 60, seconds % 60].map((part) => twoDigits(Math.floor(part)));
  return (days ? `${days} ngày ` : '') + clock.join(':');
}
