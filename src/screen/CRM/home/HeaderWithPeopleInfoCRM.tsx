/*
 * Fills the general user header with the CRM user's name and role and with the chosen buttons.
 * Each kind in `buttons` is looked up in a table of actions, so the caller names the buttons and
 * their order but not what they do.
 */
import type { HeaderSearchProps } from '@/components/headers/HeaderSearch';
import { HeaderWithUser } from '@/components/headers/HeaderWithUser';
import { QOV_COMPANY_ID } from '@/constants/companies';
import { navigate } from '@/navigation/ref';
import { logout } from '@/store/logout';
import { useUser } from '@/store/users';

type Props = HeaderSearchProps & {
  buttons?: ('noti' | 'search' | 'logout')[];
  /** The number on the bell. */
  count?: number;
  company_id?: number;
  hasBack?: boolean;
  onUserPress?: () => void;
};

/** The top of the CRM's home. Its logout, unlike the menu's, does not restart the app. */
export function HeaderWithPeopleInfoCRM({
  buttons = ['noti'],
  count = 0,
  company_id = QOV_COMPANY_ID,
  ...header
}: Props) {
  // May be missing. The name and role are then left undefined; a user whose role name is empty
  // gets the general title instead.
  const user = useUser('CRM');
  // Needs an entry for each kind that `buttons` allows. `search` adds nothing of its own to the
  // button.
  const actions = {
    noti: { count, onPress: () => navigate('NotiCRM') },
    search: {},
    logout: { onPress: () => logout('CRM', { restarts: false }) },
  };

  // The caller's props are spread first, so the look, name, role and buttons set after them cannot
  // be overridden.
  return (
    <HeaderWithUser
      {...header}
      look="yellow"
      isExpress={company_id !== QOV_COMPANY_ID}
      userName={user?.full_name}
      userRole={user && (user.roleName || 'NV kinh doanh')}
      buttons={buttons.map((kind) => ({ kind, ...actions[kind] }))}
    />
  );
}
