/*
 * Shows the courier's notices in two tabs, general and debt. The active tab selects an entry of
 * tabs, whose types become the query and whose row function draws each notice. In the general tab
 * the content of a notice decides its form: a referral table if it parses into rows, otherwise a
 * plain row that can be copied.
 */
import { useState } from 'react';

import { noticePages, type NoticeRecord } from '@/api/courier/notices';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { NoticeRow } from './NoticeRow';
import { referralsOf } from './notices';
import { ReferralTable } from './ReferralTable';

/**
 * The types string is sent as it is, so '3,9' asks for two types in one query. At module level the
 * row functions keep the same identity from one render to the next.
 */
const tabs = [
  { name: 'Chung', types: '3,9', row: (notice: NoticeRecord) => <GeneralNotice notice={notice} /> },
  { name: 'Công nợ', types: '2', row: (notice: NoticeRecord) => <NoticeRow notice={notice} /> },
];

export default function NotiIndex() {
  // An index into tabs. The non-null assertion below holds only while onChange passes an index
  // that exists there.
  const [active, setActive] = useState(0);

  return (
    <Screen header={<HeaderBar title={localize('thongbao')} />} background={ColorPalette.background}>
      <SwipeTabs tabs={tabs} active={active} onChange={setActive}>
        <Notices {...tabs[active]!} />
      </SwipeTabs>
    </Screen>
  );
}

function Notices({ types, row }: (typeof tabs)[number]) {
  const courier = useCourier();
  // Without a courier the query itself is empty, rather than a question with no employee in it.
  // PageQuery 1 is the page to start from.
  const notices = usePagedList(
    noticePages,
    courier && { NoticeType: types, PageQuery: 1, EmployeeValue: courier.partnerId },
    { silent: true },
  );

  return <PagedList list={notices} renderItem={row} />;
}

function GeneralNotice({ notice }: { notice: NoticeRecord }) {
  // The content alone decides, not the notice type. Both '[]' and '[2026]' yield no rows, so such
  // a notice is still shown as a plain row instead of an empty table.
  const referrals = referralsOf(notice.NoticeContent);
  return referrals.length > 0 ? (
    <ReferralTable notice={notice} referrals={referrals} />
  ) : (
    <NoticeRow notice={notice} canCopy />
  );
}
