import { useState } from 'react';

import { getInfoCustomerQOV } from '@/api/courier/prices';
import { useLookup } from '@/components/data/useLookup';
import { Refusal } from '@/utils/refusal';

type Options = {
  silent?: boolean;
  /** Where the code is kept, if it belongs to a bill that may change. */
  state?: readonly [code: string, change: (code: string) => void];
};

/** The contract customer who pays later: counts once the service knows the code. */
export function useCustomer(find = getInfoCustomerQOV, { silent = false, state }: Options = {}) {
  const [isMissing, setMissing] = useState(false);
  const lookup = useLookup((CustomerValue) => find({ CustomerValue }), { silent });
  const [typed, change] = state ?? [lookup.code, lookup.change];
  const code = typed.trim();
  const { record, error } = lookup.code.trim() === code ? lookup : {};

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
    /** Looks up a code that has just been typed. A missing one is marked as wrong. */
    confirm() {
      setMissing(!code);
      return lookup.look(typed);
    },
  };
}
