/*
 * Answers the asset management requests from records in memory: listing, declaring, checking and
 * handing over. The handlers share one data object and change it in place, so each later list
 * shows what an earlier request did. A handover starts as an offer, which the receiver accepts or
 * refuses, and only an open offer can be settled. Goods held in batches lose stock when they are
 * offered and get it back on refusal. Ids for new assets and suppliers come from one counter.
 */
import type { Id } from '../../src/api/client/engine';
import { UploadImageBill } from '../../src/api/common/uploads';
import {
  addSupplier,
  fetchCategories,
  fetchSupplier,
  postInventory,
  postInventoryApproval,
} from '../../src/api/tickets/assetDeclarations';
import {
  acceptInventoryHandOver,
  postInventoryHandOver,
  refuseInventoryHandOver,
} from '../../src/api/tickets/assetHandovers';
import {
  fetchEmpInventory,
  fetchInventoryLo,
  fetchListCheckLog,
  fetchListInventory,
  fetchListInventoryAccept,
  fetchListInventoryAsset,
  fetchListInventoryEmp,
  fetchListInventoryOdd,
  searchInventoryLo,
  type AssetInventoryRecord,
} from '../../src/api/tickets/assets';
import { people, personOf } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { daysAgo } from '../Ticket/notes';
import { categories, codeOf, createRecords, heldBy, withNames } from './records';

/**
 * Only the typed side is trimmed and put in capitals, so ' ts00102 ' finds TS00102. A record
 * without a code matches nothing.
 */
const isSame = (code: string | undefined, typed: string) => code === typed.trim().toUpperCase();
/**
 * P and W both count as an open offer; a missing asset or status does not. Accepting sets A and
 * refusing sets R, so neither can be done twice.
 */
const isOffered = (asset?: AssetInventoryRecord) => ['P', 'W'].includes(asset?.handover_status ?? '');
const notOffered = { success: false, message: 'Tài sản không còn chờ bàn giao' };

/** The data of asset management. */
export function assets({ answer, listen }: Answers) {
  const data = createRecords();
  let lastId = 500;
  // Ids are compared as text, so 102 and '102' find the same asset.
  const assetOf = (id: unknown) => data.assets.find((asset) => String(asset.id) === String(id));
  // A batch that has run out is hidden but stays in the data, so that a refusal can still return
  // goods to it.
  const inStock = (holder: string) =>
    data.batches.filter((batch) => batch.employee_id === holder && batch.stock_amount > 0);

  // Filters before it cuts pages of 20, so a page is not thinned out by records that do not belong
  // to the list.
  function listed(page: number | undefined, isWanted: (asset: AssetInventoryRecord) => unknown) {
    const { rows, total } = pageOf(data.assets.filter(isWanted), page, 20);
    return { success: true, data: rows, total };
  }

  function add(fields: Omit<AssetInventoryRecord, 'id'> & { batch_code?: string }) {
    const id = ++lastId;
    const log = [
      {
        action: 'Khai báo',
        created_at: daysAgo(0),
        employee_id: fields.employee_id,
        employee_name: fields.employee_name,
      },
    ];
    // The order of the spread matters: a given created_at wins over today, while id, product_code
    // and log replace whatever the fields brought along. Id 501 becomes TS00501. New assets go to
    // the front and so appear first.
    data.assets.unshift({ created_at: daysAgo(0), ...fields, id, product_code: codeOf(id), log });
    return id as Id;
  }

  answer(fetchEmpInventory, () => ({ success: true, data: [{ user_id: people.demo.code }] }));
  answer(fetchCategories, () => ({ success: true, data: categories }));
  answer(fetchSupplier, () => ({ success: true, data: data.suppliers }));
  answer(addSupplier, ({ supplier }) => {
    data.suppliers.push({ id: ++lastId, supplier });
    return { success: true, message: 'Thêm đối tác thành công' };
  });

  answer(fetchListInventory, ({ employeeId, page }) => listed(page, (asset) => asset.employee_id === employeeId));
  answer(fetchListInventoryEmp, ({ employeeId, page }) =>
    listed(page, (asset) => isSame(asset.employee_id, employeeId)),
  );
  answer(fetchListInventoryAsset, ({ product_code, page }) =>
    listed(page, (asset) => isSame(asset.product_code, product_code)),
  );
  // What the holder may hand over. Of the first records of `demo`, 102 and 105 qualify: 103 has
  // status U, 104 is on offer, and the refused 105 is free again.
  answer(fetchListInventoryOdd, ({ employeeId, page }) =>
    listed(page, (asset) => asset.employee_id === employeeId && asset.status === 'C' && !isOffered(asset)),
  );
  answer(fetchListInventoryAccept, ({ r_emp_code_temp, page }) =>
    listed(page, (asset) => isOffered(asset) && asset.r_emp_code === r_emp_code_temp),
  );
  answer(fetchListCheckLog, (_, id) => ({ success: true, data: assetOf(id)?.log ?? [] }));
  answer(fetchInventoryLo, ({ employee_id }) => ({ success: true, data: inStock(employee_id) }));
  // Searches only the employee's own batches with stock left, so an empty one or someone else's
  // fails like an unknown code.
  answer(searchInventoryLo, ({ employee_id, batch_code }) => {
    const batch = inStock(employee_id).find((one) => isSame(one.batch_code, batch_code));
    return batch ? { success: true, data: [batch] as [typeof batch] } : { success: false };
  });

  answer(postInventory, (declared) => {
    const asset = { ...declared, features: withNames(declared.features) };
    const id = add(asset);
    // A declared batch is kept twice, as an asset and as stock. Id 501 gives batch LO0501, held by
    // the employee who checked it, with the quantity turned from text into a number.
    if (asset.isBatchAsset) {
      data.batches.unshift({
        ...asset,
        batch_code: `LO0${id}`,
        employee_id: asset.employee_check,
        stock_amount: Number(asset.quantily),
        created_at: daysAgo(0),
      });
    }
    return { success: true, data: { id } };
  });

  listen(UploadImageBill, ({ data: photo }) => {
    const asset = photo?.object_type === 'asset_inventory' && assetOf(photo.object_id);
    if (!asset) return;
    // The batch code is rebuilt from the asset's id, as at the declaration, so one photo reaches
    // both records.
    const batch = data.batches.find(({ batch_code }) => batch_code === `LO0${asset.id}`);
    for (const one of batch ? [asset, batch] : [asset]) one.image_urls = [{ URL: `asset-inventory/${asset.id}.jpg` }];
  });

  answer(postInventoryApproval, (check) => {
    const asset = assetOf(check.id);
    if (!asset) return { success: false, message: 'Không tìm thấy tài sản' };
    // Overwrites the asset with the fields of the check; the log entry is then put in front,
    // newest first.
    Object.assign(asset, check);
    asset.log.unshift({
      action: 'Kiểm kê',
      created_at: daysAgo(0),
      employee_id: check.employee_check,
      employee_name: check.employee_check_name,
    });
    return { success: true };
  });

  answer(
    postInventoryHandOver,
    ({ asset_inventory_id, batch_code, amount, r_emp_code, r_emp_name, r_manager_code, r_manager }) => {
      // The receiver's code is taken from the person found, because the list of incoming offers
      // compares it by strict equality.
      const offer = {
        handover_status: 'P',
        r_emp_code: personOf(r_emp_code)?.code,
        r_emp_name,
        r_manager_code,
        r_manager,
      };
      if (batch_code) {
        const batch = data.batches.find((one) => isSame(one.batch_code, batch_code));
        if (!batch || Number(amount) > batch.stock_amount)
          return { success: false, message: 'Lô không còn đủ số lượng' };
        // Stock leaves at the offer, not at the acceptance: 5 out of 40 leaves 35, and the same
        // goods cannot be offered twice.
        batch.stock_amount -= Number(amount);
        // The part on offer becomes an asset of its own, still held by the giver. It keeps the
        // batch_code, by which a refusal finds its way back to the stock.
        add({
          ...batch,
          ...heldBy(personOf(batch.employee_id)!),
          category_name: 'Đồng phục',
          quantily: amount,
          ...offer,
        });
      }
      // Unknown ids become empty arrays and vanish. One asset already on offer refuses the request
      // before the loop changes any of those chosen.
      const chosen = asset_inventory_id.flatMap((id) => assetOf(id) ?? []);
      if (chosen.some(isOffered)) return { success: false, message: 'Tài sản đang được bàn giao' };
      for (const asset of chosen) Object.assign(asset, offer);
      return { success: true };
    },
  );

  answer(acceptInventoryHandOver, ({ id }) => {
    const asset = assetOf(id);
    if (!asset || !isOffered(asset)) return notOffered;
    // Holder, branch and post office move to the receiver together. The stock of a batch needs no
    // change here, as it was reduced at the offer.
    Object.assign(asset, heldBy(personOf(asset.r_emp_code)!), { handover_status: 'A' });
    return { success: true };
  });

  answer(refuseInventoryHandOver, ({ id, reason_refusal_handover }) => {
    const asset = assetOf(id);
    if (!asset || !isOffered(asset)) return notOffered;
    Object.assign(asset, { handover_status: 'R', reason_refusal_handover });
    const batch = data.batches.find(({ batch_code }) => batch_code === asset.batch_code);
    // Returns the offered quantity, so 35 and 5 make 40 again. An asset without a batch finds none
    // and skips this.
    if (batch) batch.stock_amount += Number(asset.quantily);
    return { success: true };
  });

  return data;
}
