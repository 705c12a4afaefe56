/*
 * Shows one employee's own requests in tabs by status, with a filter on days, and lets them open,
 * edit or cancel one. The active tab and the chosen period together form the filter handed to
 * `load`, so a change of either gives the list new arguments. Editing and cancelling look the
 * request up again through `current` before they act, while merely looking at one opens the
 * request on the card. A cancellation is an ordinary update that carries the cancelled status, and
 * the list is reloaded once it has gone through.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Changing, Id } from '@/api/client/engine';
import type { HrRequest, OwnRequestFilter } from '@/api/hr/hrRequests';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PagedList } from '@/components/data/PagedList';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { HeaderButton } from '@/components/headers/HeaderButton';
import type { InfoRow } from '@/components/rows/InfoRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { ColorPalette } from '@/constants/tokens';
import { dateFormatDMY } from '@/utils/dateTexts';
import { showSuccessMessage } from '@/utils/messages';
import { DayFields, wide } from './fields';
import { OwnRequestCard } from './OwnRequestCard';
import { ownMode, type FormMode } from './useRequest';

/**
 * Position matters: `firstTab` and the tab state are indexes into this array, so a `firstTab` of 1
 * opens on the approved requests. The same array feeds the tab labels, which keeps each label with
 * its status.
 */
const tabs = [
  { name: 'Chờ duyệt', status: HRM_REQUEST_STATUS.pending },
  { name: 'Đã duyệt', status: HRM_REQUEST_STATUS.approved },
  { name: 'Từ chối duyệt', status: HRM_REQUEST_STATUS.rejected },
];

/**
 * The status is left out because the tab supplies it. An empty object is a valid period and sets
 * no bound on the days.
 */
type Period = Omit<OwnRequestFilter, 'status'>;

/**
 * `Employee` is whatever `load` takes as its second argument, so the compiler ties the two props
 * together for each kind of request.
 */
type Props<Request, Employee> = {
  title: string;
  firstTab?: number;
  load: Parameters<typeof useLoad<[OwnRequestFilter, Employee], { data?: Request[] }>>[0];
  /** The code or the id, as `load` takes it. */
  employee?: Employee;
  /** No card outlasts a load, not even one that fails. */
  emptiesFirst?: boolean;
  rows: InfoRow<Request>[];
  open: (request: Request, mode: FormMode) => void;
  /** Sends back a request that is taken back. */
  update: Changing<[body: Request, id: Id]>;
  /** Its fields as they are sent. */
  bodyOf: (request: Request) => Request;
};

/** An employee's requests of one kind, by what has become of them. */
export function OwnRequestList<Request extends HrRequest, Employee>(props: Props<Request, Employee>) {
  const { title, firstTab = 0, load, employee, emptiesFirst, rows, open, update, bodyOf } = props;
  // `firstTab` counts only on the first render; a later change of the prop does not move the tab.
  const [tab, setTab] = useState(firstTab);
  const [period, setPeriod] = useState<Period>({});
  /** What the filter shows while it is open. */
  const [picked, setPicked] = useState<Period>();
  // The request that the confirmation asks about. Its presence is what makes the dialog visible,
  // so clearing it also closes the dialog.
  const [toCancel, setToCancel] = useState<Request>();

  // An index without a tab falls back to rejected: a `firstTab` of 5 finds no entry and loads the
  // rejected requests.
  const status = tabs[tab]?.status ?? HRM_REQUEST_STATUS.rejected;
  // Without an employee there are no arguments at all, rather than a filter that names nobody. An
  // empty code or id counts as no employee too.
  const list = useLoad(load, employee ? [{ status, ...period }, employee] : undefined);
  // With `emptiesFirst` the rows are hidden while a load runs and after it fails, even if
  // `list.data` still holds some. Without it they stay in view, and missing data counts as an
  // empty list.
  const items = emptiesFirst && (list.isLoading || list.error) ? [] : (list.data?.data ?? []);

  // Gives undefined when the list has nothing to give, which is why the lookup in `read` uses
  // optional chaining.
  const current = async () => (await list.current())?.data;
  const [edit, isOpening] = useOpenFresh(
    current,
    ({ id }) => id,
    (request) => open(request, ownMode('edit')),
  );

  // The request is found again by id, so the cancellation is built on the row as the list has it
  // now and not on the card that was pressed. A row that is gone also closes the confirmation.
  const { change } = useChange<Request>({
    async read(shown) {
      const now = (await current())?.find(({ id }) => id === shown.id);
      if (!now) setToCancel(undefined); // it has left the list
      return now;
    },
    rows,
  });
  // The order matters: when the change throws, neither the success message nor the closing is
  // reached, so the question can stay open for another try. The reload comes last and moves the
  // request out of the tab it was in.
  const [confirmCancel, isCancelling] = useAction(async () => {
    if (!toCancel) return;
    // The status is laid over `now` before `bodyOf` runs, so the other fields go back as they were
    // last read and in the form the service is sent.
    await change(update, (now) => [bodyOf({ ...now, status: HRM_REQUEST_STATUS.cancelled }), now.id], toCancel);
    showSuccessMessage('Cập nhật thành công');
    setToCancel(undefined);
    await list.reload();
  });

  /** What was picked counts, however the sheet is left. */
  function closeFilter() {
    // With nothing picked the earlier period stays. Clearing `picked` is what hides the sheet.
    setPeriod(picked ?? period);
    setPicked(undefined);
  }

  // Choosing the same days again leaves the filter as it was, so nothing new would be asked for;
  // the explicit reload makes the button fetch in that case. With an empty period and no days
  // picked, both comparisons are undefined against undefined, and the list is reloaded.
  function filter() {
    if (picked?.from_date === period.from_date && picked?.to_date === period.to_date) list.reload();
    closeFilter();
  }

  return (
    <Screen
      title={title}
      right={<HeaderButton icon="filter" onPress={() => setPicked(period)} />}
      background={ColorPalette.background}
      busy={list.isLoading || isOpening || isCancelling}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={setTab}>
        <PagedList
          list={{ ...list, items }}
          empty="Không tìm thấy dữ liệu"
          renderItem={(request) => (
            <OwnRequestCard
              request={request}
              rows={rows}
              onOpen={(action) => (action === 'edit' ? edit(request) : open(request, ownMode(action)))}
              onCancel={() => setToCancel(request)}
            />
          )}
        />
      </SwipeTabs>
      <ModalListLocation visible={!!picked} title="Bộ lọc" style={styles.filter} onClose={closeFilter}>
        <DayFields
          days={[picked?.from_date, picked?.to_date]}
          format={dateFormatDMY}
          onPick={(from_date, to_date) => setPicked({ from_date, to_date })}
        />
        <ButtonCustom title="Lọc" style={wide} color={ColorPalette.kavora} textStyle={styles.dark} onPress={filter} />
      </ModalListLocation>
      <ModalNoti
        visible={!!toCancel}
        title="Bạn có chắc muốn huỷ?"
        modalType="confirm"
        iconName="trash-can-outline"
        iconColor={ColorPalette.warning}
        confirmButtonColor={ColorPalette.warning}
        confirmTextColor="white"
        onConfirm={confirmCancel}
        onClose={() => setToCancel(undefined)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  filter: { gap: 16, padding: 16 },
  dark: { color: ColorPalette.black },
});
