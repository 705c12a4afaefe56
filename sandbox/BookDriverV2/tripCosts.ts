/*
 * Keeps the costs and expense statements of trips in memory and answers the trip cost calls from
 * them. createTripCosts fills both stores once from the completed trips, and the handlers of
 * answerTripCosts then read and change those same objects, so an edit shows in the next reply.
 * Pictures arrive apart from the form, through a listener on the upload call, so a cost must be
 * stored before a picture can be attached to it.
 */
import type { Id } from '../../src/api/client/engine';
import { UploadImageBill } from '../../src/api/common/uploads';
import {
  createTransportTripCost,
  getCostTypes,
  getPriceOffCategory,
  getStatementsExpense,
  getTransportTripCostByID,
  getTransportTripCosts,
  getTransportTripExpense,
  updateTransportTripCost,
  updateTransportTripExpense,
  type TripCostRecord,
  type TripExpenseRecord,
} from '../../src/api/transport/tripCosts';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, found, isSame, nextId, refuse, rowsOf } from './replies';

const types = ['Phí đường bộ', 'Nhiên liệu', 'Chi phí khác'].map((name, n) => ({ id: n + 1, cost_type_name: name }));

/**
 * The tens digit of an id matches its cost_type_id: the first name of the second group gets 10 * 1
 * + 0 + 11 = 21 and cost type 2. An eleventh name in a group would take the first id of the next.
 */
const categories = [
  ['Phí cầu đường', 'Phí cao tốc', 'Phí bến bãi'],
  ['Dầu diesel', 'Nhớt'],
  ['Bốc xếp', 'Vá vỏ', 'Rửa xe'],
].flatMap((names, type) =>
  names.map((name, n) => ({ id: 10 * type + n + 11, cost_type_id: type + 1, cost_name: name })),
);

type Cost = TripCostRecord & { transport_trip_id: Id };

/** Paid, and sent back by the accountants: its costs can be changed again. */
const sentBack = { status: 'P', transport_trip: { statementTripCostDetail: [{ StatementTripCost: { status: 'R' } }] } };

/** Completed trips have their costs. Those of the older ones are paid, and can no longer be changed. */
export function createTripCosts({ trips }: Fleet) {
  const completed = trips.filter(({ status }) => status === 'C');
  const paid = [
    { category: 11, amount: 70_000, tax_code: '0312456789' },
    { category: 21, amount: 1_250_000, tax_code: 'Cây xăng số 12' },
  ];

  // The first three completed trips get no statement and so stay open. The sixth (n === 2 after
  // the slice) is the one sent back.
  return {
    costs: completed.flatMap((trip, n) =>
      paid.map(({ category, ...cost }, m): Cost => {
        const { id, cost_type_id, cost_name } = byId(categories, category)!;
        // The factor 2 is the length of `paid`: the second trip gets ids 3 and 4. With a third
        // entry in `paid`, ids would repeat.
        const costId = 2 * n + m + 1;
        return {
          ...cost,
          id: costId,
          transport_trip_id: trip.id,
          cost_type_id,
          cost_category_id: id,
          cost_category_name: cost_name,
          invoice_number: `00${48_210 + costId}`,
          imgs: [{ id: costId, image_url: `trips/invoice_${costId}.jpg` }],
        };
      }),
    ),
    /** By the id of the trip. One that is missing is open. */
    statements: Object.fromEntries(
      completed.slice(3).map(({ id }, n) => [id, n === 2 ? sentBack : { status: 'P' }]),
    ) as Partial<Record<Id, TripExpenseRecord & { costs_incurred?: number }>>,
  };
}

export function answerTripCosts(
  { answer, listen }: Answers,
  { costs, statements }: ReturnType<typeof createTripCosts>,
) {
  const record = (cost: Cost) => ({ ...cost, Cost_Type: byId(types, cost.cost_type_id) });
  const fromForm = (form: Omit<Cost, 'id'>) => ({
    ...form,
    cost_type_id: Number(form.cost_type_id),
    cost_category_id: Number(form.cost_category_id),
    amount: Number(form.amount),
  });
  const missing = 'Không tìm thấy chi phí';

  answer(getCostTypes, () => rowsOf(types));
  answer(getPriceOffCategory, (query) =>
    rowsOf(categories.filter(({ cost_type_id }) => isSame(cost_type_id, query.cost_type_id))),
  );

  answer(getTransportTripCosts, (query) =>
    rowsOf(costs.filter((cost) => isSame(cost.transport_trip_id, query.transport_trip_id)).map(record)),
  );
  answer(getTransportTripCostByID, (_, id) => {
    const cost = byId(costs, id);
    return found(cost && record(cost), missing);
  });

  answer(createTransportTripCost, (form) => {
    // The id comes after the spread so that the form cannot set it. The empty `imgs` is needed by
    // the upload listener, which adds a picture only where a list exists.
    const cost = { ...fromForm(form), id: nextId(costs), imgs: [] };
    costs.push(cost);
    return { success: true, data: cost };
  });
  answer(updateTransportTripCost, ({ img_delete, ...form }, id) => {
    const cost = byId(costs, id);
    if (!cost) return refuse(missing);
    // "7,9" becomes ['7', '9'], which is why photo ids are turned into text before they are
    // compared.
    const gone = img_delete.split(',');
    Object.assign(cost, fromForm(form), { imgs: cost.imgs?.filter((photo) => !gone.includes(String(photo.id))) });
    return { success: true };
  });

  listen(UploadImageBill, ({ data: { object_id, object_type } }) => {
    if (!String(object_type).startsWith('TRANSPORT_TRIP_COST_')) return;
    // Photo ids are counted over the pictures of all costs, not per cost.
    const id = nextId(costs.flatMap(({ imgs = [] }) => imgs));
    byId(costs, object_id)?.imgs?.push({ id, image_url: `trips/${object_type}.jpg` });
  });

  // A statement has the id of its trip.
  answer(getStatementsExpense, ({ transport_trip_id }) => ({ success: true, data: statements[transport_trip_id] }));
  answer(getTransportTripExpense, ({ transport_trip_id }) => rowsOf([{ id: transport_trip_id }]));
  answer(updateTransportTripExpense, (total, id) => {
    // A new object is written instead of changing the old one, because `sentBack` is a shared
    // constant. For an open trip the first spread adds nothing.
    statements[id] = { ...statements[id], ...total };
    return { success: true };
  });
}
