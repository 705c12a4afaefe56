import { making, type Id } from '../client/engine';
import { pagesOf } from '../client/pages';
import { errorCode, having, returnCode, showing, upperErrorCode } from '../client/rules';
import { courier } from '../client/services';

/** Kinds of codes under which goods enter and leave a warehouse. */
export type XnkType = '01' | '02' | '03' | '05' | '06';

export type XnkCodeRecord = {
  OLB_WH_Operation_ID: Id;
  Type: XnkType;
  /** The partner's own code is read with each bill. */
  IsBillAttach?: boolean | 'Y' | 'N';
  /** Empty, "DRF" or "WFL" while goods may be added. */
  Status?: string;
  /** The warehouse that the goods leave. */
  WarehouseFrom_value?: string;
};

const codeFound = having(showing(returnCode(), 'ReturnMessage'), 'OLB_WH_Operation_ID', 1);

/** Some replies are friendly and hold no code: they count as the service's own word for one that does not exist. */
export const checkCodeWH_QOV = courier<[{ Value: string; androidKey: string }], XnkCodeRecord>('checkCodeWH_QOV', {
  ...codeFound,
  refusal: (reply) => (returnCode().accepts(reply) ? 'not found value' : codeFound.refusal(reply)),
});

export type WarehouseOption = { id: Id; name: string; value: string; AD_Org_ID?: Id };
type Warehouses = { data?: { list?: WarehouseOption[] } };

const warehouses = showing(upperErrorCode, 'ReturnMessage');

/** The warehouses of an employee. */
export const getCodeWHByValue_QOV = courier<[{ AndroidKey: string; Value: string }], Warehouses>(
  'getCodeWHByValue_QOV',
  warehouses,
);

/** All warehouses. */
export const getCodeWHByValue_1_QOV = courier<[{ AndroidKey: string; Value: null }], Warehouses>(
  'getCodeWHByValue_1_QOV',
  warehouses,
);

/** The vehicles that goods may travel with. */
export const GetAssetData = courier<[], { data?: { lstAsset?: { assetID: Id; name: string }[] } }>(
  'GetAssetData',
  upperErrorCode,
);

/** Their trips: `tripID` is shown, `TripID` is sent. */
export const getListTripCode_QOV = courier<
  [{ AndroidKey: string }],
  { data?: { lstTrip?: { tripID: Id; name: string; TripID?: Id }[] } }
>('getListTripCode_QOV', showing(upperErrorCode, 'ReturnMessage'));

/** An employee by code. */
export const getDetailsPartner_QOV = courier<
  [{ androidKey?: string; BPartnerValue: string; IsCheckAndroidKey?: 'Y' }],
  { Data: { id: Id; value: string; name: string } }
>('getDetailsPartner_QOV', showing(returnCode(), 'ReturnMessage'));

/** The partners who serve an organisation. */
export const getListServicesPartner_QOV = courier<[{ OrgID: Id }], { data?: { id: Id; name: string }[] }>(
  'getListServicesPartner_QOV',
  errorCode,
);

type Common = { AD_Org_ID: Id; Description: string };

/** What each kind of code needs. */
export type XnkCreateRequest = Common &
  (
    | { Type: '01'; OLB_WarehouseTo_ID: Id; C_BPartnerReceive_ID: Id }
    | {
        Type: '02';
        OLB_WarehouseTo_ID: Id;
        C_BPartnerReceive_ID: Id;
        OLB_DelayCase_ID: '';
        DescriptionDelayCase: '';
      }
    | {
        Type: '03';
        OLB_WarehouseTo_ID: Id;
        C_BPartnerhandle_ID: Id;
        OLB_WarehouseFrom_ID: Id;
        A_Asset_ID: string;
        C_BPartnerReceive_ID: Id;
        OLB_Trip_ID: Id;
        Seal: '';
        C_Project_ID: 0;
      }
    | {
        Type: '05';
        C_BPartnerhandle_ID: Id;
        OLB_WarehouseFrom_ID: Id;
        C_BPartnerReceive_ID: Id;
        Seal: '';
        A_Asset_ID: 0;
        C_Project_ID: 0;
      }
    | {
        Type: '06';
        OLB_WarehouseFrom_ID: Id;
        C_BPartnerhandle_ID: Id;
        C_BPartnerReceive_ID: Id;
        C_BPartnerService_ID: Id;
        IsBillAttach: 'Y' | 'N';
      }
  );

/** Makes a code and answers with it. */
export const createCodeWarehouse_QOV = making(
  courier<[XnkCreateRequest], { Value?: string }>('createCodeWarehouse_QOV', returnCode('0')),
);

export type XnkCode = {
  value: string;
  olb_warehousefrom_value?: string;
  olb_warehousefrom_name?: string;
  olb_warehouseto_value?: string;
  olb_warehouseto_name?: string;
  c_bpartnerservice_value?: string;
  c_bpartnerservice_name?: string;
  c_bpartnerhandle_value?: string;
  c_bpartnerhandle_name?: string;
  c_bpartnerreceive_value?: string;
  c_bpartnerreceive_name?: string;
  description?: string;
  operate_time?: string | number;
  is_bill_attach?: unknown;
};

/** The codes of one kind, named by letters: "WIW", "WEW", "WEG", "WEB", "UTW". */
export const getLisImExptWarehouse_QOV = courier<
  [{ BPartnerValue: string; PageQuery: number; PageSize: number; OperationType: string }],
  { Data?: { details?: XnkCode[]; last_page?: number } }
>('getLisImExptWarehouse_QOV', showing(returnCode(), 'ReturnMessage'));

export const warehouseCodePages = pagesOf(
  getLisImExptWarehouse_QOV,
  (page) => ({ PageQuery: page, PageSize: 20 }),
  ({ Data }) => ({ items: Data?.details, lastPage: Data?.last_page }),
);

export type XnkHistory = {
  value: string;
  operation_type?: string;
  olb_warehouseto_name?: string;
  olb_warehousefrom_name?: string;
  operate_time?: string | number;
};

/** The codes of a period. Times are milliseconds. */
export const getListHistoryWH_QOV = courier<
  [
    {
      StartDate: number;
      EndDate: number;
      WHOperationCode?: string;
      Type?: string;
      CBPartner: string;
    },
  ],
  { Data?: XnkHistory[] }
>('getListHistoryWH_QOV', showing(returnCode(), 'ReturnMessage'));
