import {
  GetAssetData,
  getCodeWHByValue_1_QOV,
  getCodeWHByValue_QOV,
  getListServicesPartner_QOV,
  getListTripCode_QOV,
} from '@/api/courier/warehouseCodes';
import { quietlyOnce, useLoad } from '@/components/data/useLoad';
import { useUser } from '@/store/users';
import { ifRefused, telling, warn, warnInText } from '../shared/feedback';
import type { CodeForm, FieldName, Kind } from './codeForms';

const loadOwn = telling(getCodeWHByValue_QOV, ifRefused(warnInText));
const loadVehicles = telling(GetAssetData, ifRefused(warnInText));
const loadAll = telling(getCodeWHByValue_1_QOV, warn);
const loadTrips = telling(getListTripCode_QOV, warn);
const loadPartners = telling(getListServicesPartner_QOV, warn);

/** The lists that the fields of a form choose from. Partners are those of the chosen warehouse. */
export function useChoices({ fields }: Kind, warehouse: CodeForm['own']) {
  const { AndroidKey = '', partner_id = '' } = useUser('Scan') ?? {};
  const has = (field: FieldName) => !!AndroidKey && fields.includes(field);

  const own = useLoad(loadOwn, has('own') ? [{ AndroidKey, Value: partner_id }] : undefined, quietlyOnce);
  const vehicles = useLoad(loadVehicles, has('vehicle') ? [] : undefined, quietlyOnce);
  const all = useLoad(loadAll, has('destination') ? [{ AndroidKey, Value: null }] : undefined, quietlyOnce);
  const trips = useLoad(loadTrips, has('trip') ? [{ AndroidKey }] : undefined, quietlyOnce);
  const OrgID = warehouse?.AD_Org_ID ?? '';
  const partners = useLoad(loadPartners, warehouse && has('partner') ? [{ OrgID }] : undefined, quietlyOnce);

  const loads = [own, vehicles, all, trips, partners];
  const unanswered = loads.filter(({ retry }) => retry);

  return {
    own: own.data?.data?.list ?? [],
    all: all.data?.data?.list ?? [],
    vehicles: vehicles.data?.data?.lstAsset ?? [],
    trips: trips.data?.data?.lstTrip ?? [],
    partners: partners.data?.data,
    isLoading: loads.some(({ isLoading }) => isLoading),
    retry: unanswered.length > 0 ? () => unanswered.forEach(({ reload }) => reload()) : undefined,
  };
}
