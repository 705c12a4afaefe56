import { useState } from 'react';

import { getInfoCustomerQOV } from '@/api/courier/prices';
import { useLookup } from '@/components/data/useLookup';
import { Refusal } from '@/utils/refusal';

/** The contract customer who pays later: counts once the service knows the code. */
export function useCustomer(find = getInfoCustomerQOV, { silent = false } = {}) {
  const [refused, refuse] = useState<string>();
  const customer = useLookup(
    async (code) => {
      try {
        return await find({ CustomerValue: code });
      } catch (error) {
        if (error instanceof Refusal) refuse(code);
        throw error;
      }
    },
    { silent },
  );
  const code = customer.code.trim();

  return {
    ...customer,
    field: {
      value: customer.code,
      onChangeText: customer.change,
      onEndEditing: () => void customer.look(),
      autoCapitalize: 'characters' as const,
      autoCorrect: false,
      isError: refused === code && !customer.record,
      textError: 'Mã khách hàng không hợp lệ',
      infoText: customer.record?.Data?.name,
    },
    /** Looks up a code that has just been typed. A missing one is marked as wrong. */
    confirm() {
      if (!code) refuse(code);
      return customer.look();
    },
  };
}
