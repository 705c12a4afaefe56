import { HeaderWithUser } from '@/components/headers/HeaderWithUser';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';

const actions = {
  noti: () => navigate('NotiIndexQOX'),
  search: () => navigate('SearchAppQOV'),
  scan: () => navigate('FindBill', { screen: 'FindBill' }),
};

/** The top of the express courier's tabs: who is logged in, and some buttons. */
export function HeaderWithPeopleInfo({ buttons = ['noti'] }: { buttons?: (keyof typeof actions)[] }) {
  const courier = useCourier();

  return (
    <HeaderWithUser
      isExpress
      userName={courier?.PartnerName || courier?.partner_name}
      buttons={buttons.map((kind) => ({ kind, onPress: actions[kind] }))}
    />
  );
}
