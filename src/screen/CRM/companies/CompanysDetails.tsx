/*
 * Shows one company of the CRM: its facts, two addresses and pictures, with sheets for its menu,
 * its contracts and a question before a request. The account is loaded by the id from the route,
 * and until there is one `MissingRecord` stands in for the page. A single state says which sheet
 * is open, and the account's status decides whether there is a footer and what it offers.
 */
import { useState } from 'react';

import { getAccountsById, type AccountRecord } from '@/api/crm/companies';
import { useLoad } from '@/components/data/useLoad';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { showErrorMessage } from '@/utils/messages';
import { CompanyBadge } from '../shared/badges';
import { Block, Paragraph } from '../shared/Block';
import { oldContracts, openFile } from '../shared/contractFiles';
import { CustomerName } from '../shared/CustomerName';
import { DetailPage, MissingRecord, StatusRow } from '../shared/DetailPage';
import { asPhone, estimatedRevenue, Facts } from '../shared/Facts';
import { FooterButton } from '../shared/FooterButton';
import { MenuSheet } from '../shared/MenuSheet';
import { Pictures } from '../shared/Pictures';
import { QuestionSheet } from '../shared/QuestionSheet';
import { timeText } from '../shared/texts';

const title = 'Chi tiết công ty';

/**
 * The facts of the first block, in the order in which they are shown. The two phone rows take
 * their behaviour from `asPhone`, and the revenue row is shared as a whole.
 */
const rows: InfoRow<AccountRecord>[] = [
  { label: 'Mã khách hàng:', value: (account) => account.account_code },
  { label: 'Mã số thuế:', value: (account) => account.tax_code, missing: '-' },
  { label: 'SĐT liên hệ:', value: (account) => account.phone_alternate, ...asPhone },
  { label: 'SĐT văn phòng:', value: (account) => account.phone_office, ...asPhone },
  { label: 'Email Cty:', value: (account) => account.email_address },
  { label: 'Fax:', value: (account) => account.phone_fax },
  { label: 'Website:', value: (account) => account.website, missing: '-' },
  estimatedRevenue,
  { label: 'Nguồn:', value: (account) => account.lead_source_name, missing: '-' },
  { label: 'Người tạo:', value: (account) => account.created_by, missing: '-' },
  { label: 'Ngày tạo:', value: (account) => timeText(account.created_at) },
  { label: 'Ngày cập nhật:', value: (account) => timeText(account.updated_at) },
];

/** What can be asked for, by the account's status. The service has no operation for either yet. */
const requests: Record<string, { text: string; lines: string[] }> = {
  0: { text: 'Điều chỉnh', lines: ['Bạn có chắc muốn điều chỉnh', 'Hợp đồng này không?'] },
  2: { text: 'Khôi phục', lines: ['Bạn có chắc muốn khôi phục', 'mã cho khách hàng này ?'] },
};

/**
 * The text and the screen of each menu entry. These screens belong to the lead that the company
 * came from, and `as const` keeps their names literal, so that `navigate` can check them.
 */
const ofItsLead = [
  ['Thông tin KH', 'TTKhachHangPotentialCustomers'],
  ['Lịch sử', 'HistoryPotentialCustomers'],
] as const;

export default function CompanysDetails({ route }: ScreenProps<'CompanysDetails'>) {
  const id = route.params?.id;
  const load = useLoad(getAccountsById, id ? [id] : undefined);
  // One value for all four sheets, so no two of them are open at once; undefined means that all
  // are closed.
  const [shown, show] = useState<'menu' | 'question' | 'contracts' | 'oldContracts'>();

  const account = load.data?.data.account;
  // This return has to stay below the hooks, because React needs them in the same order at every
  // render. From here on `account` is there.
  if (!account) return <MissingRecord title={title} load={load} />;

  // Looked up by the status as a key: 0 offers an adjustment, 2 a restoration. For 1, or for null,
  // which becomes an empty key, there is no request, and so neither footer nor question.
  const request = requests[account.deleted ?? ''];
  const close = () => show(undefined);
  // Gives a sheet its two common props; with `shown` at 'menu', `sheet('menu')` is visible and the
  // other three are not.
  const sheet = (name: typeof shown) => ({ visible: shown === name, onClose: close });

  const menu = ofItsLead.map(([text, screen]) => ({
    text,
    onPress() {
      // The sheet is closed first, so that it does not stand open when the user comes back to this
      // page.
      close();
      // The screens ask by the lead's id, not by the account's. The menu can be opened just when
      // `lead_id` is there, so the entries need no check of their own.
      navigate(screen, { id: account.lead_id });
    },
  }));
  // The first entry opens the current contract's file at once. The second sets `shown` to
  // 'oldContracts', so this sheet gives way to the one that lists the older files.
  const contracts = [
    { text: 'Xem hợp đồng', onPress: () => openFile(account.request_form_url) },
    { text: 'Xem hợp đồng cũ', onPress: () => show('oldContracts') },
  ];

  // Both requests end here: agreeing closes the question and tells that the feature is still being
  // developed. Nothing is sent, and the account stays as it is.
  function agree() {
    close();
    showErrorMessage('Tính năng đang được phát triển');
  }

  // During a reload that still has an account, the page stays and is marked as busy. The button
  // for the contracts sits in the same footer as the request, so a status without a request shows
  // neither.
  return (
    <DetailPage
      title={title}
      busy={load.isLoading}
      onMore={account.lead_id ? () => show('menu') : undefined}
      footer={
        request && (
          <>
            <FooterButton text={request.text} look="light" onPress={() => show('question')} />
            <FooterButton text="Xem hợp đồng" onPress={() => show('contracts')} />
          </>
        )
      }
    >
      <Block>
        <CustomerName name={account.name} priority={account.lead_type} />
        <StatusRow>
          <CompanyBadge account={account} />
        </StatusRow>
        <Facts item={account} rows={rows} />
      </Block>
      <Block title="Địa chỉ giao dịch">
        <Paragraph text={account.s_full_address} />
      </Block>
      <Block title="Địa chỉ thanh toán">
        <Paragraph text={account.b_full_address} />
      </Block>
      <Pictures leadId={account.lead_id} />

      <MenuSheet {...sheet('menu')} title="Xem thêm" entries={menu} />
      <MenuSheet {...sheet('contracts')} title="Xem thêm" entries={contracts} />
      <MenuSheet {...sheet('oldContracts')} title="Xem hợp đồng cũ" entries={oldContracts(account.list_old_url)} />
      {request && <QuestionSheet {...sheet('question')} lines={request.lines} onAgree={agree} />}
    </DetailPage>
  );
}
