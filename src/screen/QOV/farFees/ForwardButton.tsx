/*
 * Confirms a statement and sends it to its next stage. At dispatch a sheet first offers a choice
 * of head of operations; at other stages the question comes straight away. The lines on screen are
 * remembered when the process begins, and the forward is made against them, so that it rests on
 * the totals the user saw. Success reloads the lines and leaves the screen.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { GetBPartnerInfoByDepartmentParent, type FarFeeLineRecord, type FeeStatementRow } from '@/api/courier/farFees';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
import { ActionButton } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';
import { askedBy, isHolder, notYours, totalsOf } from './fees';
import { passedOn } from './records';

const operations = ['QOV113', 'QOV347', 'QOV349', 'QOV350'];

/**
 * Exported so that other buttons that finish something can look the same; it is spread into
 * ActionButton.
 */
export const finishButton = { title: 'Hoàn tất', color: '#38C173', textColor: ColorPalette.white };

type Props = {
  statement: FeeStatementRow;
  lines: FarFeeLineRecord[];
  /** The lines as they are now. */
  current: () => Promise<FarFeeLineRecord[] | undefined>;
  isTPVH: boolean;
  /**
   * Turns the button grey and takes its press away, so begin() cannot run.
   */
  isLocked: boolean;
  onDone: () => void;
};

/** Passes a statement on: from dispatch to a head of operations, if one is chosen, else to accounting. */
export function ForwardButton({ statement, lines, current, isTPVH, isLocked, onDone }: Props) {
  const courier = useCourier();
  // Only the first word of OrgCode is asked for: 'A1 B2' gives 'A1', and a missing code gives an
  // empty string. Without a courier nothing is requested.
  const heads = useOptions(
    GetBPartnerInfoByDepartmentParent,
    courier && [{ OrgCode: courier.OrgCode?.split(' ')[0] ?? '', DepartmentValue: operations, pageQuery: 1 }],
    ({ Data }) => Data?.Details,
    { warns: true },
  );
  // No head is a valid choice and means accounting.
  const [head, setHead] = useState<{ Name: string; Value: string }>();
  const search = useState('');
  const [isChoosing, setChoosing] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const { mabangke: code, matrangthai: status } = statement;
  const isAtDispatch = status === '06';
  // Built from the statement and the same query part that the list of statements uses, so both
  // speak of the same role and partner.
  const make = useMake(passedOn(statement, askedBy(courier?.partnerId ?? '', isTPVH)));
  const [seen, setSeen] = useState(lines); // beneath the questions they may load anew
  // The two fee totals stand for the whole set of lines here. They are formatted as the user sees
  // them, each computed from the lines passed in.
  const fees = useChange<FarFeeLineRecord[]>({
    read: current,
    rows: [
      { label: 'Tổng phí đề nghị', value: (now) => formatCurrency(totalsOf(now).fee) },
      { label: 'Tổng phí duyệt', value: (now) => formatCurrency(totalsOf(now).approvedFee) },
    ],
  });

  function begin() {
    // Taken at every start; the initial state alone would still hold the lines of the first
    // render, which may have been empty.
    setSeen(lines);
    // Away from dispatch there is nobody to choose, so only the question is asked.
    if (!isAtDispatch) return setAsking(true);
    if (heads.error) heads.reload(); // without them the statement could only go to accounting
    setChoosing(true);
  }

  const [forward, isForwarding] = useAction(async ({ leave }) => {
    // Holding the statement is demanded at dispatch only. The check comes before anything is
    // closed or sent.
    if (isAtDispatch && !isHolder(statement, courier?.partnerId)) return showErrorMessage(notYours);
    setAsking(false);
    setChoosing(false);
    // With a head the status is '10' and his code goes along; without one it is '02' and the code
    // is undefined. The head is set only in the sheet, which begin() opens only at dispatch, so a
    // forward from a later stage goes out as '02'.
    const body = { ControlCodFeeCode: code, Status: head ? '10' : '02', BpartnerCodeTPVH: head?.Value } as const;
    // The body does not depend on the lines; they are passed so that the change can be judged by
    // their totals.
    await fees.make(make, seen, () => [body]);
    showSuccessMessage('Cập nhật thành công');
    // Reached only if the forward went through; an error thrown above skips the message, the
    // reload and the leaving.
    onDone();
    leave(undefined, 600);
  });

  // Pressing the finish button lays the question over the sheet without closing it, so the chosen
  // head is still there if the question is declined.
  return (
    <>
      <ActionButton
        title="Xác nhận"
        {...(isLocked && { color: '#808A94', textColor: ColorPalette.white })}
        onPress={isLocked ? undefined : begin}
      />
      <ModalizeBottom visible={isChoosing} label="Chọn TPVH" style={shared.sheet} onClose={() => setChoosing(false)}>
        <PickField
          label="Chọn TPVH"
          search="Tìm kiếm"
          searchState={search}
          value={head?.Name}
          options={heads}
          textOf={({ Name }) => Name}
          isChosen={({ Value }) => Value === head?.Value}
          onPick={setHead}
          onClear={() => setHead(undefined)}
        />
        <Text style={shared.label}>Chú ý: Nếu không chọn TPVH, bảng kê sẽ được chuyển sang Kế Toán duyệt</Text>
        <View style={shared.buttons}>
          <ActionButton {...finishButton} onPress={() => setAsking(true)} />
        </View>
      </ModalizeBottom>
      <AgreeCancelDialog
        visible={isAsking}
        onClose={setAsking}
        onConfirm={forward}
        title="Chú ý"
        text="Bạn có muốn xác nhận bảng kê này?"
      />
      <LoadingOverlay isLoading={isForwarding} />
    </>
  );
}
