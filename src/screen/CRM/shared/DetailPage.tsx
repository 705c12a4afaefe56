import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { Feather } from '@/components/icons/Feather';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { RowContent } from '@/components/rows/RowContent';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { HeaderFilterCRM } from './HeaderFilterCRM';
import { nothingFound } from './texts';

type Props = {
  title: string;
  busy?: boolean;
  /** Opens the menu. Without it there is no button for one. */
  onMore?: () => void;
  footer?: ReactNode;
  children: ReactNode;
};

/** The page of one lead or one company. */
export function DetailPage({ title, onMore, children, ...screen }: Props) {
  const more = onMore && (
    <IconPress label="Xem thêm" onPress={onMore}>
      <Feather name="more-horizontal" size={24} color={ColorPalette.Neutral_2_1} />
    </IconPress>
  );
  return (
    <Screen header={<HeaderFilterCRM title={title} right={more} />} {...screen}>
      <ScrollView tabIndex={0}>{children}</ScrollView>
    </Screen>
  );
}

/** The page while its record is not there: nothing can be done with it. */
export const MissingRecord = ({ title, load }: { title: string; load: { isLoading: boolean; retry?: () => void } }) => (
  <DetailPage title={title} busy={load.isLoading}>
    <EmptyListView title={nothingFound} isLoading={load.isLoading} retry={load.retry} />
  </DetailPage>
);

/** The row of a record's badges. */
export const StatusRow = ({ children }: { children: ReactNode }) => (
  <RowContent leftValue="Trạng thái:" rightComponent={<View style={styles.badges}>{children}</View>} />
);

const styles = StyleSheet.create({
  badges: { flex: 3, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 6 },
});
