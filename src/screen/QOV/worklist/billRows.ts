import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import type { InfoRow } from '@/components/rows/InfoRows';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { DeliveryListStyles as styles } from './DeliveryListStyles';
import { addressOf, areaOf } from './worklist';

type Row = InfoRow<DeliveryWorkItem>;

const timeFormat = 'DD-MM-YYYY HH:mm';

const documents: Row = {
  label: `${localize('chuyenhoanchungtu')}:`,
  value: ({ isreturndoc }) => (isreturndoc === 'N' ? 'Không' : 'Có'),
  style: ({ isreturndoc }) => (isreturndoc === 'N' ? styles.no : styles.yes),
};
/** The bill's own number. */
export const billRow: Row = { label: `${localize('sobill')}:`, value: ({ sobill }) => sobill };
const leftAt: Row = { label: `${localize('ngayxuatkho')}:`, value: ({ ngayxuatkho }) => ngayxuatkho };
const address: Row = { label: `${localize('diachi')}:`, value: addressOf };

/** The rows on a card of the worklist. */
export const worklistRows = (isLate: boolean): Row[] => [
  { label: 'Số DO:', value: ({ docode }) => docode },
  documents,
  {
    label: 'Ngày cam kết trả hàng:',
    value: ({ dateexpected }) => dayText(dateexpected, timeFormat),
    style: isLate && { color: ColorPalette.red },
  },
  { ...leftAt, value: ({ ngayxuatkho }) => dayText(ngayxuatkho, timeFormat) },
  { label: 'Mã người gửi:', value: ({ manguoigui }) => manguoigui },
];

/** The rows on a card among the bills of one receiver. */
export const detailRows: Row[] = [
  billRow,
  { label: `${localize('trangthai')}:`, value: ({ billStatus }) => billStatus },
  documents,
  leftAt,
  address,
  { label: `${localize('phone')}:`, value: ({ sdt }) => sdt, style: styles.link },
];

/** The rows on the sheet of one bill, below its number and its issues. */
export const sheetRows: Row[] = [documents, leftAt, { label: `${localize('khuvuc')}:`, value: areaOf }, address];
