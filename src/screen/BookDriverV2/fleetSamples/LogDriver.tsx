/*
 * Shows log entries as cards with time, content and code. Another screen can pass its own entries
 * as a route parameter; otherwise the samples are shown.
 */
import { PagedList } from '@/components/data/PagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { Subtitle } from '../shared/recordParts';
import { link } from './parts';
import { SAMPLE_LOG } from './samples';

/**
 * All fields are optional, so the list has to cope with an entry that lacks any of them.
 */
export type LogEntry = { created_at?: string | number; content?: string; type?: string; code?: string };

export default function LogListDriver({ route }: ScreenProps<'LogDriver'>) {
  // Only a missing log falls back to the samples. An empty array is kept, so a record without
  // entries shows the empty text and not someone else's log.
  const items: LogEntry[] = route.params?.log ?? SAMPLE_LOG;
  return (
    <Screen title="Log" right={<HeaderButton icon="calendar" />}>
      <PagedList
        list={{ items, isLoading: false }}
        empty="Chưa có log"
        renderItem={({ created_at, content = '', code }) => (
          <Card>
            <Text>{dayText(created_at, 'DD/MM/YYYY HH:mm:ss')}</Text>
            <Subtitle>{content}</Subtitle>
            <Text style={link}>{code}</Text>
          </Card>
        )}
      />
    </Screen>
  );
}
