/*
 * The entries of the menu are worked out from the ticket, its viewer and the kind of list it was
 * opened from, and a choice is carried out according to what the entry `does`. Opening a link,
 * printing and editing the approvers start at once. The ERP transfer first closes the menu and
 * asks in a second sheet, with the ticket of that moment kept in `asked`. After a transfer the
 * page is told to refresh through `onRefresh`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getLiquidationAgreement } from '@/api/tickets/ticketDetails';
import type { TicketRecord } from '@/api/tickets/tickets';
import approve from '@/assets/animations/approve.json';
import { PressBase } from '@/components/buttons/PressBase';
import { makeOnce } from '@/components/data/records/make';
import { useAction, useAsk } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { Text } from '@/components/text';
import { TICKET_STATUS } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { openLink, openWebPage } from '@/platform/links';
import { useUser } from '@/store/users';
import { commonFailure, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { isDeclined, NoAnswer } from '@/utils/refusal';
import { DecisionSheet } from '../shared/DecisionSheet';
import { contentRows, papersOf } from './content';
import { optionsFor, type Option, type Viewer } from './options';
import { erpTransfer } from './records';

type Props = Omit<Viewer, 'user'> & {
  visible: boolean;
  /** The ticket as it now is. */
  current: () => Promise<TicketRecord | undefined>;
  onRefresh: () => void;
  onClose: () => void;
};

/** What else can be done with a ticket, by its kind and by who looks at it. */
export function OptionsSheet({ visible, ticket, current, monitorType, onRefresh, onClose }: Props) {
  const user = useUser('Ticket') ?? undefined;
  /** The ticket as it was read before the question: beneath that it may load anew. */
  const [asked, setAsked] = useState<TicketRecord>();
  // The status is compared in addition to the content, under a label of its own. When `show` is
  // called the question closes, so the transfer has to be chosen again after the changed ticket
  // has been read.
  const { make } = useChange<TicketRecord>({
    read: current,
    rows: [{ label: 'Trạng thái', value: ({ status_id }) => TICKET_STATUS[status_id ?? '']?.name }, ...contentRows],
    restsOn: papersOf,
    show: () => setAsked(undefined), // what is to be paid is read first
  });

  // Failures end here as a message and are not thrown on. A refusal shows the service's own words,
  // any other failure gets `Lỗi: ` in front, and an error with an empty message falls back on the
  // common text.
  const [liquidationAgreement, isPrinting] = useAsk(async (_, type: '01' | '02') => {
    try {
      const { url } = await getLiquidationAgreement({ type, value: ticket.compensation_id });
      await openWebPage(url);
    } catch (error) {
      const text = (error as Error).message || commonFailure;
      showErrorMessage(isDeclined(error) ? text : `Lỗi: ${text}`);
    }
  });

  // `make` gets the ticket from the time of the question, and the last function turns a ticket
  // into the arguments of the transfer, here its id alone.
  const [synchronise, isSynchronising] = useAction(async () => {
    if (!asked) return;
    try {
      await make(
        (args: [id: Id], following) => makeOnce(erpTransfer, args, following),
        asked,
        ({ id }) => [id],
      );
      // Reached only when the transfer went through. The question is closed before the refresh, so
      // it does not stand over a ticket that is loading.
      showSuccessMessage('Đồng bộ ERP thành công');
      setAsked(undefined);
      onRefresh();
    } catch (error) {
      // A refusal leaves the question open, so it can be confirmed again or closed; any other
      // failure closes it.
      if (!isDeclined(error)) setAsked(undefined);
      // Without an answer it is unknown whether the transfer took place, so the ticket is loaded
      // again. A failure of another kind does not cause that.
      if (error instanceof NoAnswer) onRefresh(); // its history may tell
      throw error;
    }
  });

  // The editor starts from a ticket read just now rather than the one on screen, which may be
  // older. If the reading yields nothing, the page stays where it is.
  const [editApprovers, isOpening] = useAsk(async ({ leave }) => {
    const ticketData = await current();
    if (ticketData) leave(() => navigate('editApproval', { ticketData, onRefresh }));
  });

  const options = optionsFor({ ticket, user, monitorType });

  // The first three cases return and leave the menu open. Whatever remains is treated as the ERP
  // transfer, so a new kind of option needs its own branch above the last two lines.
  function choose(option: Option) {
    if (option.does === 'open') return openLink(option.address);
    if (option.does === 'print') return void liquidationAgreement(option.papers);
    if (option.does === 'editApprovers') return void editApprovers();
    onClose();
    setAsked(ticket);
  }

  // The overlay covers printing and the opening of the editor. The transfer shows its progress in
  // its own sheet instead, through `isRunning`.
  return (
    <>
      <ModalizeBottom visible={visible} label="Tùy chọn" onClose={onClose}>
        {options.length === 0 && <EmptyListView title="Không có tùy chọn" isLoading={false} />}
        {options.map((option) => (
          <PressBase key={option.title} style={styles.menuItem} onPress={() => choose(option)}>
            <Text style={styles.title}>{option.title}</Text>
          </PressBase>
        ))}
      </ModalizeBottom>
      <LoadingOverlay isLoading={isPrinting || isOpening} />
      {asked && (
        <DecisionSheet
          heading="Bạn có muốn động bộ ERP không?"
          animation={approve}
          loops
          name="Đồng bộ"
          colour={ColorPalette.approveTicket}
          isRunning={isSynchronising}
          onConfirm={() => synchronise()}
          onClose={() => setAsked(undefined)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  menuItem: { minHeight: 52, justifyContent: 'center', borderBottomWidth: 1, borderColor: ColorPalette.divider },
  title: { textAlign: 'center', ...textStyle(16, 'regular', 400, ColorPalette.black) },
});
