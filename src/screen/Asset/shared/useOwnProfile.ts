import { fetchOneUserErp } from '@/api/courier/staff';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { noneIfRefused } from '@/utils/refusal';

/** The user as the ERP knows them. */
export function useOwnProfile() {
  const code = useCourier()?.partnerId ?? '';
  const { data, hasNone } = useLoad(fetchOneUserErp, code ? [code] : undefined, { silent: true, asksOnReturn: false });

  return {
    code,
    profile: data?.data,
    isUnknown: hasNone,
    /** For a request that names the user: what has not come is asked for once more, and thrown when it does not come. */
    ensure: async () => (data ?? (await fetchOneUserErp(code).catch(noneIfRefused)))?.data,
  };
}
