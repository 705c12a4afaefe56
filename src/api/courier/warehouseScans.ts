import { changing, type Id } from '../client/engine';
import { errorCode, returnCode, showing } from '../client/rules';
import { courier } from '../client/services';

/** A bill under a code. Those that could not be read carry an error. */
export type ScannedBill = {
  bill?: string;
  description?: string;
  bill_error?: string;
  description_error?: string;
  olb_wh_inout_id?: Id;
};

/** The stamp of one package: `pack_sequence` "2/3" is the second of three. */
export type ScannedPackage = {
  bill_inout_pack?: string;
  pack_number?: string;
  pack_sequence?: string;
  description?: string;
  olb_wh_inout_id?: Id;
};

export const getListScannedWarehouse_QOV = courier<
  [{ OLBWHOperationValue: string }],
  { Data?: ScannedBill[]; InoutPack?: ScannedPackage[] }
>('getListScannedWarehouse_QOV', showing(returnCode(), 'ReturnMessage', 'errorMessage'));

/** Whether a bill lies at the warehouse that it is to leave. */
export const checkWHCode_QOV = courier<[{ bill: string; warehouse_Code: string }]>(
  'checkWHCode_QOV',
  showing(returnCode(), 'ReturnMessage'),
);

/** Why goods could not be delivered. */
export const getListDelayCase_QOV = courier<[{ IsNews: true }], { data?: { id: Id; name: string }[] }>(
  'getListDelayCase_QOV',
  errorCode,
);

/** Puts a bill or a package under a code. Why not, its refusal tells in several places: `Data.message` first. */
export const insertItemScannedWarehouse_QOV = courier<
  [
    {
      OLB_WH_Operation_ID: Id;
      Bill: string;
      androidKey: string;
      BillBPartner?: string;
      OLB_DelayCase_ID?: Id;
      DescriptionDelayCase?: string;
    },
  ]
>('insertItemScannedWarehouse_QOV', returnCode());

export const deleteArrayWarehouse_QOV = changing(
  courier<[{ OLBWHOperationValue: string; OLB_WH_InOut_ID?: Id; Bill?: string }]>(
    'deleteArrayWarehouse_QOV',
    showing(returnCode(), 'ReturnMessage'),
  ),
);

export const completedScannedWarehouse_QOV = changing(
  courier<[{ WHOperationID: Id; androidKey: string }]>(
    'completedScannedWarehouse_QOV',
    showing(returnCode(), 'errorMessage', 'Message'),
  ),
);
