/*
 * Pages through the customers of one group, as the screen that opened it defines them in
 * `paramsFilter`. A search sheet narrows that group further. What is being typed and what has been
 * applied are separate states, and only the applied values reach the query. Applying stores the
 * typed values and then asks for the list again.
 */
import { useState } from 'react';

import { accountPagesByRevenue, type AccountRecord, type AccountRevenue } from '@/api/crm/companies';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Card } from '@/components/rows/Card';
import type { InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import type { FilterField } from '@/components/sheets/filterFields';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { revenueOf, wholeText } from '../figures/sums';
import { contractEndText } from '../lists/lists';
import { CustomerName } from '../shared/CustomerName';
import { estimatedRevenue, Facts } from '../shared/Facts';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { SearchSheet } from '../shared/SearchSheet';
import { dateText, nothingFound } from '../shared/texts';

/**
 * The template literal type expands to two keys, `opportunity_amount_from` and
 * `opportunity_amount_to`. Amounts are held as text, like the other fields.
 */
type Typed = Partial<
  Record<'account_name' | 'tax_code' | 'account_code' | `opportunity_amount_${'from' | 'to'}`, string>
>;

/**
 * Names are checked against the keys of `Typed`, so a field cannot write to a key the query does
 * not know. The amounts field fills two keys, one for each end of the range.
 */
const fields: FilterField<keyof Typed>[] = [
  { kind: 'text', label: 'Tên công ty', name: 'account_name' },
  { kind: 'text', label: 'Mã số thuế', name: 'tax_code' },
  { kind: 'text', label: 'Mã khách hàng', name: 'account_code' },
  { kind: 'amounts', label: 'Doanh thu ước tính (VNĐ)', from: 'opportunity_amount_from', to: 'opportunity_amount_to' },
];

const rows: InfoRow<AccountRecord & AccountRevenue>[] = [
  { label: 'Mã khách hàng:', value: (account) => account.account_code },
  { label: 'Mã số thuế:', value: (account) => account.tax_code },
  { label: 'Bắt đầu HĐ:', value: (account) => dateText(account.created_at) },
  { label: 'Kết thúc HĐ:', value: contractEndText },
  { label: 'Doanh thu phát sinh (VNĐ):', value: (account) => wholeText(revenueOf(account)) },
  estimatedRevenue,
];

/** One group of the customers of an employee, in one month. */
export default function EmployeeCustomersCRM({ route }: ScreenProps<'EmployeeCustomersCRM'>) {
  // Without route params both values are undefined. The query below then stays undefined until a
  // search has been applied.
  const { title, paramsFilter } = route.params ?? {};
  // Belongs to the sheet alone: typing changes it without altering the query, and it survives
  // closing the sheet.
  const [draft, setDraft] = useState<Typed>({});
  const [applied, setApplied] = useState<Typed>();
  const [isFiltering, setFiltering] = useState(false);
  // The filter of the route is spread last and so wins over a typed value of the same name; a
  // search cannot leave the given group. For example, `{ type: 3 }` with an applied tax code of
  // "?" asks for both together. Rows stay on screen even when a later search is refused.
  const accounts = usePagedList(accountPagesByRevenue, (paramsFilter || applied) && { ...applied, ...paramsFilter }, {
    keepsRows: 'always',
  });
  const button = <HeaderButton icon="filter" onPress={() => setFiltering(true)} />;

  function apply(typed: Typed) {
    setApplied(typed);
    // Applying the same values again leaves the query equal, so the request for fresh rows is made
    // explicitly.
    accounts.reload();
  }

  return (
    <Screen header={<HeaderFilterCRM title={title} right={button} />} background={ColorPalette.background}>
      <PagedList
        list={accounts}
        empty={nothingFound}
        renderItem={(account) => (
          <Card>
            <CustomerName name={account.name} />
            <Facts item={account} rows={rows} />
          </Card>
        )}
      />
      <SearchSheet
        visible={isFiltering}
        fields={fields}
        filter={draft}
        onChange={setDraft}
        onApply={apply}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}
