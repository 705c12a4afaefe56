/*
 * Lists the extra loads still waiting for an answer and lets the driver accept or reject each one.
 * Accepting answers at once, while rejecting first opens a sheet for the reason; both end in the
 * same action, which sends the verdict and reloads the list. A second sheet shows where the goods
 * of one report are to be put down. The rows that describe a report on its card are also handed to
 * the change hook.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  getIncurredTransportTrip,
  updateIncurredTransportTrip,
  type IncurredBookingRecord,
} from '@/api/transport/loadReports';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { showSuccessMessage } from '@/utils/messages';
import { ActionButton, ButtonsRow } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { weightText } from '../shared/loads';

const rows: InfoRow<IncurredBookingRecord>[] = [
  { label: 'Ngày báo: ', value: (report) => dayText(report.createdAt, 'DD/MM/YYYY HH:mm:ss') },
  { label: 'Nơi nhận hàng: ', value: (report) => report.wh_from_name },
  { label: 'KL nhận(Kg): ', value: (report) => weightText(report.total_amt) },
];

/**
 * Taken from the second argument of the request itself, so the verdicts used here cannot drift
 * from what it accepts.
 */
type Verdict = Parameters<(typeof updateIncurredTransportTrip)['carryOut']>[1];

/** Goods that warehouses ask a driver to take along. */
export default function IncurredTransportTrips() {
  // Only reports with status 'O' are asked for. The answers given below are 'C' to accept and 'N'
  // to reject.
  const list = useLoad(getIncurredTransportTrip, [{ status: 'O' }]);
  // Before the first reply, or if it holds no data, this is an empty list.
  const reports = list.data?.data?.data ?? [];
  // The report and its reason are kept together, so each new rejection starts with an empty text.
  // The sheet is drawn only while that report is still in the list, and goes away when a reload
  // drops it.
  const [rejection, setRejection] = useState<{ report: IncurredBookingRecord; reason: string }>();
  // Kept apart from the rejection, since looking at the destinations changes nothing.
  const [shown, setShown] = useState<IncurredBookingRecord>();

  const { change } = useChange<IncurredBookingRecord>({
    // Finds the report again by its id in the current list; one that is no longer there gives
    // undefined.
    read: async ({ id }) => (await list.current())?.data?.data?.find((report) => report.id === id),
    rows,
  });

  // The order matters: the message, the clearing of the reason and the reload come after the
  // awaited change. If that throws, none of them run, so the sheet stays open with the typed
  // reason.
  const [answer, isAnswering] = useAction(async (_, report: IncurredBookingRecord, verdict: Verdict) => {
    // The id comes from the record that the change hook passes in, not from the card that was
    // pressed.
    await change(updateIncurredTransportTrip, ({ id }) => [id, verdict], report);
    showSuccessMessage('Cập nhật thành công');
    setRejection(undefined);
    list.reload();
  });

  // The screen is busy while an answer is sent, or while a list that is already shown loads again.
  // The first load does not count, as there is no data yet.
  return (
    <Screen title="Báo tải phát sinh" busy={isAnswering || (list.isLoading && !!list.data)}>
      <PagedList
        list={{ ...list, items: reports }}
        empty="Không tìm thấy báo tải phát sinh"
        renderItem={(report) => (
          <Card>
            <CardHead title={`Kho báo: ${report.warehouse?.warehouse_name || '-'}`} />
            <InfoRows item={report} rows={rows} />
            <ButtonsRow>
              <ActionButton title="Xác nhận" onPress={() => answer(report, { status: 'C' })} />
              <ActionButton title="Từ chối" tone="outlined" onPress={() => setRejection({ report, reason: '' })} />
              <PressBase style={styles.link} onPress={() => setShown(report)}>
                <Text style={styles.linkText}>Xem DS điểm trả</Text>
              </PressBase>
            </ButtonsRow>
          </Card>
        )}
      />
      {rejection && reports.some(({ id }) => id === rejection.report.id) && (
        <ReasonSheet
          visible
          color="coral"
          title="Lý do từ chối"
          label="Nhập lý do từ chối"
          cancelText="Hủy"
          confirmText="Từ chối"
          reason={rejection.reason}
          setReason={(reason) => setRejection({ ...rejection, reason })}
          onClose={() => setRejection(undefined)}
          onConfirm={() => answer(rejection.report, { status: 'N', reason_reject: rejection.reason })}
        />
      )}
      <ModalizeBottom visible={!!shown} label="Nơi trả hàng" onClose={() => setShown(undefined)}>
        <View style={styles.line}>
          <Text style={styles.heading}>Nơi trả hàng</Text>
          <Text style={styles.heading}>Khối lượng(Kg)</Text>
        </View>
        <HorizontalSeparator />
        {shown?.details?.map(({ wh_to_name, amount }, index) => (
          <View key={index} style={styles.line}>
            <Text style={styles.place}>{wh_to_name || '-'}</Text>
            <Text>{weightText(amount)}</Text>
          </View>
        ))}
      </ModalizeBottom>
    </Screen>
  );
}

const styles = StyleSheet.create({
  link: { justifyContent: 'center' },
  linkText: textStyle(13, 'medium', 500, ColorPalette.fleetBlue),
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 10 },
  heading: textStyle(16, 'medium', 500, ColorPalette.secondaryText),
  place: { flex: 1 },
});
