/*
 * Shows log entries that come with the route and loads none itself. The list hands each entry to a
 * card with its time, status, content and the person who handled it.
 */
import { StyleSheet } from 'react-native';

import type { SystemActivity } from '@/api/transport/vehicles';
import { PagedList } from '@/components/data/PagedList';
import { Card } from '@/components/rows/Card';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { CardHead } from '../shared/CardHead';

/**
 * These keys are not the service's codes: `Entry` turns "A" into `active` and any other status
 * that is set into `hidden`.
 */
const statuses = {
  active: { name: 'Hoạt động', backgroundColor: ColorPalette.Accent_1_2 },
  hidden: { name: 'Ẩn', backgroundColor: ColorPalette.Neutral_2_2 },
};

/** What has been done to a vehicle, a maintenance ticket or a diary entry. Its screen hands the entries over. */
export default function LogList({ route: { params } }: ScreenProps<'ActivityLog'>) {
  // `??` passes on only null or undefined, so an empty `ActivityLog` is shown as empty even when
  // `logList` has entries.
  return (
    <Screen title="Activity log">
      <PagedList
        list={{ items: params?.ActivityLog ?? params?.logList ?? [], isLoading: false }}
        empty="Chưa có log"
        renderItem={(entry) => <Entry {...entry} />}
      />
    </Screen>
  );
}

/**
 * An entry without a status gets no badge.
 */
const Entry = ({ createdAt, status, content, created_by }: SystemActivity) => (
  <Card>
    <CardHead title={dayText(createdAt, 'DD/MM/YYYY HH:mm:ss')}>
      {!!status && <StatusBadge statuses={statuses} code={status === 'A' ? 'active' : 'hidden'} />}
    </CardHead>
    <Text>{content}</Text>
    <Text>
      <Text style={styles.label}>{'NV xử lý: '}</Text>
      {created_by}
    </Text>
  </Card>
);

const styles = StyleSheet.create({ label: { color: ColorPalette.secondaryText } });
