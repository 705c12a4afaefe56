/*
 * The common frame for the lists of a lead's activities. A screen loads its records and passes the
 * load, the rows and a way to draw one row; `RecordsOfLead` puts them in a paged list under the
 * CRM header. The screens build each row from `RecordCard` and `Divider`, so that the lists look
 * alike.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PagedList } from '@/components/data/PagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { FooterButton } from '../shared/FooterButton';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { nothingFound } from '../shared/texts';

type Props<Row> = {
  title: string;
  /**
   * The part of a load's result that the list needs. The rows come separately, because each answer
   * keeps them under a name of its own.
   */
  load: { isLoading: boolean; reload: () => void; retry?: () => void };
  /**
   * May be undefined, as it is before the answer has come; it then counts as an empty list.
   */
  rows?: Row[];
  busy?: boolean;
  renderItem: (row: Row) => ReactElement;
  /** Without it there is no button to add one. */
  onAdd?: () => void;
};

/** The calls, meetings, e-mails, notes or history of one lead. */
export function RecordsOfLead<Row>({ title, load, rows = [], busy, renderItem, onAdd }: Props<Row>) {
  // `items` stands after the spread of `load`, so the rows given here win over an `items` that the
  // load might carry.
  return (
    <Screen
      header={<HeaderFilterCRM title={title} />}
      busy={busy}
      background={ColorPalette.background}
      footer={onAdd && <FooterButton text="Thêm" onPress={onAdd} />}
    >
      <PagedList list={{ ...load, items: rows }} empty={nothingFound} renderItem={renderItem} />
    </Screen>
  );
}

type CardProps = {
  heading?: string;
  marks?: { is_important?: number | boolean; is_completed?: number | string };
  onPress?: () => void;
  children: ReactNode;
};

/**
 * The star shows for any truthy `is_important`; the `!!` matters, since a bare 0 would be rendered
 * as text outside a `Text`, which React Native refuses. The completed label needs exactly the
 * number 1. Without `marks` a card shows neither, as in the history.
 */
export const RecordCard = ({ heading, marks, onPress, children }: CardProps) => (
  <Card onPress={onPress}>
    <View style={styles.head}>
      <Text style={styles.heading}>{heading}</Text>
      {!!marks?.is_important && (
        <View role="img" aria-label="Quan trọng">
          <MaterialCommunityIcons name="star" size={20} color={ColorPalette.orange} />
        </View>
      )}
    </View>
    {children}
    {marks?.is_completed === 1 && <Text style={styles.completed}>Đã hoàn thành</Text>}
  </Card>
);

export const Divider = () => <View style={styles.divider} />;

/**
 * The heading's `flex: 1` takes the width that is left, which keeps the star at the right edge and
 * lets a long heading wrap.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 8 },
  heading: { flex: 1, ...textStyle(15, 'semibold', 600, ColorPalette.Neutral_2_1) },
  completed: {
    ...textStyle(14, 'medium', 500, '#39A00D'),
    marginTop: 4,
    padding: 6,
    borderRadius: 8,
    textAlign: 'center',
    backgroundColor: '#F5FFEB',
  },
  divider: { height: 1, marginVertical: 4, backgroundColor: ColorPalette.divider },
});
