import { StyleSheet, View } from 'react-native';

import type { SupportRequestRow } from '@/api/tickets/supportRequests';
import { IconPriorityLow } from '@/components/icons/IconPriorityLow';
import { priorityIcons } from '@/components/icons/priorityIcons';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { STATUS_CFG } from '@/constants/incidents';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';

const statuses = Object.fromEntries(
  STATUS_CFG.map(({ status_id, name, color }) => [status_id, { name, backgroundColor: color }]),
);

const rows: InfoRow<SupportRequestRow>[] = [
  { label: 'Loại yêu cầu', value: (row) => row.request_type_name },
  { label: 'Trạng thái', value: (row) => <StatusBadge statuses={statuses} code={row.status_id} /> },
  { label: 'Hạn xử lý', value: (row) => dayText(row.due_date_at) },
  { label: 'Nhân viên xử lý', value: (row) => [row.assignee_code, row.assignee_name].filter(Boolean).join('-') },
];

export function SupportCard({ request }: { request: SupportRequestRow }) {
  const Priority = priorityIcons[request.priority ?? ''] ?? IconPriorityLow;
  return (
    <Card onPress={() => navigate('DetailedTask', { id: request.id, otherSoure: true })}>
      <View style={styles.head}>
        <Text style={styles.title}>
          #{request.id} - {request.title}
        </Text>
        <Priority />
      </View>
      <InfoRows item={request} rows={rows} missing="" />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, ...textStyle(15, 'semibold', 600, ColorPalette.black) },
});
