/*
 * Loads the issues of one bill and lists them in a sheet that is open as long as it has a code.
 * Logistics and express bills come from different services, so `loadIssues` first brings both to
 * one record shape, which `rows` then turns into labelled lines. A failed load, an empty list and
 * a running load are each shown differently.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchListIssue } from '@/api/courier/expressIncidents';
import { fetchListIssueQOV, type DoStatus, type StuckIssueRecord } from '@/api/courier/incidents';
import { useLoad } from '@/components/data/useLoad';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { SpacingsRW } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';

type Props = {
  /** The bill whose issues are asked for. Without it the sheet is closed. */
  code?: string;
  /** The issues of a logistics pickup or delivery, or all of an express bill. */
  type: DoStatus | 'express';
  title?: string;
  onClose: () => void;
  /** What can be done with the bill, below its issues. */
  children?: ReactNode;
};

/**
 * The wrapper carries the address of `fetchListIssueQOV` for both kinds of bill; without
 * `Object.assign` the function would have none.
 */
const loadIssues = Object.assign(
  async (code: string, type: Props['type']): Promise<{ data?: StuckIssueRecord[] }> => {
    // A logistics type goes to the service as a filter, '01' as `['01']`. Express issues are not
    // filtered, and their `reason` and `report_name` are copied to the names that `rows` reads.
    if (type !== 'express') return fetchListIssueQOV({ do_code: code, report_type: [type] });
    const { data } = await fetchListIssue(code);
    return {
      data: data?.map((issue) => ({ ...issue, description: issue.reason, report_emp_name: issue.report_name })),
    };
  },
  { address: fetchListIssueQOV.address },
);

/** The issues that have been reported on a bill. */
export function IssueSheet({ code, type, title = localize('danhsachsuco'), onClose, children }: Props) {
  // Only `undefined` closes the sheet; an empty code still counts as open and is asked for.
  const isOpen = code !== undefined;
  const { data, error, isLoading, retry } = useLoad(loadIssues, isOpen ? [code, type] : undefined);

  // The empty view is held back on an error, so that a failed load isn't taken for a bill without
  // issues. It does stand there during the first load, and is told so by `isLoading`.
  return (
    <>
      <ModalListLocation visible={isOpen} title={title} style={styles.list} onClose={onClose}>
        {data?.data?.map((issue, index) => (
          <View key={index}>
            {index > 0 && <HorizontalSeparator wrapperStyle={styles.separator} />}
            <InfoRows item={issue} rows={rows} />
          </View>
        ))}
        {retry && <NoAnswerView onRetry={retry} />}
        {!error && !data?.data?.length && <EmptyListView title="Chưa có sự cố" isLoading={isLoading} />}
        {children}
      </ModalListLocation>
      <LoadingOverlay isLoading={isOpen && isLoading} />
    </>
  );
}

const rows: InfoRow<StuckIssueRecord>[] = [
  { label: `${localize('lydo')}:`, value: ({ description }) => description },
  { label: `${localize('thoigian')}:`, value: ({ created_at }) => created_at },
  {
    label: `${localize('nhanvien')}:`,
    // The defaults keep a field that is left out from being printed as "undefined": 'NV1' without
    // a name gives "NV1-".
    value: ({ report_emp = '', report_emp_name = '' }) => `${report_emp}-${report_emp_name}`,
  },
  {
    label: `${localize('ngayhengiaohang')}:`,
    value: ({ date_appointment }) => dayText(date_appointment, 'HH:mm DD/MM/YY'),
    // No appointment can come as 0, '0', an empty text or nothing at all. The first three become
    // the number 0; a missing one becomes NaN, which is not 0, so the value itself has to be
    // tested too.
    when: ({ date_appointment }) => Number(date_appointment) !== 0 && date_appointment,
  },
];

const styles = StyleSheet.create({
  list: { minHeight: 160, paddingHorizontal: SpacingsRW.x16, paddingBottom: 16 },
  separator: { marginVertical: 10 },
});
