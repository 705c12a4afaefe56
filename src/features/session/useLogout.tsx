import { useState } from 'react';

import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { noticeOf } from '@/components/uploads/WaitingUploads';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { outbox } from '@/platform/outbox';
import { isOwn } from '@/platform/outbox/entries';
import { logout } from '@/store/logout';

/** What would wait on this phone for its user's next login here. */
function leftBehind(subApp: SubAppName) {
  const { deletes }: SubApp['logout'] = subApps[subApp].logout;
  return outbox
    .all()
    .filter((entry) => isOwn(entry) && !entry.isNotice && deletes.includes(subApps[entry.subApp].record));
}

/** Logs out of a sub-app. While photos are still to be sent, the `question` names them first. */
export function useLogout(subApp: SubAppName) {
  const [notice, setNotice] = useState('');
  const leave = () => logout(subApp);

  function press() {
    const entries = leftBehind(subApp);
    if (entries.length > 0) setNotice(noticeOf(entries));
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
