/*
 * Tells the shared statement list how to treat statements of documents: what a card shows, which
 * steps it offers, what is asked before a step and what is sent. The rules live in documents.ts:
 * `stepsOf` chooses the steps from the state, and `requestOf` turns a chosen step into the body
 * for the service. The keys of `buttons` and `questions` are names of those steps, so a step
 * renamed there has to be renamed here.
 */
import { updateDocHandover, type DocumentHandover } from '@/api/courier/documentHandovers';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { senderOf } from '../branch';
import { Ends, Fact, StateBadge } from '../parts';
import type { StatementKind } from '../StatementList';
import { StatementScreenStyles as shared } from '../StatementScreenStyles';
import { requestOf, stepsOf } from './documents';

const { primary, warning, white } = ColorPalette;

/**
 * This row and `billCount` serve twice, in `amounts` and among the rows of the card, so label and
 * value agree in both places.
 */
const documentCount: InfoRow<DocumentHandover> = {
  label: 'Số lượng chứng từ:',
  value: ({ qtyDocument }) => qtyDocument,
};
const billCount: InfoRow<DocumentHandover> = { label: 'Số lượng vận đơn:', value: ({ qtyBill }) => qtyBill };

/**
 * `Face` can be named here although it stands further down, since function declarations are
 * hoisted. It reads `rows` when it renders, and by then that constant is set.
 */
export const documentStatements: StatementKind<DocumentHandover> = {
  empty: localize('khongtimthaybangke'),
  codeOf: ({ dochandoverCode }) => dochandoverCode,
  Face,
  stateOf: ({ statusCode }) => statusCode,
  amounts: [documentCount, billCount],
  // The whole row goes along, because the detail screen takes both the code and the state from it
  // and loads just the lines.
  open: (data) => navigate('DetailsDebDoc', { data }),
  stepsOf,
  buttons: {
    transfer: { title: localize('chuyenbangke') },
    close: { title: localize('chotbangke'), color: primary, textColor: white },
    receive: { title: localize('nhanbangke'), color: primary, textColor: white },
    reject: { title: localize('tuchoibangke'), color: warning, textColor: white },
  },
  questions: {
    close: { title: 'Chú ý', text: localize('chotbangkedes') },
    receive: {
      title: 'Xác nhận nhận bảng kê',
      text: 'Sau khi nhận bảng kê, bạn vui lòng lên ERP để cập nhật chứng từ',
    },
    reject: {
      title: 'Xác nhận từ chối nhận bảng kê',
      text: localize('tuchoibangkedes'),
      reason: 'Lý do từ chối bảng kê',
    },
  },
  refusesOwnCode: true,
  async send(send, move, courier) {
    // Every step goes through the same service call and differs in its body alone: a transfer
    // sends Status '02', a rejection '01'. Without a reply the fixed text stands in for the
    // service's message.
    const reply = await send(updateDocHandover, requestOf(move, senderOf(courier)));
    return reply ? reply.ReturnMessage : 'Cập nhật thành công!';
  },
};

const rows: InfoRow<DocumentHandover>[] = [
  { label: 'Ngày tạo:', value: ({ created }) => dayText(created) },
  { label: 'Nhân viên nhận:', value: ({ bPartnerReceive }) => bPartnerReceive },
  { label: 'Nhân viên giao:', value: ({ bPartnerHandle }) => bPartnerHandle },
  documentCount,
  { label: 'Số lượng chứng từ đã nhận:', value: ({ qtyDocumentReceived }) => qtyDocumentReceived },
  billCount,
];

function Face({ row }: { row: DocumentHandover }) {
  return (
    <>
      <Ends>
        <Fact label="Mã bảng kê" value={row.dochandoverCode} style={shared.title} />
        <StateBadge name={row.status} code={row.statusCode} />
      </Ends>
      <InfoRows item={row} rows={rows} />
      <Fact label="Ghi chú" value={row.description} style={shared.note} />
    </>
  );
}
