import type { Action } from 'redux';

import type { EnumList, Org, RepairPartner } from '@/api/transport/masterData';

/** A list is missing until it has been loaded; then it stays until the app is closed or somebody logs in to transport. */
export type MasterLists = {
  dataListOrgs?: Org[];
  dataListConstants?: EnumList[];
  dataRepairPartner?: RepairPartner[];
};

export const addMasterLists = (lists: MasterLists) => ({ type: 'ADD_MASTER_LISTS', lists });

export const forgetMasterLists = () =>
  addMasterLists({ dataListOrgs: undefined, dataListConstants: undefined, dataRepairPartner: undefined });

export const masterReducer = (state: MasterLists = {}, { type, lists }: Action & { lists?: MasterLists }) =>
  type === 'ADD_MASTER_LISTS' ? { ...state, ...lists } : state;
