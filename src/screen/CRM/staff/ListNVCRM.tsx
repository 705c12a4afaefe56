/*
 * Lists the active staff of a role with their money for a chosen month, and lets the user filter
 * and sort them. The filter sheet and the sort sheet edit one common draft, and applying from
 * either sends the whole draft. The query is built from the applied copy, the role and the bounds
 * of the month. With a role the list is asked for at once; without one it waits for the first
 * apply. A card opens the page of that member.
 */
import { useState } from 'react';

import { staffPages, type CrmStaffRecord } from '@/api/crm/salesStaff';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Card } from '@/components/rows/Card';
import type { InfoRow } from '@/components/rows/InfoRows';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { monthBounds, usePeriodTabs } from '../figures/periods';
import { plainCommissions, wholeText } from '../figures/sums';
import { Facts } from '../shared/Facts';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { SearchSheet } from '../shared/SearchSheet';
import { nothingFound } from '../shared/texts';
import { SortSheet } from './SortSheet';
import { branchRow, kpiRow, managerRow, StaffName } from './StaffCard';
import { useStaffFields, type StaffChoices } from './useStaffFields';

/**
 * Revenue and both commissions are worked out on the device from the member's accounts, not read
 * from ready totals.
 */
const rows: InfoRow<CrmStaffRecord>[] = [
  branchRow,
  managerRow,
  { label: 'Doanh số (VNĐ):', value: ({ accounts }) => wholeText(plainCommissions(accounts).revenue) },
  kpiRow,
  { label: 'Hoa hồng NV (VNĐ):', value: ({ accounts }) => wholeText(plainCommissions(accounts).staff) },
  { label: 'Hoa hồng KH (VNĐ):', value: ({ accounts }) => wholeText(plainCommissions(accounts).customer) },
];

/** The names are for the sheet alone. A choice that was cleared goes out empty. */
const queryOf = ({ org_name: _branch, status_name: _status, ...choices }: StaffChoices) =>
  Object.fromEntries(Object.entries(choices).map(([key, value]) => [key, value ?? '']));

/**
 * The role serves as the key, so a change of role mounts a fresh list. Draft, applied choices,
 * open sheet and chosen month all start over, and no filter of one role carries over to another.
 */
export default function ListNVCRM({ route }: ScreenProps<'ListNVCRM'>) {
  return <StaffList key={route.params?.role_code} {...route.params} />;
}

/** The staff of one role, with their figures of a month. */
function StaffList({ title, role_code }: { title?: string; role_code?: string }) {
  const { day, tabs } = usePeriodTabs('month');
  const [draft, setDraft] = useState<StaffChoices>({});
  // With a role this starts as the empty draft, which is truthy and lets the first request go out.
  // Without one it is undefined, and so is the query.
  const [applied, setApplied] = useState(role_code ? draft : undefined);
  // One value for both sheets, so they cannot be open together.
  const [sheet, setSheet] = useState<'filter' | 'sort'>();
  const fields = useStaffFields();
  const { fromDate, toDate } = monthBounds(day);
  // The choices are spread last. A field that was never touched is absent from the query, while
  // one that was cleared is present as an empty text: a cleared branch with code NV01 gives
  // `org_code: ''` and `user_code: 'NV01'`. Rows are not kept when the query changes, because the
  // money of one month must not be read as that of another.
  const staff = usePagedList(
    staffPages,
    applied && {
      isOwner: 1,
      status: 'Active',
      role_code,
      fromDateRevenue: fromDate,
      toDateRevenue: toDate,
      ...queryOf(applied),
    },
    { keepsRows: false, keyOf: (member) => member.id },
  );
  const close = () => setSheet(undefined);

  // Takes the draft as it stands, including what was set in the other sheet. The reload is
  // explicit because an unchanged draft leaves the applied state, and with it the query, as it
  // was.
  function apply() {
    close();
    setApplied(draft);
    staff.reload();
  }

  // Changing the month also applies whatever stands in the draft, even if its sheet was closed
  // without applying. Without a role that step is left out, so a month alone does not start the
  // first request.
  function changeMonth(tab: number) {
    tabs.onChange(tab);
    // `tabs.active` still holds the tab of this render, even after the call above, so the
    // comparison is with the tab being left. Pressing the tab that is already active applies
    // nothing.
    if (role_code && tab !== tabs.active) setApplied(draft);
  }

  const buttons = (
    <>
      <HeaderButton icon="filter" onPress={() => setSheet('filter')} />
      <HeaderButton icon="sort" onPress={() => setSheet('sort')} />
    </>
  );

  return (
    <Screen header={<HeaderFilterCRM title={title} right={buttons} />} background={ColorPalette.background}>
      <TabsWithCounts {...tabs} onChange={changeMonth} />
      <PagedList
        list={staff}
        empty={nothingFound}
        renderItem={(member) => (
          <Card onPress={() => navigate('DetailsNVCRM', { id: member.id })}>
            <StaffName
              code={member.emp_code}
              name={member.last_name}
              status={member.employee_status}
              avatar={member.avatar}
            />
            <Facts item={member} rows={rows} />
          </Card>
        )}
      />
      <SearchSheet
        visible={sheet === 'filter'}
        fields={fields}
        filter={draft}
        onChange={setDraft}
        onApply={apply}
        onClose={close}
      />
      <SortSheet visible={sheet === 'sort'} choices={draft} onChange={setDraft} onApply={apply} onClose={close} />
    </Screen>
  );
}
