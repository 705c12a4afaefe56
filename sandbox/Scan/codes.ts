/*
 * Answers the calls about warehouse codes: the choices for a new code, its creation, its lookup by
 * value, and the listings and history. All of them work on the one `codes` array, which creation
 * changes in place, so a new code shows up in the next listing. `rowOf` turns the ids kept in a
 * code into the values and names that a listing shows. People's ids go out raised by `erp` and are
 * lowered again when they come back.
 */
import * as api from '../../src/api/courier/warehouseCodes';
import { branchOf, personOf, staff, vehicles, warehouses } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { codeValue, letters, servicePartners, type Code } from './data';

const day = 86_400_000;
/** The ERP's number of a person is so much above their own. */
const erp = 1_000_000;

/**
 * Takes no id too and then finds nothing, which is how a code without a source or destination
 * comes through.
 */
const warehouseOf = (id?: number) => warehouses.find((one) => one.id === id);
/**
 * `AD_Org_ID` is the id of the warehouse's branch, the same kind of id by which the service
 * partners are filtered below.
 */
const options = warehouses.map(({ id, name, code, branch }) => ({
  id,
  name,
  value: code,
  AD_Org_ID: branchOf(branch).id,
}));

/**
 * Ids that are absent or match nobody leave their columns undefined, so a code that only comes in
 * has no `olb_warehousefrom_*` values.
 */
function rowOf(code: Code): api.XnkCode {
  const [from, to] = [code.from, code.to].map(warehouseOf);
  const [handler, receiver] = [code.handler, code.receiver].map((id) => staff.find((one) => one.id === id));
  const partner = servicePartners.find(({ id }) => id === code.partner);
  return {
    value: code.value,
    olb_warehousefrom_value: from?.code,
    olb_warehousefrom_name: from?.name,
    olb_warehouseto_value: to?.code,
    olb_warehouseto_name: to?.name,
    c_bpartnerservice_value: partner?.value,
    c_bpartnerservice_name: partner?.name,
    c_bpartnerhandle_value: handler?.code,
    c_bpartnerhandle_name: handler?.name,
    c_bpartnerreceive_value: receiver?.code,
    c_bpartnerreceive_name: receiver?.name,
    description: code.description,
    operate_time: code.time,
    is_bill_attach: code.isBillAttach,
  };
}

export function answerCodes({ answer }: Answers, { codes }: { codes: Code[] }) {
  answer(api.getCodeWHByValue_QOV, () => ({ ErrorCode: '200', data: { list: options.slice(0, 4) } }));
  answer(api.getCodeWHByValue_1_QOV, () => ({ ErrorCode: '200', data: { list: options } }));

  answer(api.GetAssetData, () => ({
    ErrorCode: '200',
    data: { lstAsset: vehicles.map(({ id, plate, make }) => ({ assetID: id, name: `${plate} ${make}` })) },
  }));

  // The first warehouse is where the trips start, so it is left out as a destination. `n` counts
  // after the slice: the second warehouse gets `TripID` 501. `tripID` and `TripID` are two
  // separate fields, one text and one number.
  answer(api.getListTripCode_QOV, () => ({
    ErrorCode: '200',
    data: {
      lstTrip: warehouses
        .slice(1)
        .map(({ code, name }, n) => ({ tripID: `KTB-${code}`, TripID: 501 + n, name: `Kho Tân Bình - ${name}` })),
    },
  }));

  // The comparison is strict, so `OrgID` has to be the branch's id as a number; its code or the id
  // as text finds no partner.
  answer(api.getListServicesPartner_QOV, ({ OrgID }) => ({
    errorCode: '200',
    data: servicePartners.filter(({ branch }) => branchOf(branch).id === OrgID),
  }));

  // The id sent here is the one that `createCodeWarehouse_QOV` expects back: person 2019 goes out
  // as 1002019.
  answer(api.getDetailsPartner_QOV, ({ BPartnerValue }) => {
    const person = personOf(BPartnerValue);
    return person
      ? { ReturnCode: '200', Data: { id: erp + person.id, value: person.code, name: person.name } }
      : { ReturnCode: '1', ReturnMessage: 'Không tìm thấy nhân viên' };
  });

  answer(api.createCodeWarehouse_QOV, (body) => {
    // Taken before the new code is added. With the 125 codes of the start this gives 126, and it
    // stays unique as long as codes are only ever added.
    const id = codes.length + 1;
    // Reads a field by its name, as text or as a number. A missing field gives NaN and an empty
    // one 0, and both become undefined.
    const idIn = (field: string) => Number((body as Record<string, unknown>)[field]) || undefined;
    // Undoes the raise by `erp`: 1002019 becomes 2019 again. Without it `rowOf` would find nobody
    // in `staff`. No id stays undefined.
    const personIn = (field: string) => idIn(field) && idIn(field)! - erp;
    const value = codeValue(body.Type, id);
    // Put in front, because the array runs from newest to oldest and the listings keep its order.
    // It starts as `DRF`, the one status in which items may be scanned into it.
    codes.unshift({
      id,
      value,
      type: body.Type,
      status: 'DRF',
      time: Date.now(),
      from: idIn('OLB_WarehouseFrom_ID'),
      to: idIn('OLB_WarehouseTo_ID'),
      partner: idIn('C_BPartnerService_ID'),
      handler: personIn('C_BPartnerhandle_ID'),
      receiver: personIn('C_BPartnerReceive_ID'),
      description: body.Description,
      isBillAttach: body.Type === '06' && body.IsBillAttach === 'Y',
      items: [],
    });
    return { ReturnCode: '0', Value: value };
  });

  answer(api.checkCodeWH_QOV, ({ Value }) => {
    const code = codes.find(({ value }) => value === Value);
    if (!code) return { ReturnCode: '1', ReturnMessage: [{ message: `not found value ${Value}` }] };
    return {
      ReturnCode: '200',
      OLB_WH_Operation_ID: code.id,
      Type: code.type,
      IsBillAttach: code.isBillAttach,
      Status: code.status,
      WarehouseFrom_value: warehouseOf(code.from)?.code,
    };
  });

  // `OperationType` is the letters, not the number, of a type: `WIW` lists the codes of type `01`.
  // Filtering comes before paging, so `last_page` counts pages of that type alone.
  answer(api.getLisImExptWarehouse_QOV, ({ OperationType, PageQuery, PageSize }) => {
    const { rows, pages } = pageOf(
      codes.filter(({ type }) => letters[type] === OperationType),
      PageQuery,
      PageSize,
    );
    return { ReturnCode: '200', Data: { details: rows.map(rowOf), last_page: pages } };
  });

  // The last day is named by its beginning, and counts to its end.
  answer(api.getListHistoryWH_QOV, ({ StartDate, EndDate, WHOperationCode, Type }) => ({
    ReturnCode: '200',
    Data: codes
      .filter(({ status, time }) => status !== 'DRF' && time >= StartDate && time < EndDate + day)
      .filter(({ value, type }) => value === (WHOperationCode ?? value) && letters[type] === (Type ?? letters[type]))
      .map((code) => ({ ...rowOf(code), operation_type: letters[code.type] })),
  }));
}
