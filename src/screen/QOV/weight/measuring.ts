import type { DeliveryOrderRecord } from '@/api/courier/bills';
import type { MeasuredBox } from '@/api/courier/weightControl';
import { localize } from '@/utils/localize';
import { numberWithCommasChange, numberWithDot, type Amount } from '@/utils/numbers';

export type BoxPhoto = { uri: string; fileName?: string; type?: string };

/** Packages of one kind with their photos. Their place in the list is their title, their `id` stays theirs. */
export type WeightControlBoxLine = Omit<MeasuredBox, 'type'> & { imagedata: BoxPhoto[] };

/** What the courier types: centimetres and kilograms, each for packages of one kind. */
export const emptyMeasures = { noPacks: '', packageWeight: '', packageLong: '', wide: '', high: '' };

export type Measures = typeof emptyMeasures;

/** What a field takes of what is typed: keyboards have commas and dashes where a point is meant. */
export const typedMeasure = (name: keyof Measures, text: string) =>
  name === 'noPacks' ? numberWithCommasChange(text) : text.replace(/[-, ]/g, '.');

/** What is wrong with a field; an empty one only after a try to add the line. */
export function errorOf(text: string, isTried: boolean) {
  if (text === '') return isTried ? localize('khongduocdetrong') : undefined;
  if (/^0+$/.test(text)) return localize('soluonglonhonkhong');
  return isNumber(text) ? undefined : 'Số không hợp lệ';
}

const isNumber = (text: string) => /^\d*\.?\d*$/.test(text);

/** Packages have a count. What else is missing was not measured, but must not be misread. */
export const canBeAdded = (measures: Measures) =>
  Number(measures.noPacks) > 0 && Object.values(measures).every(isNumber);

/** The line for what was typed, once the service has said what one package of this size counts as. */
export function lineOf(measures: Measures, converted: Amount, lines: WeightControlBoxLine[]): WeightControlBoxLine {
  const noPacks = Number(measures.noPacks);
  return {
    id: Math.max(0, ...lines.map(({ id }) => id)) + 1,
    packageLong: parseFloat(measures.packageLong) || 0,
    wide: parseFloat(measures.wide) || 0,
    high: parseFloat(measures.high) || 0,
    packageWeight: parseFloat(measures.packageWeight) || 0,
    dimension_Weight: rounded(Number(converted) * noPacks),
    noPacks,
    imagedata: [],
  };
}

/** As it is shown. */
const rounded = (value: number) => Number(value.toFixed(2));

/** A figure of the service, which may write weights with a comma. A missing one is undefined. */
function measureOf(value?: Amount | null) {
  const text = String(value ?? '').trim();
  return text === '' ? undefined : Number(text.replace(',', '.')) || 0;
}

export const sumOfMeasures = (values: (Amount | undefined)[]) =>
  values.reduce<number>((sum, value) => sum + (measureOf(value) ?? 0), 0);

type Figures = Pick<WeightControlBoxLine, 'dimension_Weight' | 'packageWeight' | 'noPacks'>;

export const totalsOf = (lines: Figures[]) => ({
  converted: sumOfMeasures(lines.map((line) => line.dimension_Weight)),
  weight: sumOfMeasures(lines.map((line) => line.packageWeight)),
  packages: sumOfMeasures(lines.map((line) => line.noPacks)),
});

/** The sums above a list of measured packages. */
export const totalTexts = ({ converted, weight, packages }: ReturnType<typeof totalsOf>) => [
  `Tổng TL quy đổi (kg): ${converted.toFixed(2)}`,
  `Tổng TL cân lại (kg): ${weight.toFixed(2)}`,
  `Tổng số kiện: ${numberWithDot(packages)}`,
];

/** How far two weights lie apart, in percent of the greater one: 100 when one of them is 0. */
const deviation = (measured: number, expected = measured) =>
  measured === expected ? 0 : rounded((1 - Math.min(measured, expected) / Math.max(measured, expected)) * 100);

const mostPercent = 3;

/** A weight that nobody has measured, or declared, is no deviation. */
const isClose = (measured: number, expected?: number) =>
  !measured || !expected || deviation(measured, expected) < mostPercent;

type Declared = Pick<DeliveryOrderRecord, 'packageWeight' | 'dimWeight' | 'volumWeight' | 'noPacks'>;

/** Holds the measured packages against what the bill declares. The differences are texts, ready to be shown. */
export function compare(lines: Figures[], bill: Declared) {
  const { converted, weight, packages } = totalsOf(lines);
  const billWeight = measureOf(bill.packageWeight);
  const weights = [billWeight, measureOf(bill.dimWeight), measureOf(bill.volumWeight)].filter(
    (one) => one !== undefined,
  );
  const greatest = weights.length > 0 ? Math.max(...weights) : undefined;

  const moreWeight = weight && rounded(weight - (billWeight ?? 0));
  const moreConverted = converted && rounded(converted - (greatest ?? 0));
  const morePackages = packages - (measureOf(bill.noPacks) ?? 0);

  const isWithin = isClose(converted, greatest) && isClose(weight, billWeight) && morePackages === 0;
  // With no more packages than declared, only a bill that weighs more than declared is worth a control.
  const isHeavier = Math.min(moreWeight, moreConverted) >= 0 && Math.max(moreWeight, moreConverted) > 0;

  const percent = deviation(weight, billWeight);
  return {
    isDeviating: !isWithin && (morePackages > 0 || isHeavier),
    weight: `${weight ? moreWeight.toFixed(2) : 0} (${weight && billWeight && percent ? percent.toFixed(2) : 0} %)`,
    converted: `${converted ? moreConverted.toFixed(2) : 0} (${deviation(converted, greatest).toFixed(2)} %)`,
    packages: weight || converted || morePackages ? morePackages.toFixed(2) : '0',
  };
}
