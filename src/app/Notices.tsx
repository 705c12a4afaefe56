import { CommitmentModal } from './commitment/CommitmentModal';
import { AppUpdateOverlay } from './updates/AppUpdateOverlay';
import { UpdateCodePushModal } from './updates/UpdateCodePushModal';
import { useUpdate } from './updates/useUpdate';

/** What the app itself has to say, whatever screen is open. */
export function Notices() {
  const update = useUpdate();

  return (
    <>
      <CommitmentModal />
      <AppUpdateOverlay findUpdate={() => update.find('needed')} hasFailed={update.hasFailed} />
      <UpdateCodePushModal {...update} />
    </>
  );
}
