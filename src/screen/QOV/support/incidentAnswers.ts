import type { CsIncidentRecord } from '@/api/courier/incidents';
import { ColorPalette } from '@/constants/tokens';

export type Answer = {
  text: string;
  /** The status in which it is offered, and the one that it leads to. */
  from: string;
  status: 'CS02' | 'CS04' | 'CS05';
  colour: string;
  /** Asked first, with a field for the reason. */
  question?: { title: string; iconName: 'close-circle' | 'check-circle' };
};

const answers: Answer[] = [
  {
    text: 'Từ chối',
    from: 'CS01',
    status: 'CS04',
    colour: ColorPalette.red,
    question: { title: 'Bạn có chắc muốn từ chối sự cố này?', iconName: 'close-circle' },
  },
  { text: 'Xử lý', from: 'CS01', status: 'CS05', colour: ColorPalette.primary },
  {
    text: 'Hoàn tất sự cố',
    from: 'CS05',
    status: 'CS02',
    colour: ColorPalette.primary,
    question: { title: 'Bạn có chắc muốn xác nhận hoàn tất sự cố này?', iconName: 'check-circle' },
  },
];

export const answersTo = ({ ttempcode, ttxuly }: CsIncidentRecord) =>
  ttempcode === 1 ? answers.filter(({ from }) => from === ttxuly) : [];
