import { useEffect, useState } from 'react';

import { checkCodeWH_QOV } from '@/api/courier/warehouseCodes';
import { completedScannedWarehouse_QOV, getListScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { unlessStored } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import type { XnkCodeParams } from '../codes/xnk';
import { warnInText } from '../shared/feedback';
import { ScanButton } from '../shared/ScanButton';
import { ModalNotifyPackage, ModalSuccess } from '../shared/sheets';
import { missingStamps, type MissingStampSummary, type ScannedItemsReply } from './scannedItems';
import { scansEnded } from './scanRoad';

type Props = {
  code: XnkCodeParams;
  list: { data?: ScannedItemsReply; isLoading: boolean; error: unknown };
  /** Sends the code that is still in the field, and answers whether it has gone. */
  submitField: () => boolean;
};

/** A transfer that has been completed may be on its way already. */
const unlessCompleted = (Value: string, androidKey: string) =>
  unlessStored(async () => ['CMP', 'ITS'].includes((await checkCodeWH_QOV({ Value, androidKey })).Status ?? ''));

/** Completes a code, judged by what it holds once every scan has ended. */
export function Completion({ code, list, submitField }: Props) {
  const androidKey = useUser('Scan')?.AndroidKey ?? '';
  const [missing, setMissing] = useState<MissingStampSummary>();
  const [question, setQuestion] = useState<'coming' | 'asked'>();

  const [check, isChecking] = useAction(async () => {
    if (!submitField()) return;
    const hasWaited = await scansEnded(code.value);
    const listed = hasWaited || list.isLoading || list.error ? undefined : list.data;
    const items = listed ?? (await getListScannedWarehouse_QOV({ OLBWHOperationValue: code.value }));
    if (!items.Data?.length) return showErrorMessage('Không thể hoàn thành khi chưa có đơn kiện !');
    const summary = missingStamps(items);
    if (summary.total > 0) setMissing(summary);
    else setQuestion('asked');
  });

  // Both sheets have their "Đồng ý" in one place: a double tap must not answer the second.
  useEffect(() => {
    if (question !== 'coming') return;
    const timer = setTimeout(() => setQuestion('asked'), 1000);
    return () => clearTimeout(timer);
  }, [question]);

  const [complete, isCompleting] = useAction(async ({ leave }) => {
    setQuestion(undefined);
    await scansEnded(code.value);
    try {
      await completedScannedWarehouse_QOV({ WHOperationID: code.OLB_WH_Operation_ID, androidKey }).catch(
        unlessCompleted(code.value, androidKey),
      );
      showSuccessMessage('Xử lý thành công !');
      leave();
    } catch (error) {
      warnInText(error);
    }
  });

  function accept() {
    setMissing(undefined);
    setQuestion('coming');
  }

  return (
    <>
      <ScanButton inRow title="Hoàn thành" look={list.data?.Data?.length ? 'navy' : 'grey'} onPress={check} />
      {missing && (
        <ModalNotifyPackage
          visible
          title={`Thiếu tem kiện (${missing.total})`}
          text="Tem kiện bị thiếu, bạn vẫn muốn hoàn thành mã này ?"
          lines={missing.data.map(({ bill, value }) => `${bill} (${value})`)}
          onClose={() => setMissing(undefined)}
          onPress={accept}
        />
      )}
      <ModalSuccess
        visible={question === 'asked'}
        title="Bạn có muốn hoàn tất toàn bộ túi kiện ?"
        titleLeft="Xem lại"
        titleRight="Đồng ý"
        onClose={() => setQuestion(undefined)}
        onPressRight={complete}
      />
      <LoadingOverlay isLoading={isChecking || isCompleting} />
    </>
  );
}
