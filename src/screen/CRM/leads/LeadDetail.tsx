/*
 * Shows one lead and carries out the decisions that the user takes on it. LeadDetail loads the
 * record and Loaded keeps the state of the sheets, while Summary just displays. A pressed control
 * goes through `open`, which opens the contract, asks for the latest refusal, goes to another page
 * or shows a sheet. A sheet ends in `decide`, which sends the decision through useChange and then
 * reloads the lead. Sheets are tied to the standing of the lead, so a lead that has moved on
 * closes them by itself.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getLeadById, type LeadRecord } from '@/api/crm/leads';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { LeadBadges, statusOf } from '../shared/badges';
import { Block, Paragraph } from '../shared/Block';
import { oldContracts, openFile } from '../shared/contractFiles';
import { CustomerName } from '../shared/CustomerName';
import { DetailPage, MissingRecord, StatusRow } from '../shared/DetailPage';
import { Facts } from '../shared/Facts';
import { FooterButton } from '../shared/FooterButton';
import { MenuSheet } from '../shared/MenuSheet';
import { Pictures } from '../shared/Pictures';
import { QuestionSheet } from '../shared/QuestionSheet';
import { addressText, updated } from '../shared/texts';
import { approvalsOf, isOffered, questionOf, refusalOf, standingOf, type Decision } from './decisions';
import type { Control, Detail, SheetName } from './details';
import { isPage, pages } from './pages';
import { RefusalSheet, useRefusal } from './RefusalSheet';

type Props = { detail: Detail; id?: Id };

/** A lead, a referral or a contract: what it shows and offers stands in its `detail`. */
export function LeadDetail({ detail, id }: Props) {
  // Without an id there are no arguments, and the page for a missing record is shown below.
  const load = useLoad(getLeadById, id ? [id] : undefined);
  const lead = load.data?.data.lead;
  // Unwraps the answer, because useChange works with the record itself. It gives undefined when
  // there is no answer or no lead in it.
  const current = async () => (await load.current())?.data.lead;

  // The key gives another lead a fresh Loaded, so that an open sheet, a typed reason or a contract
  // already seen does not carry over.
  if (!id || !lead) return <MissingRecord title={detail.title} load={load} />;
  return <Loaded key={id} detail={detail} id={id} lead={lead} load={{ ...load, current }} />;
}

/**
 * What Loaded needs of the load, with `current` narrowed to the record.
 */
type Load = Pick<ReturnType<typeof useLoad>, 'error' | 'isLoading' | 'reload'> & {
  current: () => Promise<LeadRecord | undefined>;
};

function Loaded({ detail, id, lead, load }: Required<Props> & { lead: LeadRecord; load: Load }) {
  const user = useUser('CRM');
  // Keeps the lead and its standing as they were when the sheet was opened: `standing` decides
  // whether the sheet still shows, `seen` is what the decision is compared from.
  const [opened, setOpened] = useState<{ sheet: SheetName; standing: string; seen: LeadRecord }>();
  const [reason, setReason] = useState('');
  const [seenContract, setSeenContract] = useState<string>(); // another one may take its place
  const contract = lead.tmp_url ?? '';
  const refusal = useRefusal(id);

  // Nothing is offered for a lead that may have moved on, and a sheet ends when it has: "Đồng ý" would mean another step.
  const isOutdated = !!load.error;
  const standing = standingOf(lead);
  // Derived on each render instead of closed by an effect. A sheet opened at 'New,false,' is gone
  // as soon as a reload gives 'In Process,false,', and a failed load hides it as well.
  const shown = !isOutdated && opened?.standing === standing ? opened.sheet : undefined;
  const show = (sheet: SheetName) => setOpened({ sheet, standing, seen: lead });
  const close = () => setOpened(undefined);
  const sheet = (name: SheetName) => ({ visible: shown === name, onClose: close });

  const { terms } = detail;
  // A decision rests on the standing, not on single fields. The rows give the status and the terms
  // of this detail their labels, and `close` takes the sheet away when there is a change to show.
  const { change } = useChange<LeadRecord>({
    read: load.current,
    restsOn: standingOf,
    rows: [{ label: 'Trạng thái', value: (one) => statusOf(detail.statuses, one)?.name }, ...terms],
    show: close,
  });
  const [decide, isDeciding] = useAction(async (_, decision: Decision) => {
    // Passes the lead that the user had in view when the sheet opened, not the latest one, since a
    // reload may have replaced it meanwhile. If the sending throws, the steps below are skipped:
    // no success message, and the sheet is not closed here.
    await decision((operation, ...args) => change(operation, () => args, opened?.seen ?? lead), id);
    showSuccessMessage(updated);
    close();
    await load.reload();
  });

  // An empty reason sends nothing and leaves the sheet open. Whether the refusal counts as the
  // customer's own is settled in refusalOf from the lead.
  async function refuse() {
    if (reason) await decide(refusalOf(detail, lead, reason));
    else showErrorMessage('Vui lòng nhập lý do từ chối');
  }

  // The order of the cases matters: contract, refusal and pages are taken out first, and what
  // remains is the name of a sheet. The contract is noted as seen before it opens, which changes
  // what the footer offers. A sheet is closed before leaving for a page, so it is not open on
  // return.
  function open(target: Control['opens']) {
    if (target === 'contract') {
      setSeenContract(contract);
      openFile(lead.tmp_url);
    } else if (target === 'refusal') void refusal.ask();
    else if (isPage(target)) {
      close();
      pages[target](id, lead, detail);
    } else show(target);
  }

  // Drops the controls that isOffered rules out, then swaps `opens` for a press handler, so menu
  // and footer can spread the rest as props.
  const pressable = (controls: Control[]) =>
    controls
      .filter((control) => isOffered(detail, lead, control))
      .map(({ opens, ...control }) => ({ ...control, onPress: () => open(opens) }));
  // After a failed load the footer offers just the retry. The contract counts as seen while its
  // address equals the one opened: if 'a.pdf' was read and 'b.pdf' takes its place, it has to be
  // opened again.
  const buttons = isOutdated
    ? [{ text: 'Thử lại', onPress: load.reload }]
    : pressable(detail.footer(lead, { user, hasSeenContract: seenContract === contract }));
  // Undefined when the status has no next step; the question sheet is then not rendered.
  const question = questionOf(detail, lead);
  const approvals = approvalsOf(user?.roleCode).map(({ text, decision }) => ({
    text,
    onPress: () => decide(decision),
  }));

  return (
    <DetailPage
      title={detail.title}
      busy={load.isLoading || isDeciding || refusal.isAsking}
      onMore={isOutdated ? undefined : () => show('menu')}
      footer={buttons.length > 0 && buttons.map((button) => <FooterButton key={button.text} {...button} />)}
    >
      <Summary detail={detail} lead={lead} />
      <Pictures leadId={id} withoutContract={detail.withoutContract} />

      <MenuSheet {...sheet('menu')} title="Xem thêm" entries={pressable(detail.menu(lead))} />
      <MenuSheet {...sheet('approval')} title="Phê duyệt" entries={approvals} />
      <MenuSheet {...sheet('oldContracts')} title="Xem hợp đồng cũ" entries={oldContracts(lead.list_old_url)} />
      {question && (
        <QuestionSheet {...sheet('question')} lines={question.lines} onAgree={() => decide(question.decision)} />
      )}
      <RefusalSheet refusal={refusal.shown} onClose={refusal.close} />
      <ReasonSheet
        visible={shown === 'reason'}
        title="Lý do từ chối"
        label="Nhập lý do từ chối"
        color="dark"
        reason={reason}
        setReason={setReason}
        onConfirm={refuse}
        onClose={() => {
          // Dismissing the sheet drops the typed reason, so it does not turn up when the sheet is
          // opened again.
          setReason('');
          close();
        }}
      />
    </DetailPage>
  );
}

/**
 * Depends on the lead and its detail alone, so nothing of the sheets or decisions has to be passed
 * in.
 */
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
