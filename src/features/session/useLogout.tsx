/*
 * Puts a question before a logout that would leave unsent work behind. When press finds nothing it
 * logs out at once; otherwise the text goes into notice, and a non-empty notice is what shows the
 * dialog. A caller must therefore render the question as well as call press.
 */
import { useState } from 'react';

import { lostText } from '@/components/capture/LostScans';
import { keptCodes, ownPlaces } from '@/components/capture/scans';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { noticeOf } from '@/components/uploads/WaitingUploads';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { outbox } from '@/platform/outbox';
import { isOwn } from '@/platform/outbox/entries';
import { logout } from '@/store/logout';

/** Names what would wait on this phone for its user's next login here. */
function leftBehind(subApp: SubAppName) {
  const { deletes }: SubApp['logout'] = subApps[subApp].logout;
  // Compares user records, not sub-app names, so work of another sub-app counts too if this logout
  // deletes its record.
  const isLeft = (one: { subApp: SubAppName }) => deletes.includes(subApps[one.subApp].record);
  const uploads = outbox.all().filter((entry) => isOwn(entry) && !entry.isNotice && isLeft(entry));
  const codes = ownPlaces().filter(isLeft).flatMap(keptCodes);
  // Falsy parts are dropped, so the separator stands only between two texts. With nothing left the
  // result is '', which press takes as leave to go.
  return [uploads.length > 0 && noticeOf(uploads), lostText(codes)].filter(Boolean).join('. ');
}

/** Logs out of a sub-app. While something is still to be sent, the `question` names it first. */
export function useLogout(subApp: SubAppName) {
  const [notice, setNotice] = useState('');
  const leave = () => logout(subApp);

  function press() {
    const left = leftBehind(subApp);
    if (left) setNotice(left);
    else leave();
  }

  const question = (
    <AgreeCancelDialog
      visible={!!notice}
      onClose={() => setNotice('')}
      onConfirm={leave}
      title="Vẫn còn dữ liệu chưa gửi"
      text={`${notice}.\nNếu đăng xuất, chúng chỉ được gửi khi bạn đăng nhập lại trên chính máy này.`}
      backText="Ở lại"
      confirmText="Đăng xuất"
    />
  );
  return [press, question] as const;
}
