/*
 * Draws the header with the user's name, role and buttons for search, chat and notices, and checks
 * when it is mounted whether a login is stored.
 */
import { useEffect } from 'react';

import type { HeaderSearchProps } from '@/components/headers/HeaderSearch';
import { HeaderWithUser } from '@/components/headers/HeaderWithUser';
import { TICKET_USER_DATA_KEY } from '@/constants/storageKeys';
import { ticketRoleOf } from '@/constants/tickets';
import { navigate, onceStarted, resetTo } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { useUser } from '@/store/users';
import { sayThatSessionIsOver } from '@/utils/messages';

/** The top of both tabs. Where it finds nobody logged in, it leads to the login. */
export function HeaderWithPeopleInfoTicket(search: HeaderSearchProps) {
  const user = useUser('Ticket');

  // The check reads the storage and not `user`, and the empty list of dependencies keeps it to one
  // run for each mount. `onceStarted` receives the function itself, not its result.
  useEffect(() => {
    if (!storage.getString(TICKET_USER_DATA_KEY)) onceStarted(_handleLogout);
  }, []);

  return (
    <HeaderWithUser
      {...search}
      userName={user?.full_name}
      userRole={ticketRoleOf(user?.position_id)}
      buttons={[
        { kind: 'search' },
        { kind: 'chat', onPress: () => navigate('StartChat') },
        { kind: 'noti', onPress: () => navigate('NotiTicket') },
      ]}
    />
  );
}

/**
 * Needs nothing from the component, so the effect has no dependency on it.
 */
function _handleLogout() {
  sayThatSessionIsOver();
  resetTo('DrawerTicketNavigation', 'LoginTicket');
}
