/*
 * Draws the top of a home screen from an optional back arrow, the user's name and role, and a row
 * of buttons whose kinds are looked up in a table. While showSearch is set, the search header
 * takes the place of all of them and works from the same search props. Otherwise onPressSearch is
 * the only one of those props in use, as the fallback of the search button.
 */
import LogOut from 'lucide-react-native/icons/log-out';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { IconChatBlue } from '@/components/icons/IconChatBlue';
import { IconChatYellow } from '@/components/icons/IconChatYellow';
import { IconNotificationBlue } from '@/components/icons/IconNotificationBlue';
import { IconScanBlue } from '@/components/icons/IconScanBlue';
import { IconScanYellow } from '@/components/icons/IconScanYellow';
import { IconSearchBlue } from '@/components/icons/IconSearchBlue';
import { IconSearchYellow } from '@/components/icons/IconSearchYellow';
import { NotificationBellIcon } from '@/components/icons/NotificationBellIcon';
import { ColorPalette } from '@/constants/tokens';
import { openDrawer } from '@/navigation/ref';
import { BackButton } from './BackButton';
import { CountBadge } from './CountBadge';
import { HeaderBase } from './HeaderBase';
import { HeaderSearch, type HeaderSearchProps } from './HeaderSearch';
import { PeopleInfo, type PeopleInfoProps } from './PeopleInfo';

const LogoutIcon = () => <LogOut size={25} color={ColorPalette.black} />;

/**
 * Each kind has a picture for both brands, so the row can switch on isExpress alone. Logging out
 * looks the same in both.
 */
const kinds = {
  chat: { label: 'Chat', Icon: IconChatYellow, ExpressIcon: IconChatBlue },
  noti: { label: 'Thông báo', Icon: NotificationBellIcon, ExpressIcon: IconNotificationBlue },
  search: { label: 'Tìm kiếm', Icon: IconSearchYellow, ExpressIcon: IconSearchBlue },
  scan: { label: 'Quét', Icon: IconScanYellow, ExpressIcon: IconScanBlue },
  logout: { label: 'Đăng xuất', Icon: LogoutIcon, ExpressIcon: LogoutIcon },
};

type UserHeaderButton = {
  kind: keyof typeof kinds;
  /** A magnifier without an action of its own opens the search in the header. */
  onPress?: () => void;
  /** Shows a badge, also for 0. */
  count?: number;
};

type Props = PeopleInfoProps &
  HeaderSearchProps & {
    buttons: UserHeaderButton[];
    look?: ComponentProps<typeof HeaderBase>['look'];
    hasBack?: boolean;
    /** What a press on the user does in place of opening the menu. */
    onUserPress?: () => void;
  };

/** The top of a sub-app's home: who is logged in, and a few buttons. For a search in it see useHeaderSearch. */
export function HeaderWithUser({
  buttons,
  look = 'white',
  hasBack,
  onUserPress = openDrawer,
  userName,
  userRole,
  chip,
  isExpress,
  ...search
}: Props) {
  // By now the rest holds just the search props, since those for the user and the buttons have
  // been taken out above.
  if (search.showSearch) return <HeaderSearch look={look} {...search} />;

  return (
    <HeaderBase
      look={look}
      left={hasBack && <BackButton />}
      middle={<PeopleInfo {...{ userName, userRole, chip, isExpress }} onPress={onUserPress} />}
      right={
        <View style={styles.buttons}>
          {buttons.map(({ kind, count, onPress }) => {
            // A count of 120 gives the badge '99+' but IconPress the value '120'; 99 is shown in
            // full, 0 as '0', and undefined gives no badge.
            const { label, Icon, ExpressIcon } = kinds[kind];
            // The kind is the key, so it may stand in buttons only once. A button's own onPress
            // wins; without one, 'search' falls back to onPressSearch and the other kinds get no
            // action.
            return (
              <IconPress
                key={kind}
                label={label}
                value={count?.toString()}
                style={look === 'yellow' && styles.disc}
                onPress={onPress ?? (kind === 'search' ? search.onPressSearch : undefined)}
              >
                {isExpress ? <ExpressIcon /> : <Icon />}
                {count !== undefined && <CountBadge>{count > 99 ? '99+' : count}</CountBadge>}
              </IconPress>
            );
          })}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  // The pictures are yellow themselves.
  disc: { marginRight: 6, borderRadius: 22, backgroundColor: ColorPalette.white },
});
