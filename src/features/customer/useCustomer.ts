import { useState } from 'react';

import { getInfoCustomerQOV } from '@/api/courier/prices';
import { useLookup } from '@/components/data/useLookup';
import { showWarningMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

type Options = {
  silent?: boolean;
  /** Where the code is kept, if it belongs to a bill that may change. */
  state?: readonly [code: string, change: (code: string) => void];
};

/** The contract customer who pays later: counts once the service knows the code. */
export function useCustomer(find = getInfoCustomerQOV, { silent = false, state }: Options = {}) {
  const [isMissing, setMissing] = useState(false);
  const [tried, setTried] = useState<string>(); // the code that a press has looked up
  const lookup = useLookup((CustomerValue) => find({ CustomerValue }), { silent });
  const [typed, change] = state ?? [lookup.code, lookup.change];
  const code = typed.trim();
  const { record, error } = lookup.code.trim() === code ? lookup : {};

  /** Looks up a code that has just been typed. A missing one is marked as wrong. */
  function confirm() {
    setMissing(!code);
    return lookup.look(typed);
  }

  return {
    code,
    look: lookup.look,
    isLoading: lookup.isLoading,
    field: {
      value: typed,
      onChangeText: change,
      onEndEditing: () => void lookup.look(typed),
      autoCapitalize: 'characters' as const,
      autoCorrect: false,
      isError: code ? error instanceof Refusal : isMissing,
      textError: 'Mã khách hàng không hợp lệ',
      infoText: record?.Data?.name,
    },
    confirm,

    /**
     * Money is charged to nobody whose name was not read: one that is not on the screen yet is looked up and shown first.
     * What is `urgent` goes out with the next press if nobody says whose code it is, nor that it is wrong.
     */
    async isSeen({ urgent = false } = {}) {
      const isUnanswered = error !== undefined && !(error instanceof Refusal);
      if (record || (urgent && isUnanswered && tried === code)) return true;
      setTried(code);
      const found = await confirm();
      if (found) showWarningMessage(`${found.Data?.name ?? code}. Bấm "Xác nhận" để gửi.`);
      return false;
    },
  };
}
