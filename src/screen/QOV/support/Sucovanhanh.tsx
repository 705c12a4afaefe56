/*
 * Lists a courier's incidents by status and range of days and sends the courier's answers. Tab and
 * range are part of the request, so changing either loads another list. An answer with a question
 * first opens a dialog for a note, while one without goes out directly; both end in send. After
 * each attempt the list is loaded again, whether it succeeded or not.
 */
import { useState } from 'react';

import { GetCSTicketData, type CsIncidentRecord } from '@/api/courier/incidents';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { StoredEarlier, useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { nowDate, start7Day } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { IncidentCard, IncidentLog } from './IncidentCard';
import type { Answer } from './incidentAnswers';
import { incidentAnswer } from './records';

/**
 * The state and the route refer to a tab by its place here, so a new order would change which tab
 * a route opens.
 */
const tabs = [
  { name: 'Chờ xử lý', status: 'CS01' },
  { name: 'Đang xử lý', status: 'CS05' },
  { name: 'Đã xử lý', status: 'CS02' },
  { name: 'Từ chối', status: 'CS04' },
];

/**
 * All that one attempt needs. The dialog keeps its typed note in here, so the same object can be
 * sent and, after a failure, shown again.
 */
type Response = { incident: CsIncidentRecord; answer: Answer; note: string };

/** What customer service has raised about the courier's bills, and the courier's answers. */
export default function Sucovanhanh({ route }: ScreenProps<'Sucovanhanh'>) {
  const empCode = useCourier()?.partnerId ?? '';
  // The route decides only the first tab; afterwards the state is on its own.
  const [tab, setTab] = useState(route.params?.tab ?? 0);
  const [chosenRange, setRange] = useState<{ fromDate: string; toDate: string }>();
  const lastDays = useToday(() => ({ fromDate: start7Day(), toDate: nowDate() }));
  // Until a range is picked, the last days apply and move along with the current day. A picked
  // range stays fixed.
  const range = chosenRange ?? lastDays;
  const [showsCalendar, setShowsCalendar] = useState(false);
  const [logged, setLogged] = useState<CsIncidentRecord>();
  // While set, the dialog is open; each typed character replaces it with a copy that has the new
  // note.
  const [asking, setAsking] = useState<Response>();
  // The status comes from the active tab, so the service does the filtering and each tab is a
  // request of its own.
  const incidents = useLoad(GetCSTicketData, [{ ...range, empCode, ttxuly: tabs[tab]!.status }], {
    asksOnReturn: 'toApp',
  });

  const make = useMake(incidentAnswer);
  const [send, isSending] = useAction(async (_, response: Response) => {
    const { incident, answer, note } = response;
    // The dialog closes before the request starts, and the response passed in still holds the note
    // for a later reopening.
    setAsking(undefined);
    const body = {
      bill: incident.bill,
      note,
      OpsUpCode: empCode,
      Type: incident.loaisuco,
      RespondStatus: answer.status,
      CusContactTel: incident.sdt ?? '',
      TicketId: incident.ticket_id,
      responddate: Date.now(),
    };
    await make([body])
      .catch((error: unknown) => {
        // The reason is not lost, unless an earlier answer stands: the incident has moved on with that one.
        if (answer.question && !(error instanceof StoredEarlier)) setAsking(response);
        // Thrown on so that useAction learns of the failure; swallowing it here would make the
        // attempt look like a success.
        throw error;
      })
      .finally(() => void incidents.reload()); // also after a lost answer: it may have moved on
  });

  // With a question the note starts empty and sending waits for the confirmation. Without one
  // there is no dialog, so a fixed text serves as the note.
  const begin = (incident: CsIncidentRecord, answer: Answer) =>
    answer.question ? setAsking({ incident, answer, note: '' }) : send({ incident, answer, note: 'Đang xử lý' });

  return (
    <Screen
      header={
        <HeaderStyle1
          title={localize('sucovanhanh')}
          actions={[{ icon: 'calendar', onPress: () => setShowsCalendar(true) }]}
        />
      }
      background={ColorPalette.background}
      busy={isSending || (incidents.isLoading && !showsCalendar)}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={setTab}>
        <PagedList
          list={{ ...listOf(incidents), reload: undefined }}
          empty="Không tìm thấy danh sách sự cố"
          renderItem={(incident) => (
            <IncidentCard
              incident={incident}
              onAnswer={(answer) => begin(incident, answer)}
              onLog={() => setLogged(incident)}
            />
          )}
        />
      </SwipeTabs>
      <RangeSheet
        visible={showsCalendar}
        value={[range.fromDate, range.toDate]}
        theme={{ markColor: ColorPalette.primary, markTextColor: ColorPalette.white }}
        onPick={(fromDate, toDate = nowDate()) => setRange({ fromDate, toDate })}
        onClose={() => setShowsCalendar(false)}
      />
      <IncidentLog incident={logged} onClose={() => setLogged(undefined)} />
      {asking && (
        <ModalNoti
          visible
          isReject
          modalType="confirm"
          {...asking.answer.question}
          iconColor={asking.answer.colour}
          confirmButtonColor={asking.answer.colour}
          confirmTextColor={ColorPalette.white}
          textInput={asking.note}
          onChangeText={(note) => setAsking({ ...asking, note })}
          onConfirm={() => send(asking)}
          onClose={() => setAsking(undefined)}
        />
      )}
    </Screen>
  );
}
