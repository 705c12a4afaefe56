import { getDebtFromERPAPI } from '@/api/courier/staff';
import {
  getCurrentAppAPI,
  getInventoryAssetAPI,
  unActiveAnroidKeyAPI,
  unActiveStatusAppAPI,
  unActiveUserAPI,
  type AppAccount,
} from '@/api/tickets/clearances';
import type { TicketOf } from '@/api/tickets/tickets';
import { useLoad } from '@/components/data/useLoad';
import type { ClearingDepartmentId } from '@/constants/tickets';
import { inTime } from '@/utils/inTime';
import { noneIfRefused } from '@/utils/refusal';
import { sectionOf, valuesOf, type Changes } from './sections';

const erpLine = (app_name: string, account?: string, state?: string): AppAccount[] =>
  account ? [{ app_name, status: state === 'Y' ? 'A' : 'D' }] : [];

/** What somebody who leaves still has, as far as it concerns a department: debts, accounts, assets. */
export function useHoldings(ticket: TicketOf<'resignation'>, department: ClearingDepartmentId) {
  const user_id = ticket.user_quit_id;
  const on = (...departments: ClearingDepartmentId[]) =>
    user_id && departments.includes(department) ? { user_id } : undefined;
  const [ofErp, ofApps, ofAssets] = [on('it', 'accountant'), on('it'), on('shopping')];

  const erp = useLoad(getDebtFromERPAPI, ofErp && [ofErp], { asksOnReturn: false });
  const apps = useLoad(getCurrentAppAPI, ofApps && [ofApps], { asksOnReturn: false });
  const assets = useLoad(
    getInventoryAssetAPI,
    ofAssets && [{ ...ofAssets, limit: -999, asset_type: 2, status: 'C', r_user_id: 13500 }],
  );

  const record = erp.data?.Data[0];
  const amountsIn = (reply: typeof erp.data): Changes => {
    const { tienzephra, tiencod } = reply?.Data[0] ?? {};
    if (!reply || department !== 'accountant') return {}; // they are its own sections
    return { accountant_zephra: { value: tienzephra }, accountant_cod: { value: tiencod } };
  };
  const carried = (sectionOf(valuesOf(ticket), 'it').details_list ?? []) as AppAccount[];

  return {
    /** What the ERP says is owed. */
    amounts: amountsIn(erp.data),
    /** The same as it is now, or as it was while the ERP does not answer. */
    currentAmounts: async () => amountsIn(await inTime(erp.current()).catch(() => erp.data)),
    assets: assets.data?.data,
    accounts: [
      ...erpLine('ERP', record?.user_erp, record?.status_erp),
      ...erpLine('App GN', record?.androidkey, record?.status_android_key),
      ...(apps.data?.data ?? carried),
    ],
    isLoading: erp.isLoading || apps.isLoading || assets.isLoading,
    erp,
    retry: erp.retry ?? apps.retry ?? assets.retry,

    /** The accounts to close. While the service has not told them, none would be closed, and nobody would know. */
    async appAccounts() {
      return (await apps.current().catch(noneIfRefused))?.data ?? carried;
    },

    /** Closes all that can be closed, shows the new states, and then throws the first failure. What is open still can be closed again. */
    async closeAccounts(accounts: AppAccount[]) {
      if (!user_id) return;
      const results = await Promise.allSettled([
        ...accounts
          .filter(({ app_id }) => app_id)
          .map((line) => unActiveStatusAppAPI({ ...line, status: 'D', user_id }, user_id)),
        unActiveUserAPI({ status: 'D' }, user_id),
        unActiveAnroidKeyAPI(user_id),
      ]);
      await Promise.all([erp.reload(), apps.reload()]);
      const failure = results.find((result) => result.status === 'rejected');
      if (failure) throw failure.reason;
    },
  };
}
