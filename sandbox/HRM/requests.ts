/*
 * Serves the forms with which employees ask for leave, overtime, duty and missing punches. New
 * requests pass through `create`, which appends them as waiting to the shared records; lists and
 * changes go through `ownRequests` and `updateRequest`, which keep to the asker's own. The monthly
 * timekeeping list joins computed attendance with the supplements filed for it. Approved requests
 * then show up in the figures.
 */
import dayjs from 'dayjs';

import {
  createAddTimeKeeping,
  getAddTimeKepping,
  getTimeKeepingListByMonth,
  updateAddTimeKeepingId,
} from '../../src/api/hr/cardSwipes';
import { createDuty } from '../../src/api/hr/duties';
import { fetchReasonList } from '../../src/api/hr/hrRequests';
import { createLeaves, fetchTypeList, getLeaveList, getListEmpReplace, updateLeaves } from '../../src/api/hr/leaves';
import { createOt, getHolidays, overTimeBonus, updateOt, type OvertimeRequestRecord } from '../../src/api/hr/overtime';
import { uploadFileTicketCs } from '../../src/api/tickets/ticketUploads';
import { convertH2M } from '../../src/utils/durations';
import { people } from '../cast';
import { asker, type Answers } from '../frame';
import { attendanceIn } from './figures';
import { leaveTypes, requestBy, reversed, type HrData } from './records';
import { good, ownRequests, updateRequest } from './timekeeping';

/**
 * Ids and codes such as 11 "GD", 31 "HT" and 51 "QCC" also stand in the requests that `live`
 * writes, so both places have to agree.
 */
const reason = (id: number, reason_code: string, reason_name: string) => ({ id, reason_code, reason_name });
const family = reason(11, 'GD', 'Việc gia đình');
const forgot = reason(51, 'QCC', 'Quên chấm công');

/** By their type; those for leave by the type of leave. */
const reasons: Record<string, (typeof family)[]> = {
  PN: [family, reason(12, 'DL', 'Du lịch, nghỉ ngơi'), reason(13, 'KB', 'Khám bệnh')],
  KL: [family, reason(14, 'HOC', 'Đi học, đi thi'), reason(15, 'NT', 'Chăm sóc người thân')],
  reject_leave: [reason(21, 'TNS', 'Thiếu nhân sự'), reason(22, 'BG', 'Báo nghỉ quá gấp')],
  over_time: [reason(31, 'HT', 'Xử lý hàng tồn'), reason(32, 'CD', 'Mùa cao điểm'), reason(33, 'KK', 'Kiểm kê kho')],
  reject_over_time: [reason(41, 'KCT', 'Không cần thiết'), reason(42, 'VG', 'Vượt số giờ cho phép')],
  add_timekeeping: [forgot, reason(52, 'CT', 'Đi công tác'), reason(53, 'LM', 'Lỗi máy, lỗi mạng')],
};

/**
 * An unlisted status yields no name.
 */
const statusNames: Record<string, string> = { P: 'Chờ duyệt', A: 'Đã duyệt', R: 'Từ chối', D: 'Đã huỷ' };

/**
 * Dividing minutes by 6, rounding and dividing by 10 gives hours to one decimal: 120 minutes make
 * 2, and 100 make 1.7.
 */
const hoursOf = ({ hour_start, hour_end }: Partial<OvertimeRequestRecord>) => ({
  total_hour: Math.round((convertH2M(hour_end) - convertH2M(hour_start)) / 6) / 10,
});

/** What employees ask for, and the lists that their forms choose from. */
export function requests({ answer }: Answers, data: HrData) {
  answer(fetchTypeList, () => good(Object.values(leaveTypes)));
  // The narrower type wins when both are given, so leave finds its reasons under "PN" or "KL". An
  // unknown type gets an empty list.
  answer(fetchReasonList, ({ reason_type, sub_reason_type }) => good(reasons[sub_reason_type ?? reason_type] ?? []));
  // Nobody can stand in for themselves: the empty array makes `flatMap` drop the asker, while an
  // object is kept as one entry.
  answer(getListEmpReplace, () =>
    good(
      Object.values(people).flatMap(({ code, name }) =>
        code === asker().code ? [] : { emp_code: code, full_name: name },
      ),
    ),
  );
  // Next year's dates are included, so a form filled in during December also knows 1 January. They
  // are written day first, such as "30-04-2025".
  answer(getHolidays, () => {
    const year = dayjs().year();
    return good([year, year + 1].flatMap((one) => ['01-01', '30-04', '01-05', '02-09'].map((day) => `${day}-${one}`)));
  });
  answer(overTimeBonus, ({ type_ot_id }) => good({ bonus_name: { 1: 'X1.5', 2: 'X2', 3: 'X3' }[type_ot_id] }));
  // No file is kept, only a path is returned. The counter makes it differ even when the same file
  // name is sent twice.
  answer(uploadFileTicketCs, ({ object_type, fileName }) => good(`hrm/${object_type}/${++data.lastId}-${fileName}`));

  /** The session says who asks, whatever the request does. */
  function create<Request>(list: Request[], asked: Omit<Request, 'id'>) {
    const request = requestBy(data, asker(), 'P', dayjs().format('YYYY-MM-DD'));
    const now = dayjs().format('YYYY-MM-DD HH:mm:ss');
    // The order of the spreads enforces the rule above: id, status and employee from `requestBy`
    // replace whatever was sent. The real time then replaces the fixed 07:30.
    list.push({ ...asked, ...request, created_at: now, updated_at: now } as Request);
    return { success: true };
  }
  answer(createLeaves, (asked) => create(data.leaves, asked));
  // The total is computed from the hours and overrides one sent along.
  answer(createOt, (asked) => create(data.overtime, { ...asked, ...hoursOf(asked) }));
  answer(createDuty, (asked) => create(data.duties, asked));
  answer(createAddTimeKeeping, (asked) => create(data.supplements, asked));

  answer(getLeaveList, (filter, employee) =>
    good(ownRequests(data.leaves, filter, ({ start_at }) => start_at, employee)),
  );
  // Only here the service adds a time to the day, and says when a request was changed, not when it was made.
  answer(getAddTimeKepping, (filter, employee) =>
    good(
      ownRequests(data.supplements, filter, ({ date }) => date, employee).map(({ created_at: _, ...request }) => ({
        ...request,
        date: `${request.date}T00:00:00.000Z`,
      })),
    ),
  );
  answer(updateLeaves, (changed, id) => updateRequest(data.leaves, changed, id));
  // The total follows the new hours. For approved overtime it is dropped again, since
  // `updateRequest` then copies only the punch times.
  answer(updateOt, (changed, id) => updateRequest(data.overtime, { ...changed, ...hoursOf(changed) }, id));
  answer(updateAddTimeKeepingId, (changed, id) => {
    // Unlike other requests, a rejected supplement can be sent again.
    const own = data.supplements.find((one) => String(one.id) === id && one.emp_code === asker().code);
    // This has to happen before `updateRequest`, which turns down a request that is still
    // rejected.
    if (own?.status === 'R' && changed.status === 'P') own.status = 'P';
    return updateRequest(data.supplements, { ...changed, updated_at: dayjs().format('YYYY-MM-DD HH:mm:ss') }, id);
  });

  // `month` needs two digits, because the days built from it are compared as strings with those of
  // the punches.
  answer(getTimeKeepingListByMonth, ({ year, month }) => {
    const days = attendanceIn(data, asker(), `${year}-${month}`).flatMap(
      ({ day, shift, checkIn, checkOut, isLate }) => {
        // With several supplements for a day, the one filed last is shown, whatever its status.
        const child = data.supplements.filter(({ emp_code, date }) => emp_code === asker().code && date === day).at(-1);
        // Today is left out, since the check-out may still come. A day without a check-in is not
        // reported as lacking one either.
        const lacksCheckOut = checkIn && !checkOut && dayjs().isAfter(day, 'day');
        // Only days with something to explain or already explained are listed.
        if (!child && !lacksCheckOut && !isLate) return [];
        return {
          moment: reversed(day),
          note: isLate ? 'Đi trễ' : 'Thiếu giờ ra',
          checkIn: checkIn && `${day} ${checkIn}`,
          checkOut: checkOut && `${day} ${checkOut}`,
          from_hour: shift.from_hour,
          to_hour: shift.to_hour,
          reason: forgot,
          child: child && { ...child, status_name: statusNames[child.status ?? ''] },
        };
      },
    );
    // The list sits one level deeper than in most answers, under `data.data`.
    return good({ data: days });
  });
}
