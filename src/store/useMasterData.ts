import { useEffect } from 'react';
import type { Dispatch } from 'redux';

import {
  getConstants,
  getOrgs,
  getRepairPartnerAPI,
  type EnumItem,
  type Org,
  type RepairPartner,
} from '@/api/transport/masterData';
import type { KEY_ENUM } from '@/constants/fleet';
import { store, useAppSelector } from '.';
import { addMasterLists, type MasterLists } from './master';

const fetchLists =
  (load: (query: { isAll?: true }) => Promise<MasterLists>) =>
  (query: { isAll?: true }) =>
  async (dispatch: Dispatch) => {
    try {
      dispatch(addMasterLists(await load(query)));
    } catch {
      // Nothing is shown: the pickers stay empty, and the next screen asks again.
    }
  };

const fetchListOrgs = fetchLists(async (query) => ({ dataListOrgs: (await getOrgs(query)).data ?? [] }));
const fetchListConstants = fetchLists(async (query) => ({ dataListConstants: (await getConstants(query)).data ?? [] }));
const fetchRepairPartnerList = fetchLists(async (query) => ({
  dataRepairPartner: (await getRepairPartnerAPI(query)).data?.data ?? [],
}));

/** One list of the fleet's master data. The first screen that needs it loads it. */
function useMasterList<Name extends keyof MasterLists>(name: Name, fetchList: typeof fetchListOrgs, isAll?: true) {
  const list = useAppSelector((state) => state.masterReducer[name]);
  const isMissing = !list;

  useEffect(() => {
    if (isMissing) void store.dispatch(fetchList({ isAll }));
  }, [isMissing, fetchList, isAll]);

  return list;
}

// The same list each time, so that nothing is drawn anew for it.
const noOrgs: Org[] = [];
const noItems: EnumItem[] = [];
const noPartners: RepairPartner[] = [];

/** The branches. What the first screen has asked for serves all later ones. */
export const useOrgs = ({ isAll }: { isAll?: true } = {}) =>
  useMasterList('dataListOrgs', fetchListOrgs, isAll) ?? noOrgs;

type Enum = (typeof KEY_ENUM)[keyof typeof KEY_ENUM];

/** For a screen that needs several enumerations, and asks once. */
export function useEnums() {
  const lists = useMasterList('dataListConstants', fetchListConstants);
  return ({ key }: Enum) => lists?.find((list) => list.key === key)?.data ?? noItems;
}

/** The values of one enumeration: `useEnum(KEY_ENUM.VehicleColorEnum)`. */
export const useEnum = (wanted: Enum) => useEnums()(wanted);

export const useRepairPartners = () => useMasterList('dataRepairPartner', fetchRepairPartnerList) ?? noPartners;
