/*
 * Shows each position of a recruitment ticket on a card of its own, with a button that opens the
 * job description in a sheet. There is one sheet for all cards, drawn outside the strip, and the
 * state says whose description it holds.
 */
import { useState } from 'react';

import { linesOf, type TicketOf } from '@/api/tickets/tickets';
import type { RecruitmentPosition } from '@/api/tickets/ticketValues';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { CardStrip } from '../../shared/Block';
import { joined } from '@/utils/joined';
import { TextButton } from '../../shared/links';
import { TextSheet } from '../../shared/TextSheet';
import { TicketDetailStyles } from '../../shared/TicketDetailStyles';

/**
 * Both texts are built first and job_reason then picks one by key. With job_reason 1 and
 * new_recruit_type "1" the result is "Tuyển mới trong định biên"; any other recruit type, an
 * absent one included, gives "ngoài định biên". A job_reason other than 1 or 2 gives undefined.
 */
function reasonOf({ job_reason, new_recruit_type, replace_user }: RecruitmentPosition) {
  const headcount = Number(new_recruit_type) === 1 ? 'trong định biên' : 'ngoài định biên';
  return { 1: `Tuyển mới ${headcount}`, 2: `Tuyển thay thế nhân viên: ${replace_user ?? ''}` }[job_reason ?? 0];
}

const rows: InfoRow<RecruitmentPosition>[] = [
  {
    label: 'Vị trí công việc:',
    value: (job) => joined(job.job_vacancies_name, job.job_level_desc, job.job_department_name),
    isLong: true,
    style: TicketDetailStyles.title,
  },
  { label: 'Số lượng đề nghị:', value: (job) => job.job_quantity, missing: '0' },
  { label: 'Đã tuyển:', value: (job) => job.qtyRecruitment, missing: '0' },
  { label: 'Bằng cấp:', value: (job) => job.job_education_name },
  { label: 'Độ tuổi:', value: (job) => job.age_range },
  { label: 'Chi nhánh:', value: (job) => job.city_location_name },
  { label: 'Phòng ban:', value: (job) => job.job_department_name },
  { label: 'Lý do tuyển:', value: reasonOf, isLong: true },
];

export function DetailedRecruitment({ ticketData }: { ticketData: TicketOf<'recruitment'> }) {
  // Holds the position itself instead of a flag, so undefined means that the sheet is closed.
  const [opened, setOpened] = useState<RecruitmentPosition>();

  return (
    <>
      <CardStrip
        items={linesOf(ticketData)}
        renderItem={(job) => (
          <>
            <InfoRows item={job} rows={rows} />
            <TextButton text=" Mô tả công việc" onPress={() => setOpened(job)} />
          </>
        )}
      />
      {opened && <TextSheet title="Mô tả công việc" text={opened.job_desc} onClose={() => setOpened(undefined)} />}
    </>
  );
}
