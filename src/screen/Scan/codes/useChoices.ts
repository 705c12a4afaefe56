/*
 * Loads the lists that a code form offers, limited to the fields its kind has. Four of them depend
 * on the user and the kind alone, while the partners follow the chosen warehouse and are loaded
 * apart. The result joins them with one loading flag and a retry for the partners.
 */
import {
  GetAssetData,
  getCodeWHByValue_1_QOV,
  getCodeWHByValue_QOV,
  getListServicesPartner_QOV,
  getListTripCode_QOV,
} from '@/api/courier/warehouseCodes';
import { useLoad } from '@/components/data/useLoad';
import { fixed, useOptions } from '@/components/data/useOptions';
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
  // Without a key of the user no field counts as present, so nothing is requested.
  const has = (field: FieldName) => !!AndroidKey && fields.includes(field);

  const OrgID = warehouse?.AD_Org_ID ?? '';
  // Arguments of `undefined` mean no request. Another warehouse changes `OrgID` and with it the
  // question.
  const partners = useLoad(loadPartners, warehouse && has('partner') ? [{ OrgID }] : undefined, {
    silent: true,
    asksOnReturn: false,
  });
  // The empty array for vehicles is a request without arguments, not a skipped one.
  const lists = {
    own: useOptions(loadOwn, has('own') ? [{ AndroidKey, Value: partner_id }] : undefined, ({ data }) => data?.list),
    vehicles: useOptions(loadVehicles, has('vehicle') ? [] : undefined, ({ data }) => data?.lstAsset),
    all: useOptions(loadAll, has('destination') ? [{ AndroidKey, Value: null }] : undefined, ({ data }) => data?.list),
    trips: useOptions(loadTrips, has('trip') ? [{ AndroidKey }] : undefined, ({ data }) => data?.lstTrip),
  };

  return {
    ...lists,
    /** Their field is there once they are, so they are asked for again outside it. */
    partners: partners.data?.data && fixed(partners.data.data),
    retry: partners.retry,
    isLoading: partners.isLoading || Object.values(lists).some(({ isLoading }) => isLoading),
  };
}
