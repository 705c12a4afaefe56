/*
 * Joins the form and the list of filed requests in two tabs, and holds the actions that send and
 * reopen. Sending runs the two lookups, checks the draft, builds the body, then either updates the
 * request in `edited` or makes a new one, and clears the form last. `edited` is the switch between
 * these two ways: it is set by reopening from the list or when a stored request is offered for
 * change. While it is set but not loaded, neither the form nor the send button is shown.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import Animated, { useAnimatedRef } from 'react-native-reanimated';

import type { Id } from '@/api/client/engine';
import { fetchOneUserErp } from '@/api/courier/staff';
import { fetchGetListVaPayment } from '@/api/courier/statements';
import { getTicketById, updateTicketByApp, type OwnResignationRow } from '@/api/tickets/resignations';
import { changeStored, useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { TICKET_STATUS } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { useApproverChoice } from '@/features/approvers/useApproverChoice';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { YellowButton } from '../support/YellowButton';
import { ChainCards, useLevels } from './ChainCards';
import { cleared, reopened, type Edited } from './draft';
import { OwnRequests } from './OwnRequests';
import { newResignation } from './records';
import { bodyOf, incomplete, inFinalOrder, objectionTo } from './request';
import { RequestCard } from './RequestCard';
import { useDraft } from './useDraft';
import { usePickers } from './usePickers';

/** "Mới". */
const newStatus = 1;

/**
 * The order counts: the code below knows the form as tab 0 and the list as tab 1.
 */
const tabs = [{ name: 'Tạo yêu cầu' }, { name: 'Danh sách yêu cầu' }];

/** A courier files a resignation, their own or a colleague's, and follows those that they have filed. */
export default function Ticket() {
  // Empty while there is no courier, in which case the profile is not asked for.
  const creator = useCourier()?.partnerId ?? '';
  const [tab, setTab] = useState(0);
  // Undefined until a send has set it; until then a refusal of the profile decides whether missing
  // fields are marked. Once set, false counts as an answer too, hence the `??` where it is used.
  const [isTried, setTried] = useState<boolean>();
  const form = useDraft();
  // Part of the draft and not a state of its own, so it is kept and cleared together with the
  // values it belongs to.
  const { edited } = form.draft;
  const setEdited = (now: Edited) => form.change({ edited: now });
  const pickers = usePickers(form.draft.leaver);
  const levels = useLevels();
  const choice = useApproverChoice('QOV approver of a resignation');
  const profile = useLoad(fetchOneUserErp, creator ? [creator] : undefined, { asksOnReturn: false });
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const make = useMake(newResignation);
  useStatements(tab === 0);

  const [reopen, isReopening] = useAction(async (_, id: Id) => {
    // Set before the request goes out. If the answer fails to come, this stays at not loaded,
    // which hides the form and offers a retry with the same id.
    setEdited({ id, isLoaded: false });
    setTab(0);
    const { data } = await getTicketById({ id });
    const request = reopened(data);
    form.change(request);
    // Has to follow the change above: `reopened` starts from `cleared`, which sets `edited` to
    // undefined. In the other order the next send would file a new request instead of updating
    // this one.
    setEdited({ id, status_id: data.status_id, isLoaded: true, hasLeaver: !!request.leaver?.request_user_erp_code });
  });

  /** Nobody leaves twice. Once somebody has decided on it, the stored one is no longer the leaver's to change. */
  const offerChange = changeStored(({ id, status_id }: OwnResignationRow) => {
    // For a request with status 1, `edited` is set, so the next send takes the way of an update.
    // With another status `edited` stays as it was and the answer is false.
    const isNew = status_id === newStatus;
    if (isNew) setEdited({ id, status_id, isLoaded: true, hasLeaver: true });
    return isNew;
  }, 'Nhấn "Gửi" để cập nhật yêu cầu đó.');

  // Its approvers begin anew with each change: those who have begun since must not do so unasked.
  const { change } = useChange<Edited>({
    // Only the status is read again. The rest is carried over from what was seen, so `isLoaded`
    // and `hasLeaver` survive when the result is put into the draft.
    read: async (seen) => ({ ...seen, status_id: (await getTicketById({ id: seen.id })).data.status_id }),
    show: setEdited,
    // Seen as 3 and now 1 gives true; seen as 3 and now 2 gives false, and so does 1 seen as 1.
    isDecided: (now, seen) => now.status_id === newStatus && seen.status_id !== newStatus,
    rows: [{ label: 'Trạng thái', value: ({ status_id }) => TICKET_STATUS[status_id ?? '']?.name }],
  });
  const [send, isSending] = useAction(async ({ leave }) => {
    // A code may have been typed without its lookup having ended, so both are awaited before the
    // checks. The leaver's result is not needed here, as the first check catches a leaver who was
    // not found; a superior who was not found stops the sending at once.
    await form.lookLeaver();
    if (!(await form.lookSuperior())) return;
    // `form.draft` is still the one of the render in which the button was pressed, without what
    // the lookups have just written.
    const draft = form.current();
    const objection = objectionTo(draft);
    // Missing fields turn the marks on and a complete draft turns them off. Other objections, such
    // as a missing letter, leave the marks as they are.
    if (!objection || objection === incomplete) setTried(!!objection);
    if (objection) return showErrorMessage(objection);

    // Shows the approvers in the order in which they are sent. The body below is built from
    // `draft`, which this does not alter, and puts them in order itself.
    form.change({ chain: inFinalOrder(draft.chain) });
    const body = bodyOf(draft, creator);
    const reply = edited
      ? await change(updateTicketByApp, ({ id }) => [id, body], edited)
      : (await make([body]).catch(offerChange)).reply;
    // Reached only if nothing has thrown, so a failed send keeps what was written. The last day,
    // the commitments and the approvers are not in `cleared` and stay for the next request.
    form.change(cleared);
    showSuccessMessage(reply ? reply.message : 'Thành công');
    leave(() => setTab(1), 1000);
  });

  const isMissing = edited && !edited.isLoaded;

  // While a request is being reopened the form's tab is empty, and the retry appears only once the
  // attempt has ended without data. Cancelling a request in the list also clears the form, but
  // only if it is the one being changed.
  return (
    <Screen
      title={localize('ticket')}
      background={ColorPalette.background}
      busy={isSending || isReopening || form.isLooking}
      footer={tab === 0 && !isMissing && <YellowButton title="Gửi" onPress={() => send()} />}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={setTab}>
        {tab === 1 ? (
          <OwnRequests
            creator={creator}
            onReopen={reopen}
            onCancelled={(id) => id === edited?.id && form.change(cleared)}
          />
        ) : isMissing ? (
          !isReopening && <NoAnswerView onRetry={() => reopen(edited.id)} />
        ) : (
          <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.page}>
            <Animated.ScrollView
              ref={scroller}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={styles.cards}
            >
              <RequestCard
                {...form}
                pickers={pickers}
                hasFixedLeaver={!!edited?.hasLeaver}
                isMarked={isTried ?? profile.error instanceof Refusal}
              />
              <ChainCards
                chain={form.draft.chain}
                levels={levels}
                choice={choice}
                scroller={scroller}
                onChange={(chain) => form.change({ chain })}
              />
            </Animated.ScrollView>
          </KeyboardAvoidingView>
        )}
      </SwipeTabs>
    </Screen>
  );
}

/** The courier's statements of this month are asked for with the form, which shows nothing of them. */
function useStatements(isAsked: boolean) {
  // Nothing is asked without a key or while the list's tab is open.
  const androidKey = useCourier()?.androidKey;
  // Both ends are milliseconds. The end of today, unlike the present moment, gives the same value
  // for each render on one day.
  const month = { fromDate: +dayjs().startOf('month'), toDate: +dayjs().endOf('day') };
  const query = { pagenum: 1, status: ['01', '02', '03', '04'], ...month };
  useLoad(fetchGetListVaPayment, isAsked && androidKey ? [{ ...query, androidKey }] : undefined, { silent: true });
}

const styles = StyleSheet.create({ page: { flex: 1 }, cards: { gap: 10, padding: 12 } });
