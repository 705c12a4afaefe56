import { numberWithCommas, numberWithCommasDot } from '@/utils/numbers';

// The service has no figures about the work of drivers yet. These stand in their places, for every driver and month.

export const sampleListFigures = { withTrip: '-', withoutTrip: '-', tripsDone: '15' };

export const samplePerformance = {
  onTime: '97%',
  tiles: [
    { title: 'Số chuyến hoàn tất', figure: numberWithCommas(26), trend: 'increase', percent: 20 },
    { title: 'TL hàng đã chuyển (Kg)', figure: numberWithCommasDot(546000), trend: 'increase', percent: 20 },
    { title: 'Lương chuyến (Vnđ)', figure: numberWithCommas(6000000), trend: 'decrease', percent: 20 },
    { title: 'Phí phạt (Vnđ)', figure: numberWithCommas(589000), trend: 'equal', percent: 20 },
  ],
} as const;

export const sampleCurrentTrip = {
  'Mã chuyến xe:': '',
  'TL đang vận chuyển (Kg):': '-',
  'TL còn trống (Kg):': '-',
  'Trạm đã đi qua:': '-',
  'Ngày hoàn tất (Dự kiến):': '-',
};
