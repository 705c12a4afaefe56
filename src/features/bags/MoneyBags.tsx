/*
 * Draws two list screens of one brand: the courier's bags, and the bills inside one bag. The
 * brand's entry in `moneyBagBrands` supplies the requests, rows and texts, and `isExpress` settles
 * the remaining differences. On both screens the data runs from `useLoad` through `listOf` into
 * `PagedList`, and no arguments are given until the courier is known.
 */
import type { CollectionBagRecord } from '@/api/courier/moneyBags';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { BagCard } from './BagCard';
import { moneyBagBrands, statusText } from './moneyBag';
import { useBagFilter } from './useBagFilter';

/** The bags of bills whose money the courier hands in together. */
export function MoneyBags({ brand }: { brand: Brand }) {
  const { loadBags, bagRows, open, empty, isExpress } = moneyBagBrands[brand];
  const courier = useCourier();
  // The hook holds the filter values and also supplies the header and sheets that edit them, so a
  // change made there comes back here as new request values.
  const { range, isWhole, status, searched, header, sheets } = useBagFilter({ isFull: isExpress });

  // Search and status exclude each other. With `searched` set to "AB1" the request carries that as
  // `BillPackageValue` and no `StatusValue`; with `searched` undefined it carries the chosen
  // status and no bag code.
  const bags = useLoad(
    loadBags,
    courier && [
      {
        BpartnerValue: courier.partnerId,
        BillPackageValue: searched || undefined,
        ...range,
        StatusValue: (searched === undefined && status) || undefined, // a search finds bags of any status
      },
    ],
    { asksOnReturn: isWhole },
  );
  // A refusal leaves the express list as it was.
  const list = listOf(isExpress ? { ...bags, hasNone: false } : bags);

  // The header receives `bags` itself, while the list receives the version adjusted for express.
  return (
    <Screen header={header(localize('danhsachtuikien'), bags)} background={ColorPalette.background}>
      <PagedList
        list={list}
        empty={empty}
        renderItem={(bag) => (
          <BagCard
            bag={bag}
            code={bag.billPackage}
            status={statusText(bag)}
            rows={bagRows}
            hasChip={!isExpress}
            onPress={() => open(bag)}
          />
        )}
      />
      {sheets}
    </Screen>
  );
}

/** The bills of one bag. */
export function MoneyBagBills({ brand, bag }: { brand: Brand; bag: CollectionBagRecord }) {
  const { loadBills, billRows, billsTitle, empty, isExpress } = moneyBagBrands[brand];
  const courier = useCourier();
  // Only the express request names the courier; for the other brand, spreading `{}` adds no key.
  // The cast gives both cases the one parameter type that `loadBills` expects.
  const owner = (isExpress ? { BpartnerValue: courier?.partnerId } : {}) as { BpartnerValue: string };
  // The bag is identified by `billPackage`, the same code its card shows in the list.
  const bills = useLoad(loadBills, courier && [{ ...owner, OLB_Billpackage_Value: bag.billPackage }], {
    asksOnReturn: 'toApp',
  });

  return (
    <Screen
      header={isExpress ? <MyHeader title={billsTitle} /> : <HeaderBar title={billsTitle} />}
      background={ColorPalette.background}
    >
      <PagedList
        list={listOf(bills)}
        empty={empty}
        renderItem={(bill) => (
          <Card>
            <InfoRows item={bill} rows={billRows} />
          </Card>
        )}
      />
    </Screen>
  );
}
