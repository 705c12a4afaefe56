import { drivers } from './staff';

const plateAreas: Record<string, string> = { HCM: '51C', HNI: '29H', DNG: '43C', CTO: '65C', BDG: '61C' };

/** What they carry, in kilograms. */
const models = [
  { make: 'Isuzu', payload: 1900 },
  { make: 'Hino', payload: 5000 },
  { make: 'Hyundai', payload: 8000 },
  { make: 'Thaco', payload: 990 },
  { make: 'Hino', payload: 15_000 },
];

/** The fleet: a vehicle for each driver. The first is the demo driver's. */
export const vehicles = drivers.map((driver, n) => ({
  id: 301 + n,
  plate: `${plateAreas[driver.branch]}-${12_345 + n * 1291}`,
  branch: driver.branch,
  driver: driver.code,
  ...models[n % models.length]!,
}));
