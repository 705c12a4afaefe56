/*
 * Fills the shared user header with the driver's name and role and with three shortcuts: chat,
 * notices with their unread count, and the camera opened for finding a bill.
 */
import { HeaderWithUser } from '@/components/headers/HeaderWithUser';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';

/** The top of the transport home. `count`: the notices that are unread. */
export function HeaderWithPeopleInfoDriver({ count = 0 }: { count?: number }) {
  // Without a user both texts stay undefined; the fallback title needs a user whose role name is
  // missing or empty.
  const user = useUser('Driver');

  return (
    <HeaderWithUser
      userName={user?.full_name}
      userRole={user && (user.roleName || 'Tài xế')}
      buttons={[
        { kind: 'chat', onPress: () => navigate('StartChat') },
        { kind: 'noti', count, onPress: () => navigate('NotificationsDriver') },
        { kind: 'scan', onPress: () => navigate('CameraScan', { screen: 'FindBill' }) },
      ]}
    />
  );
}
