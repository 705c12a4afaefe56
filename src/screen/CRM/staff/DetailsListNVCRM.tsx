/*
 * Lists staff members held in memory as cards, each of which opens the page of that member by id.
 * The rows and the name line come from the shared staff card, and the filter fields from the hook
 * that the live staff list uses too. The filter sheet edits choices that live in this screen's
 * state, so they outlast the closing of the sheet. Neither those choices nor the period tabs take
 * part in what is listed.
 */
import { useState } from 'react';

import { PagedList } from '@/components/data/PagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { Card } from '@/components/rows/Card';
import type { InfoRow } from '@/components/rows/InfoRows';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { usePeriodTabs } from '../figures/periods';
import { wholeText } from '../figures/sums';
import { Facts } from '../shared/Facts';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { SearchSheet } from '../shared/SearchSheet';
import { branchRow, kpiRow, managerRow, StaffName } from './StaffCard';
import { useStaffFields, type StaffChoices } from './useStaffFields';

/** No service lists the staff by position and day yet. */
const samples = {
  staff: ['Nguyễn Thu Hằng', 'Trần Đức Minh', 'Lê Hoài Nam', 'Phạm Thanh Vân'].map((full_name, n) => ({
    id: n + 1,
    user_code: `210040${n + 1}`,
    full_name,
    employee_status: n % 2 ? 'Leave_of_Absence' : 'Active',
    org_name: n ? 'Chi nhánh Hà Nội' : 'Chi nhánh Đà Nẵng',
    parent_code: '10245',
    parent_name: 'Vũ Quang Hải',
    count_nv: 45,
    rate: 0,
    new_contact: 0,
    sales: 450_000,
    kpi: 20_000_000,
  })),
  managers: ['Vũ Quang Hải', 'Đinh Mỹ Hạnh', 'Cao Văn Lộc'].map((name, n) => ({
    id: n + 1,
    full_name: `190012${n} - ${name}`,
  })),
};

/**
 * The member type is taken from the samples themselves, so a row that reads a field they lack
 * fails to compile. The shared rows ask only for the few fields they read, which lets them stand
 * beside rows made for this list. The array order is the order handed to the card. A rate of 0
 * gives the text "0%".
 */
const rows: InfoRow<(typeof samples.staff)[number]>[] = [
  branchRow,
  managerRow,
  { label: 'SL nhân viên:', value: (member) => member.count_nv },
  { label: 'Tỷ lệ chốt HĐ mới:', value: (member) => `${member.rate}%` },
  { label: 'HĐ mới:', value: (member) => member.new_contact },
  { label: 'Doanh số (VNĐ):', value: (member) => wholeText(member.sales) },
  kpiRow,
];

export default function DetailsListNVCRM({ route }: ScreenProps<'DetailsListNVCRM'>) {
  const { tabs } = usePeriodTabs('day');
  // One state serves as both draft and applied filter: the sheet's change and apply handlers are
  // the same setter.
  const [choices, setChoices] = useState<StaffChoices>({});
  const [isFiltering, setFiltering] = useState(false);
  // Passing managers is what adds the manager choice to the fields. The live list calls the hook
  // without them and so has no such field.
  const fields = useStaffFields(samples.managers);
  const button = <HeaderButton icon="filter" onPress={() => setFiltering(true)} />;

  // The list gets a plain object in place of a paged query: the items are already there, hence the
  // fixed `isLoading: false`.
  return (
    <Screen
      header={<HeaderFilterCRM title={route.params?.title} right={button} />}
      background={ColorPalette.background}
    >
      <TabsWithCounts {...tabs} />
      <PagedList
        list={{ items: samples.staff, isLoading: false }}
        renderItem={(member) => (
          <Card onPress={() => navigate('DetailsNVCRM', { id: member.id })}>
            <StaffName
              code={member.user_code}
              name={member.full_name}
              status={member.employee_status}
              standIn={<AvatarIcon />}
            />
            <Facts item={member} rows={rows} />
          </Card>
        )}
      />
      <SearchSheet
        visible={isFiltering}
        fields={fields}
        filter={choices}
        onChange={setChoices}
        onApply={setChoices}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}
