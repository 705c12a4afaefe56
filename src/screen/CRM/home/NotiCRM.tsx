/*
 * Shows a fixed list of sample notices as cards, with an envelope that is open for a read notice
 * and closed for an unread one. Nothing is loaded or stored here: the samples are constants of the
 * module, and the cards have no press handler, so a notice does not change its state.
 */
import { StyleSheet, View } from 'react-native';

import { PagedList } from '@/components/data/PagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { nothingFound } from '../shared/texts';

/**
 * Spread into three of the samples, which differ from one another in `id` and `isRead` alone. An
 * edit here changes all three.
 */
const expiring = {
  title: 'Mã KH KH20507 sắp hết hạn hợp đồng',
  content: 'Công ty “An Phú” mã KH20507 sắp hết hạn hợp đồng',
};
/**
 * Used by one sample, the second, which is marked as read.
 */
const handedOver = {
  title: 'Hợp đồng HD0503 chờ phê duyệt',
  content: 'Hợp đồng HD0503 được NV0161-Đỗ Ngọc Lan bàn giao cho bạn phê duyệt',
};

/** No service sends notices yet. */
const samples = [
  { id: 1, ...expiring, isRead: 0 },
  { id: 2, ...handedOver, isRead: 1 },
  { id: 3, ...expiring, isRead: 0 },
  { id: 4, ...expiring, isRead: 1 },
];

/**
 * The read state is told by the icon alone, so the view around it carries a label for screen
 * readers. Anything but the number 1 counts as unread.
 */
export default function NotiCRM() {
  // The list is passed as already loaded, so `PagedList` has nothing to wait for; `empty` would
  // come into play if the samples were removed.
  return (
    <Screen header={<HeaderFilterCRM title="Thông báo" />} background="#F5F5F5">
      <PagedList
        list={{ items: samples, isLoading: false }}
        empty={nothingFound}
        renderItem={({ title, content, isRead }) => (
          <Card style={styles.notice}>
            <View role="img" aria-label={isRead === 1 ? 'Đã đọc' : 'Chưa đọc'}>
              <MaterialCommunityIcons
                name={isRead === 1 ? 'email-open-outline' : 'email'}
                size={24}
                color={ColorPalette.salesBlue}
              />
            </View>
            <View style={styles.texts}>
              <Text>{title}</Text>
              <Text style={styles.content}>{content}</Text>
            </View>
          </Card>
        )}
      />
    </Screen>
  );
}

/**
 * `flex: 1` on `texts` holds the column to the width left beside the icon, so long notices wrap
 * instead of running out of the card.
 */
const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 10, borderRadius: 15 },
  texts: { flex: 1, gap: 2 },
  content: { fontSize: 12 },
});
