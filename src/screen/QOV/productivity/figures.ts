/*
 * Reckons what the productivity screens show from the rows of the service: totals and shares for
 * each service, daily values for the chart, and the wage above the quota.
 */
import type { getDataTHNS, ProductivityRow } from '@/api/courier/productivity';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { groupedBy } from '@/utils/groupedBy';
import { amountOf, sumOf, type Amount } from '@/utils/numbers';

/**
 * A lever must be in lower case, since the text it is compared with is lowered first.
 */
export const weightClasses = [
  { legend: '0-5 KG', lever: '0-5kg', color: '#FAA353' },
  { legend: '5-10 KG', lever: '5-10kg', color: '#81DE60' },
  { legend: '10-20 KG', lever: '10-20kg', color: '#9A83F4' },
  { legend: '20-30 KG', lever: '20-30kg', color: '#4AB7FE' },
  { legend: '30-40 KG', lever: '30-40kg', color: ColorPalette.qox },
  { legend: '40-70 KG', lever: '40-70kg', color: '#F35251' },
  { legend: 'Trên 70 KG', lever: 'trên 70kg', color: '#F5AFC6' },
  { legend: 'Hỏa tốc', lever: 'hỏa tốc', color: ColorPalette.kavora },
  { legend: 'Quốc tế', lever: 'quốc tế', color: '#00AD4F' },
];

const totalsOf = (rows: ProductivityRow[]) => ({
  bills: sumOf(rows, (row) => row.qtyBill),
  wage: sumOf(rows, (row) => row.totalAmt),
});

/** Bills and wage of each service, and of each weight class in it with its share of the bills in percent. */
export const servicesOf = (rows: ProductivityRow[]) =>
  groupedBy(rows, ({ service = '' }) => service).map(([name, ofService]) => {
    // The total of the service is needed before its classes, as their shares are parts of it.
    const all = totalsOf(ofService);
    const classes = groupedBy(ofService, ({ weightLever = '' }) => weightLever).map(([weightLever, ofClass]) => {
      const own = totalsOf(ofClass);
      const color = weightClasses.find(({ lever }) => lever === weightLever.toLowerCase())?.color ?? '#000';
      // Each share is rounded by itself, so three equal classes give 33 each and 99 together.
      // Without bills the share is 0, which avoids dividing by zero.
      return { weightLever, color, ...own, share: all.bills ? Math.round((100 * own.bills) / all.bills) : 0 };
    });
    return { name, ...all, classes };
  });

export type Service = ReturnType<typeof servicesOf>[number];

/**
 * Taken from the answer type of getDataTHNS, so it follows any change there.
 */
type Days = NonNullable<Awaited<ReturnType<typeof getDataTHNS>>['data']>[number]['detail'];

/** Deliveries and pickups of each day. */
export const chartOf = (days: Days = []) =>
  groupedBy(days, ({ ngay }) => ngay).map(([day, rows]) => ({
    label: dayText(day, 'DD/MM'),
    values: [sumOf(rows, (row) => row.countBillDelivery), sumOf(rows, (row) => row.countBillPickup)],
  }));

/**
 * A wage below the quota gives 0, not a debt. The last || 0 also turns NaN into 0, which Math.max
 * would let through.
 */
export const wageAfterQuota = (wage?: Amount, quota?: Amount) => Math.max(amountOf(wage) - amountOf(quota), 0) || 0;
