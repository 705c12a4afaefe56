import { getConstants, getOrgs, getRepairPartnerAPI } from '@/api/transport/masterData';
import { fixed, useOptions, type Options } from '@/components/data/useOptions';
import type { KEY_ENUM } from '@/constants/fleet';
import { store, useAppSelector } from '@/store';
import { addMasterLists, type MasterLists } from '@/store/master';

type Query = { isAll?: true };
type Lists = Required<MasterLists>;

/** What has come is held for all screens. */
const held = <Name extends keyof Lists>(name: Name, load: (query: Query) => Promise<Lists[Name]>) =>
  Object.assign(
    async (query: Query) => {
      const list = await load(query);
      store.dispatch(addMasterLists({ [name]: list }));
      return list;
    },
    { address: name, held: name },
  );

const fetchListOrgs = held('dataListOrgs', async (query) => (await getOrgs(query)).data ?? []);
const fetchListConstants = held('dataListConstants', async (query) => (await getConstants(query)).data ?? []);
const fetchRepairPartnerList = held(
  'dataRepairPartner',
  async (query) => (await getRepairPartnerAPI(query)).data?.data ?? [],
);

/** One list of the fleet's master data. The first screen that needs it loads it. */
function useMasterList<Row>(
  load: ((query: Query) => Promise<Row[]>) & { address: string; held: keyof Lists },
  isAll?: true,
): Options<Row> {
  const list = useAppSelector((state) => state.masterReducer[load.held]) as Row[] | undefined;
  const loaded = useOptions(load, list ? undefined : [{ isAll }], (rows) => rows);
  return list ? fixed(list) : loaded;
}

/** The branches. What the first screen has asked for serves all later ones. */
export const useOrgs = ({ isAll }: Query = {}) => useMasterList(fetchListOrgs, isAll);

type Enum = (typeof KEY_ENUM)[keyof typeof KEY_ENUM];

/** For a screen that needs several enumerations. */
export function useEnums() {
  const { items, ...state } = useMasterList(fetchListConstants);
  return ({ key }: Enum) => ({ ...state, items: items.find((list) => list.key === key)?.data ?? [] });
}

/** The values of one enumeration: `useEnum(KEY_ENUM.VehicleColorEnum)`. */
export const useEnum = (wanted: Enum) => useEnums()(wanted);

export const useRepairPartners = () => useMasterList(fetchRepairPartnerList);
