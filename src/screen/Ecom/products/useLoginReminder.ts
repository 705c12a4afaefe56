import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { showErrorMessage } from '@/utils/messages';

export const loginFirst = 'Vui lòng đăng nhập app giao nhận trước khi sử dụng';

/** The shop has no login of its own. Without the courier's, one may look around. */
export function useLoginReminder() {
  useFocusEffect(
    useCallback(() => {
      if (!storage.getObject(ROZER_USER_DATA_KEY)) showErrorMessage(loginFirst);
    }, []),
  );
}
