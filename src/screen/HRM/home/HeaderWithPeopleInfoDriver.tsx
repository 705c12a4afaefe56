/*
 * Puts the HRM user's name in the shared header and turns each button kind the caller lists into a
 * jump to its route.
 */
import { HeaderWithUser } from '@/components/headers/HeaderWithUser';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';

/**
 * The keys are the kinds a caller may pass, so a new button needs its route here first.
 */
const routes = { chat: 'StartChat', noti: 'NotiTicket' } as const;

export function HeaderWithPeopleInfoDriver({ buttons }: { buttons: (keyof typeof routes)[] }) {
  return (
    <HeaderWithUser
      userName={useUser('HRM')?.full_name}
      buttons={buttons.map((kind) => ({ kind, onPress: () => navigate(routes[kind]) }))}
    />
  );
}
