/*
 * Describes a new driver as a record kind: how one is made, how an existing one is found by
 * employee code, and how it is shown and told.
 */
import { createDriverV2API, getDetailedDriverAPI, getDriverByCodeAPI } from '@/api/transport/drivers';
import { recordKind } from '@/components/data/records/kinds';
import { noneIfRefused } from '@/utils/refusal';
import { fromDriver } from './driverForm';

/** An employee becomes a driver only once. */
export const newDriver = recordKind(
  { name: 'driver', subApp: 'Driver', make: createDriverV2API, about: ({ user_code }) => user_code },
  async ({ user_code }) => {
    const found = await getDriverByCodeAPI(user_code).catch(noneIfRefused);
    // The first request supplies only the id for the second. Without a driver the second is not
    // sent.
    return found?.data && [(await getDetailedDriverAPI(found.data.id)).data];
  },
  {
    newBy: 'content',
    shown: (driver) => ({ ...fromDriver(driver), role_id: driver.role_id }),
    // A driver without a role is told by name alone, with no trailing comma.
    tell: (driver) => [fromDriver(driver).full_name, driver.role?.role_name].filter(Boolean).join(', '),
  },
);
