/*
 * Describes two changes, making a bag and packing one, together with the way to find their outcome
 * in the service's list. `newBag` and `packedBag` each pair a request with a reading through
 * `bagsSince`, and give the keys and fields by which a bag is recognised.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { allPages } from '@/api/client/pages';
import type { ParcelBagRecord } from '@/api/courier/parcelBags';
import { recordKind } from '@/components/data/records/kinds';
import { storedUser } from '@/store/users';
import { isNew, type ParcelBagBrand } from './parcelBag';

/**
 * Takes for granted that a record without the first id has the second.
 */
export const idOf = ({ OLB_Billpackage_ID, ID }: ParcelBagRecord) => OLB_Billpackage_ID ?? ID!;

export const own = () => storedUser('QOV')?.partnerId ?? '';

/** The courier's bags since the beginning of a day. */
function bagsSince({ pages }: ParcelBagBrand, day: ParcelBagRecord['CreateTime'], StatusValue = '') {
  // Whole days at both ends: a bag made at 23:50 is still within the range when it is looked for
  // at 00:10.
  const days = { StartDate: dayjs(day).startOf('day').valueOf(), EndDate: dayjs().endOf('day').valueOf() };
  return allPages(pages, { pageQuery: 1, C_Bpartner: own(), ...days, StatusValue });
}

/** The list names the warehouse of a bag, and no id. */
export const newBag = (service: ParcelBagBrand) =>
  recordKind(
    { name: `bag ${service.listRoute}`, subApp: 'QOV', make: service.create, stamps: ['CreateTime'] },
    async ({ CreateTime }): Promise<(ParcelBagRecord & { OLB_WarehouseTo_ID?: Id })[]> =>
      bagsSince(service, CreateTime),
    {
      newBy: 'list',
      // Finds the id by the warehouse's name. The first of equal names wins, and a name that is
      // not listed leaves the id undefined.
      async complete(bags, { AndroidKey }) {
        const { data } = await service.loadWarehouses({ AndroidKey, Value: own() });
        const idOfHouse = (called?: string) => data?.list?.find(({ name }) => name === called)?.ID;
        return bags.map((bag) => ({ ...bag, OLB_WarehouseTo_ID: idOfHouse(bag.OLB_WarehouseTo_Name) }));
      },
      keyOf: ({ Value }) => Value,
      shown: ({ OLB_WarehouseTo_ID }) => ({ OLB_WarehouseTo_ID }),
      tell: ({ Value, OLB_WarehouseTo_Name }) => `${Value}, ${OLB_WarehouseTo_Name}`,
      // A bag with any status but '01' is no longer a candidate for the one just made.
      isOver: (bag) => !isNew(bag),
    },
  );

/**
 * Reads only bags of status '02', from the day this one was made. Any other status shows `false`
 * in place of the id, so it can't match.
 */
export const packedBag = (service: ParcelBagBrand, { CreateTime }: ParcelBagRecord) =>
  recordKind(
    {
      name: `packed ${service.listRoute}`,
      subApp: 'QOV',
      make: service.complete,
      about: ({ OLB_BillPackage_ID }) => OLB_BillPackage_ID,
    },
    () => bagsSince(service, CreateTime, '02'),
    { newBy: 'content', keyOf: idOf, shown: (bag) => ({ OLB_BillPackage_ID: bag.Status === '02' && idOf(bag) }) },
  );
