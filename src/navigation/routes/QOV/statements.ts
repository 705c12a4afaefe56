/*
 * Registers two families of statement routes, one for cash and one for documents. Each has a list,
 * a creation and a details route, and cash adds `AddListBill`, which works on a statement given by
 * code and status. Both lists share `HubParams`; creation starts from an array of owed items,
 * while the details take a single record.
 */
import type { DocumentHandover, OwedDocuments } from '@/api/courier/documentHandovers';
import type { DebtStatementRecord, OwedBillRecord } from '@/api/courier/statements';
import AddListBill from '@/screen/QOV/statements/cash/AddListBill';
import CreateDebBill from '@/screen/QOV/statements/cash/CreateDebBill';
import DetailsDebBill from '@/screen/QOV/statements/cash/DetailsDebBill';
import ListBill from '@/screen/QOV/statements/cash/ListBill';
import CreateDebDoc from '@/screen/QOV/statements/documents/CreateDebDoc';
import DetailsDebDoc from '@/screen/QOV/statements/documents/DetailsDebDoc';
import ListLicencse from '@/screen/QOV/statements/documents/ListLicencse';
import type { HubParams } from '@/screen/QOV/statements/StatementHub';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** Tab 0 shows the statements, tab 1 the owed bills. */
    ListBill: HubParams;
    /**
     * An array, so one statement can cover several owed bills; the type admits an empty one as
     * well.
     */
    CreateDebBill: { data: OwedBillRecord[] };
    DetailsDebBill: { data: DebtStatementRecord };
    /** The code and the status of the statement. */
    AddListBill: { value: string; status: string };
    ListLicencse: HubParams;
    /**
     * The same field name as in `CreateDebBill` holds another record type here, so `data` can't be
     * read without knowing the route.
     */
    CreateDebDoc: { data: OwedDocuments[] };
    DetailsDebDoc: { data: DocumentHandover };
  }
}

export const statements: Screens = {
  AddListBill: ['value', () => AddListBill],
  CreateDebBill: ['data', () => CreateDebBill],
  CreateDebDoc: ['data', () => CreateDebDoc],
  DetailsDebBill: ['data', () => DetailsDebBill],
  DetailsDebDoc: ['data', () => DetailsDebDoc],
  // The two lists are plain functions; of the five pairs above, `AddListBill` names `value` and
  // the others name `data`.
  ListBill: () => ListBill,
  ListLicencse: () => ListLicencse,
};
