/*
 * Holds the two-level catalogue of support requests, types with their kinds, and looks it up by
 * the id of a kind, giving either the kind itself or the type above it.
 */
import type { Id } from '../../src/api/client/engine';
import type { SupportRequestKind, SupportRequestType } from '../../src/api/tickets/supportRequests';
import { people } from '../cast';

const named = (id: number, name: string) => ({ id, name, value: name });
const kind = (id: number, name: string, more?: Partial<SupportRequestKind>) => ({
  ...named(id, name),
  request_code: `YC${id}`,
  ...more,
});

const emp_approval = `${people.manager.code}-${people.manager.name}`;
const it = { group_id: 1, group_name: 'Hỗ trợ IT', emp_approval };
const accounting = { group_id: 2, group_name: 'Kế toán công nợ' };

/** What couriers may ask the support for. */
export const requestTypes: SupportRequestType[] = [
  {
    ...named(1, 'Ứng dụng và thiết bị'),
    details: [kind(11, 'Tài khoản đăng nhập', it), kind(12, 'Máy in, máy quét', it)],
  },
  { ...named(2, 'Công nợ'), details: [kind(21, 'Đối soát COD', accounting), kind(22, 'Điều chỉnh cước', accounting)] },
  { ...named(3, 'Hành chính'), details: [kind(31, 'Vật tư đóng gói'), kind(32, 'Đồng phục', { emp_approval })] },
];

/**
 * The id may come as text, hence Number. Without an id it becomes NaN, which equals nothing, so
 * the result is undefined.
 */
export const kindOf = (id?: Id) =>
  requestTypes.flatMap(({ details = [] }) => details).find((one) => one.id === Number(id));

/**
 * Kind 12 leads to type 1, for instance.
 */
export const typeOfKind = (id?: Id) =>
  requestTypes.find(({ details }) => details?.some((one) => one.id === Number(id)));
