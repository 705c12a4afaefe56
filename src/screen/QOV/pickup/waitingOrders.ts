/*
 * Turns the send date of an order into a waiting time, and that into a text and a colour.
 */
import dayjs from 'dayjs';
import { ColorPalette } from '@/constants/tokens';

export type TimeDelay = { days: number; hours: number; minutes: number };

/** How long an order has waited. */
export function delayOf(SendDate: string | undefined, now: number): TimeDelay {
  // A missing or unreadable date counts as 0 minutes, and so does one in the future. 1500 minutes
  // give 1 day, 1 hour, 0 minutes.
  const minutes = Math.max(0, (SendDate && dayjs(now).diff(SendDate, 'minute')) || 0);
  return { days: Math.floor(minutes / 1440), hours: Math.floor(minutes / 60) % 24, minutes: minutes % 60 };
}

export const delayText = ({ days, hours, minutes }: TimeDelay) =>
  [days && `${days} ngày`, hours && `${hours} giờ`, minutes && `${minutes} phút`].map((part) => part || '').join(' ');

/**
 * Must run from high to low, as the first match wins.
 */
const colours = [
  { from: 8, colour: ColorPalette.postponed },
  { from: 6, colour: ColorPalette.red },
  { from: 4, colour: '#FF6B00' },
  { from: 2, colour: ColorPalette.link },
  { from: 0, colour: ColorPalette.good },
];

/**
 * The entry from 0 matches whatever delayOf returns, so find has a result.
 */
export const delayColour = ({ days, hours }: TimeDelay) =>
  colours.find(({ from }) => days * 24 + hours >= from)!.colour;
