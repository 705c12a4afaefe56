/*
 * Lets employees register for shifts and shows the registrations to them and their managers. Each
 * is a copy of a shift with its own id, employee, day and status; it starts as "P" and is settled
 * through `decide`. Only an approved one changes the shift that attendance is measured against.
 */
import dayjs from 'dayjs';

import { approveShift, createShift, fetchShiftMonth, getShift, updateShift } from '../../src/api/hr/shifts';
import { personOf } from '../cast';
import { asker, type Answers } from '../frame';
import { decide, employeeOf, team } from './approvals';
import { reversed, shifts, type HrData } from './records';
import { good } from './timekeeping';

const refused = (message: string) => ({ success: false, message });

/** The shifts that employees choose and managers approve. */
export function roster({ answer }: Answers, data: HrData) {
  // `Number` lets ids match whether they arrive as text or as numbers.
  const shiftOf = (id: unknown) => shifts.find((shift) => shift.id === Number(id));

  answer(getShift, () => good([...shifts]));

  answer(fetchShiftMonth, ({ time0, time1, emp_code, status }) => {
    // An employee code narrows the answer to one person, and an unknown code falls back to the
    // asker. Without a code it covers the team.
    const months = (emp_code ? [personOf(emp_code) ?? asker()] : team()).map((person) => {
      const manager = personOf(person.manager);
      // Year-first strings sort like dates, day-first ones don't: "20-01-2024" would come after
      // "05-02-2024". Both ends are included.
      const shift_data = data.roster
        .filter((one) => one.emp_code === person.code && reversed(one.day) >= time0 && reversed(one.day) <= time1)
        .map((one) => ({ ...one, current_aprove_code: manager?.code, current_aprove_name: manager?.name }));
      return { ...employeeOf(person), time0, time1, department_id: 7, sub_department_id: 71, shift_data };
    });
    // The status picks people, not registrations: whoever has one match keeps the whole list.
    return good(months.filter(({ shift_data }) => !status || shift_data.some((one) => one.status === status)));
  });

  // A new registration takes the place of the day's earlier one.
  answer(createShift, ({ shift_id, time: [first, last] }) => {
    const shift = shiftOf(shift_id);
    if (!shift) return refused('Không tìm thấy ca làm việc');
    const { code } = asker();
    for (let date = dayjs(first); !date.isAfter(last); date = date.add(1, 'day')) {
      const day = date.format('DD-MM-YYYY');
      // This replaces the array itself, so other code must reach it through `data.roster` and not
      // hold on to the old one. Even an approved choice gives way to a waiting one.
      data.roster = data.roster.filter((one) => one.emp_code !== code || one.day !== day);
      data.roster.push({ ...shift, id: ++data.lastId, emp_code: code, day, status: 'P' });
    }
    return { success: true, message: 'Đăng ký ca làm việc thành công' };
  });

  answer(updateShift, (changes) => {
    for (const { id, shift_id } of changes) {
      const registration = data.roster.find((one) => one.id === id && one.emp_code === asker().code);
      const shift = shiftOf(shift_id);
      if (!shift) return refused('Không tìm thấy ca làm việc');
      // An id that isn't among the asker's registrations ends here too, as its status is
      // undefined.
      if (registration?.status !== 'P') return refused('Yêu cầu đã được xử lý, không thể thay đổi');
      // The shift brings its own id, so the registration's is put back last.
      Object.assign(registration, shift, { id });
    }
    return { success: true, message: 'Cập nhật ca làm việc thành công' };
  });

  answer(approveShift, (decision) => decide(data.roster, decision));
}
