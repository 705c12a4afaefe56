import { StyleSheet, View } from 'react-native';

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
  type: DoStatus;
  onClose: () => void;
};

/** The issues that have been reported on a bill. */
export function IssueSheet({ code, type, onClose }: Props) {
  const isOpen = code !== undefined;
  const { data, error, isLoading, retry } = useLoad(
    fetchListIssueQOV,
    isOpen ? [{ do_code: code, report_type: [type] }] : undefined,
  );

  return (
    <>
      <ModalListLocation visible={isOpen} title={localize('danhsachsuco')} style={styles.list} onClose={onClose}>
        {data?.data?.map((issue, index) => (
          <View key={index}>
            {index > 0 && <HorizontalSeparator wrapperStyle={styles.separator} />}
            <InfoRows item={issue} rows={rows} />
          </View>
        ))}
        {retry && <NoAnswerView onRetry={retry} />}
        {!error && !data?.data?.length && <EmptyListView title="Chưa có sự cố" isLoading={isLoading} />}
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
    value: ({ report_emp = '', report_emp_name = '' }) => `${report_emp}-${report_emp_name}`,
  },
  {
    label: `${localize('ngayhengiaohang')}:`,
    value: ({ date_appointment }) => dayText(date_appointment, 'HH:mm DD/MM/YY'),
    when: ({ date_appointment }) => Number(date_appointment) !== 0 && date_appointment,
  },
];

const styles = StyleSheet.create({
  list: { minHeight: 160, paddingHorizontal: SpacingsRW.x16, paddingBottom: 16 },
  separator: { marginVertical: 10 },
});
