import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { checkCodeWH_QOV } from '@/api/courier/warehouseCodes';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { showFailure, showWarningMessage } from '@/utils/messages';
import { isDeclined, type Refusal } from '@/utils/refusal';
import { warnInText } from '../shared/feedback';
import { paramsOf, XNK_STATUS } from './xnk';

/** Checks a code and opens it: the one asked for last, and only while the screen that asked is in front. */
export function useOpenCode(onRefusal: (refusal: Refusal, value: string) => void = warnInText) {
  const androidKey = useUser('Scan')?.AndroidKey ?? '';
  const navigation = useNavigation();
  const asked = useRef<string>(undefined);
  const [isOpening, setOpening] = useState(false);

  async function check(value: string, warehouse?: string) {
    const record = await checkCodeWH_QOV({ Value: value, androidKey });
    if (asked.current !== value || !navigation.isFocused()) return;
    navigate('ImportWarehouseQOV', paramsOf(value, record, warehouse));
    showWarningMessage(XNK_STATUS[record.Status ?? '']?.warning);
  }

  /** Without a `warehouse`, the one that the service names counts. Answers whether the service has said something. */
  async function open(value: string, warehouse?: string) {
    if (asked.current === value) return false;
    asked.current = value;
    setOpening(true);
    let isAnswered = true;
    await check(value, warehouse).catch((error: unknown) => {
      isAnswered = isDeclined(error);
      if (asked.current !== value) return;
      if (isDeclined(error)) onRefusal(error, value);
      else showFailure(error);
    });
    if (asked.current === value) {
      asked.current = undefined;
      setOpening(false);
    }
    return isAnswered;
  }

  return [open, isOpening] as const;
}
