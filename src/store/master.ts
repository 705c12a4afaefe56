import { createSlice, type Dispatch } from '@reduxjs/toolkit';

import {
  getConstants,
  getOrgs,
  getRepairPartnerAPI,
  type EnumList,
  type Org,
  type RepairPartner,
} from '@/api/masterData';

/** A list is missing until it has been loaded; then it stays until the app is closed. */
export type MasterLists = {
  dataListOrgs?: Org[];
  dataListConstants?: EnumList[];
  dataRepairPartner?: RepairPartner[];
};

const master = createSlice({
  name: 'master',
  initialState: {} as MasterLists,
  reducers: {
    loaded: (state, { payload }: { payload: MasterLists }) => ({ ...state, ...payload }),
  },
});

export const masterReducer = master.reducer;

const fetchLists =
  (load: (query: { isAll?: true }) => Promise<MasterLists>) =>
  (query: { isAll?: true }) =>
  async (dispatch: Dispatch) => {
    try {
      dispatch(master.actions.loaded(await load(query)));
    } catch {
      // Nothing is shown: the pickers stay empty, and the next screen asks again.
    }
  };

export const fetchListOrgs = fetchLists(async (query) => ({ dataListOrgs: (await getOrgs(query)).data ?? [] }));
export const fetchListConstants = fetchLists(async (query) => ({
  dataListConstants: (await getConstants(query)).data ?? [],
}));
export const fetchRepairPartnerList = fetchLists(async (query) => ({
  dataRepairPartner: (await getRepairPartnerAPI(query)).data?.data ?? [],
}));
