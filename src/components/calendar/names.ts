/**
 * Builds the Vietnamese names of months and weekdays from counted numbers; `numbers` includes both
 * ends, so `numbers(2, 7)` gives 2 to 7.
 */
const numbers = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

export const monthNames = numbers(1, 12).map((month) => `Tháng ${month}`);
export const shortMonthNames = numbers(1, 12).map((month) => `Thg ${month}`);

/** From Sunday on, as dates count their weekdays. */
export const dayNames = ['Chủ Nhật', ...numbers(2, 7).map((day) => `Thứ ${day}`)];
export const shortDayNames = ['CN', ...numbers(2, 7).map((day) => `Th ${day}`)];
