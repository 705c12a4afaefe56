/*
 * Keeps the guest list of a party and answers the lookups and check-ins made against it. The list
 * is created once per call of party and shared by the handlers, so a check-in shows in later
 * lookups and in the returned array.
 */
import { checkinNotYep, checkinYep, getCheckinYep, getCheckinYepId } from '../../src/api/courier/party';
import { colleagues, people } from '../cast';
import type { Answers } from '../frame';

/**
 * Staff are spread over tables 1 to 6. Flags are the numbers 0 and 1; those at n = 1, 4, 7 and so
 * on start checked in.
 */
const createGuests = () => [
  ...[...Object.values(people), ...colleagues.slice(0, 12)].map(({ id, code, name }, n) => ({
    id,
    emp_code: code,
    full_name: name,
    company: 'QOV',
    so_ban: 1 + (n % 6),
    is_checkin: Number(n % 3 === 1),
    is_truc: Number(n % 9 === 4),
  })),
  {
    id: 9001,
    emp_code: '9001',
    full_name: 'Tạ Quang Minh',
    company: 'KHACHHANG',
    org_name: 'Dược phẩm An Khang',
    is_checkin: 0,
  },
  {
    id: 9002,
    emp_code: '9002',
    full_name: 'Lý Thu Trang',
    company: 'KHACHHANG',
    org_name: 'Thời trang Mộc',
    is_checkin: 1,
  },
];

/** The guests of the year-end party. */
export function party({ answer }: Answers) {
  const guests = createGuests();
  const unknown = { success: false, message: 'Không có trong danh sách đăng ký' };

  answer(getCheckinYepId, (_, code) => {
    const data = guests.find(({ emp_code }) => emp_code === code);
    return data ? { success: true, data } : unknown;
  });

  // An empty emp_code matches everybody, and is_check can only narrow the list to guests already
  // in.
  answer(getCheckinYep, ({ emp_code, is_check }) => ({
    success: true,
    data: guests
      .filter((guest) => (!emp_code || guest.emp_code === emp_code) && (!is_check || guest.is_checkin))
      .map((guest) => ({ ...guest, value: String(guest.id), ma_nv: guest.emp_code, ho_ten: guest.full_name })),
  }));

  // The key may be the id or the employee code. A second check-in is refused and changes nothing.
  function letIn(_: unknown, key?: string) {
    const guest = guests.find(({ id, emp_code }) => key === String(id) || key === emp_code);
    if (!guest) return unknown;
    if (guest.is_checkin) return { success: false, message: 'Khách đã checkin trước đó' };
    guest.is_checkin = 1;
    return { success: true };
  }
  answer(checkinYep, letIn);
  answer(checkinNotYep, letIn);

  return guests;
}
