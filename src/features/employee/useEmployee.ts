import { fetchInfoPartner, fetchOneUserErp } from '@/api/courier/staff';
import { useLookup } from '@/components/data/useLookup';
import { Refusal } from '@/utils/refusal';

/** The courier service knows a name; the ERP the whole record. */
export const asPartner = async (code: string) => ({
  name: (await fetchInfoPartner({ BPartnerValue: code })).Data?.van ?? '',
});

export async function inErp(code: string) {
  const { data } = await fetchOneUserErp(code);
  return { ...data, name: data.full_name };
}

/**
 * The employee of a typed or scanned code: `useEmployee(asPartner)`, `useEmployee(inErp)`. With `silent`, a code that
 * nobody has brings no message, for a field that says so itself.
 */
export function useEmployee<Found extends { name: string }>(
  find: (code: string) => Promise<Found>,
  { silent = false } = {},
) {
  const lookup = useLookup(find, { silent: (error) => silent && error instanceof Refusal });

  return {
    ...lookup,
    /** The service has said that nobody has this code. Silence says nothing of the kind. */
    isUnknown: lookup.error instanceof Refusal && !lookup.isLoading,
  };
}

export type Employee = ReturnType<typeof useEmployee<{ name: string }>>;
