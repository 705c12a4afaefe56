import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getLeadById, type LeadRecord } from '@/api/crm/leads';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { LeadBadges } from '../parts/badges';
import { Block, Paragraph } from '../parts/Block';
import { oldContracts, openFile } from '../parts/contractFiles';
import { CustomerName } from '../parts/CustomerName';
import { DetailPage, MissingRecord, StatusRow } from '../parts/DetailPage';
import { Facts } from '../parts/Facts';
import { FooterButton } from '../parts/FooterButton';
import { MenuSheet } from '../parts/MenuSheet';
import { Pictures } from '../parts/Pictures';
import { QuestionSheet } from '../parts/QuestionSheet';
import { addressText, updated } from '../parts/texts';
import { approvalsOf, questionOf, refusalOf, type Decision } from './decisions';
import type { Control, Detail, SheetName } from './details';
import { isPage, pages } from './pages';
import { RefusalSheet, useRefusal } from './RefusalSheet';

type Props = { detail: Detail; id?: Id };

/** A lead, a referral or a contract: what it shows and offers stands in its `detail`. */
export function LeadDetail({ detail, id }: Props) {
  const load = useLoad(getLeadById, id ? [id] : undefined);
  const lead = load.data?.data.lead;

  if (!id || !lead) return <MissingRecord title={detail.title} load={load} />;
  return <Loaded key={id} detail={detail} id={id} lead={lead} isLoading={load.isLoading} reload={load.reload} />;
}

type LoadedProps = Required<Props> & { lead: LeadRecord; isLoading: boolean; reload: () => void };

function Loaded({ detail, id, lead, isLoading, reload }: LoadedProps) {
  const user = useUser('CRM');
  const [shown, show] = useState<SheetName>();
  const [reason, setReason] = useState('');
  const [hasSeenContract, setSeenContract] = useState(false);
  const refusal = useRefusal(id);

  const close = () => show(undefined);
  const sheet = (name: SheetName) => ({ visible: shown === name, onClose: close });

  const [decide, isDeciding] = useAction(async (_, decision: Decision) => {
    await decision(id);
    showSuccessMessage(updated);
    reload();
    close();
  });

  async function refuse() {
    if (reason) await decide(refusalOf(detail, lead, reason));
    else showErrorMessage('Vui lòng nhập lý do từ chối');
  }

  function open(target: Control['opens']) {
    if (target === 'contract') {
      setSeenContract(true);
      openFile(lead.tmp_url);
    } else if (target === 'refusal') void refusal.ask();
    else if (isPage(target)) {
      close();
      pages[target](id, lead, detail);
    } else show(target);
  }

  const pressable = ({ opens, ...control }: Control) => ({ ...control, onPress: () => open(opens) });
  const buttons = detail.footer(lead, { user, hasSeenContract }).map(pressable);
  const question = questionOf(detail, lead);
  const approvals = approvalsOf(user?.roleCode).map(({ text, decision }) => ({
    text,
    onPress: () => decide(decision),
  }));

  return (
    <DetailPage
      title={detail.title}
      busy={isLoading || isDeciding}
      onMore={() => show('menu')}
      footer={buttons.length > 0 && buttons.map((button) => <FooterButton key={button.text} {...button} />)}
    >
      <Summary detail={detail} lead={lead} />
      <Pictures leadId={id} withoutContract={detail.withoutContract} />

      <MenuSheet {...sheet('menu')} title="Xem thêm" entries={detail.menu(lead).map(pressable)} />
      <MenuSheet {...sheet('approval')} title="Phê duyệt" entries={approvals} />
      <MenuSheet {...sheet('oldContracts')} title="Xem hợp đồng cũ" entries={oldContracts(lead.list_old_url)} />
      <QuestionSheet {...sheet('question')} lines={question.lines} onAgree={() => decide(question.decision)} />
      <RefusalSheet refusal={refusal.shown} onClose={refusal.close} />
      <ReasonSheet
        visible={shown === 'reason'}
        title="Lý do từ chối"
        label="Nhập lý do từ chối"
        reason={reason}
        setReason={setReason}
        onConfirm={refuse}
        onClose={() => {
          setReason('');
          close();
        }}
      />
    </DetailPage>
  );
}

const Summary = ({ detail, lead }: { detail: Detail; lead: LeadRecord }) => (
  <>
    <Block>
      <CustomerName name={lead.last_name} priority={lead.lead_type} />
      <StatusRow>
        <LeadBadges lead={lead} statuses={detail.statuses} />
      </StatusRow>
      <Facts item={lead} rows={detail.rows} />
    </Block>
    <Block title="Địa chỉ công ty">
      <Paragraph text={addressText(lead)} />
    </Block>
    <Block title="Mô tả">
      <Paragraph text={lead.description} missing="Không có mô tả về công ty" />
    </Block>
  </>
);
