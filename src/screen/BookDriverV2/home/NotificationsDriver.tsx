/*
 * Lists the notices of the driver and opens the record behind one. The list grows by asking for
 * page 1 again with a larger limit, so a new reply replaces the whole list, and the last one stays
 * on view meanwhile. Pressing a notice first marks it as read, then either leaves for the record
 * its link names or reloads the list.
 */
import Bell from 'lucide-react-native/icons/bell';
import BellDot from 'lucide-react-native/icons/bell-dot';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getNotification, updateNotificationTMS, type DriverNotice } from '@/api/transport/driverNotices';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PagedList } from '@/components/data/PagedList';
import { useAsk } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { targetOf } from './deepLink';

export default function NotificationDriverList() {
  const user_id = useUser('Driver')?.user_id;
  // The limit grows in tens, 10, 20, 30, while the page stays 1, so no rows have to be joined.
  const [limit, setLimit] = useState(10);
  const notices = useLoad(getNotification, user_id ? [{ page: 1, limit, user_id, object_type: 'APP' }] : undefined);

  // The rows stay while a longer list is asked for.
  const [shown, setShown] = useState(notices.data);
  // Setting state while rendering makes React render again at once. The comparison with `shown`
  // ends this after one round; without it the component would loop.
  if (notices.data && notices.data !== shown) setShown(notices.data);

  // The mark is awaited first. If it fails, neither the navigation nor the reload runs.
  const [open, isOpening] = useAsk(async ({ leave }, { id, deeplink }: DriverNotice) => {
    await updateNotificationTMS(id, { read: 1 });
    const target = targetOf(deeplink);
    // A link such as 'trip-inner/12' opens DetailTripInner with the id '12', which stays a string.
    // Without an id in the link the user remains here, and the reload brings the changed read
    // state.
    if (target) leave(() => navigate(target.screen, { id: target.id }));
    else notices.reload();
  });

  return (
    <Screen
      title="Thông báo"
      busy={isOpening}
      footer={
        <ButtonCustom
          title="Xem thêm"
          type="textAction"
          color={ColorPalette.fleetBlue}
          style={styles.more}
          onPress={() => setLimit(limit + 10)}
        />
      }
    >
      <PagedList
        list={{ ...notices, items: shown?.data?.data ?? [], start: '' }} // a longer list goes on
        empty="Không tìm thấy thông báo"
        renderItem={(notice) => <Notice notice={notice} onPress={() => open(notice)} />}
      />
    </Screen>
  );
}

function Notice({ notice: { read, content }, onPress }: { notice: DriverNotice; onPress: () => void }) {
  // Only an exact 0 is unread. A notice whose `read` is missing looks like one that was read.
  const isNew = read === 0;
  return (
    <Card
      label={isNew ? `Chưa đọc: ${content ?? ''}` : undefined}
      style={[styles.card, isNew && styles.new]}
      onPress={onPress}
    >
      <View style={[styles.icon, isNew && styles.newIcon]}>
        {isNew ? <BellDot color="#B45309" /> : <Bell color={ColorPalette.Neutral_2_3} />}
      </View>
      <Text style={styles.content}>{content}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  new: { borderWidth: 1, borderColor: '#F4CA64' },
  icon: { padding: 10, borderRadius: 10, backgroundColor: ColorPalette.grayLight },
  newIcon: { backgroundColor: ColorPalette.Accent_3_4 },
  content: { flex: 1, color: ColorPalette.Neutral_2_3 },
  more: { flex: 1 },
});
