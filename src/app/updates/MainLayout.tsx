import { MainNavigation } from '@/navigation/MainNavigation';
import { AppUpdateOverlay } from './AppUpdateOverlay';
import { UpdateCodePushModal } from './UpdateCodePushModal';
import { useUpdate } from './useUpdate';

/** All screens, and above them what is said about updates. */
export function MainLayout() {
  const update = useUpdate();

  return (
    <>
      <MainNavigation />
      <AppUpdateOverlay findUpdate={() => update.find('needed')} />
      <UpdateCodePushModal {...update} />
    </>
  );
}
