/*
 * Covers the app when the published version differs from the one in use, and offers ways to
 * update. After mounting it loads the remote configuration, then judges the version and the stored
 * courier once. The check button asks the parent through findUpdate, and the store button joins it
 * only when that way has led nowhere.
 */
import { useEffect, useState } from 'react';

import update from '@/assets/animations/update.json';
import { useAsk } from '@/components/data/useAction';
import { NoticeCard } from '@/components/overlay/NoticeCard';
import { Sheet } from '@/components/sheets/Sheet';
import { storePage } from '@/constants/settings';
import { ColorPalette } from '@/constants/tokens';
import { remoteConfig } from '@/platform/firebase';
import { openLink } from '@/platform/links';
import { storedUser } from '@/store/users';
import { showErrorMessage } from '@/utils/messages';
import { isRefused } from './isRefused';

type Props = {
  findUpdate: () => Promise<boolean>;
  /** Whether asking for an update, or its download, has failed. */
  hasFailed: boolean;
};

/** Keeps a courier from working with an outdated version, until the app starts again. */
export function AppUpdateOverlay({ findUpdate, hasFailed }: Props) {
  const [isBlocked, setIsBlocked] = useState(false);
  const [hasNone, setHasNone] = useState(false);

  useEffect(() => {
    async function askForVersion() {
      await remoteConfig.load({ referral_before_survey: false }, 300);
      // Read after the load has ended, so that a freshly fetched version counts.
      setIsBlocked(isRefused(remoteConfig.text('version'), storedUser('QOV')));
    }
    askForVersion().catch(() => {}); // without an answer everybody goes on
  }, []);

  const [check, isChecking] = useAsk(async () => {
    // If this rejects, hasNone keeps its value and no message about a missing update appears; the
    // hasFailed prop can still bring out the store button.
    const isFound = await findUpdate();
    setHasNone(!isFound);
    if (!isFound) showErrorMessage('Không có bản cập nhật ngầm nào, vui lòng bấm nút cập nhật');
  });

  // The order matters: slice(0, 1) below leaves only the check until hasNone or hasFailed is true.
  const actions = [
    { title: 'Kiểm tra phiên bản', color: ColorPalette.primary, isRunning: isChecking, onPress: check },
    { title: 'Cập nhật', color: ColorPalette.secondary1, onPress: () => openLink(storePage) },
  ];

  return (
    <Sheet
      visible={isBlocked}
      level="blocking"
      place="middle"
      label="Cập nhật ứng dụng"
      backdropColor={ColorPalette.backDrop}
    >
      <NoticeCard
        animation={update}
        text="Phiên bản ứng dụng của bạn đã cũ, vui lòng bấm vào nút bên dưới để cập nhật app"
        actions={hasNone || hasFailed ? actions : actions.slice(0, 1)}
      />
    </Sheet>
  );
}
