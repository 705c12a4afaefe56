/*
 * Finishes a code from a footer button, in steps: check, warn, ask, complete. `check` submits the
 * field, waits for the scans of the place, and then looks for missing stamps and unanswered scans.
 * If there are any, a notice comes first, and accepting it takes `question` from 'coming' to
 * 'asked'; otherwise the question opens at once. `complete` compares the unanswered scans with
 * those that `check` found, and goes back to `check` when a new one has turned up.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { checkCodeWH_QOV } from '@/api/courier/warehouseCodes';
import { completedScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { LostScans } from '@/components/capture/LostScans';
import { forgetScans, lostScans, scansEnded, settleScans, type Place } from '@/components/capture/scans';
import { useAction, useAsk } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { codesComeFirst } from '@/components/fields/scanner';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import type { XnkCodeParams } from '../codes/xnk';
import { warnInText } from '../shared/feedback';
import { ScanButton } from '../shared/ScanButton';
import { ModalNotifyPackage, ModalSuccess } from '../shared/sheets';
import { missingStamps, type MissingStampSummary, type ScannedItemsReply } from './scannedItems';

type Props = {
  code: XnkCodeParams;
  place: Place;
  /** What was scanned and has got no answer yet. */
  lost: string[];
  /** What the code holds. */
  list: { data?: ScannedItemsReply; current: () => Promise<ScannedItemsReply | undefined> };
  /** Sends the code that is still in the field, and answers whether it has gone. */
  submitField: () => boolean;
};

/** What the code would be closed without. */
type Left = { lost: string[]; stamps: MissingStampSummary };

/** Completes a code, judged by what it holds once every scan has ended. */
export function Completion({ code, place, lost, list, submitField }: Props) {
  const androidKey = useUser('Scan')?.AndroidKey ?? '';
  const [left, setLeft] = useState<Left>();
  const [question, setQuestion] = useState<'coming' | 'asked'>();
  // Holds the unanswered scans that `check` found last. Nothing is drawn from it, so a ref is
  // enough.
  const named = useRef<string[]>([]);

  const [check, isChecking] = useAsk(async () => {
    // False means that the bill still waits for its partner code; completing has to be pressed
    // again after that.
    if (!submitField()) return;
    await settleScans(place);
    // Read after the scans have settled, or a stamp that was just sent could count as missing. No
    // reply, no `Data` and an empty `Data` all end in the message below.
    const items = (await list.current()) ?? {};
    if (!items.Data?.length) return showErrorMessage('Không thể hoàn thành khi chưa có đơn kiện !');
    const stamps = missingStamps(items);
    named.current = lostScans(place);
    if (stamps.total > 0 || named.current.length > 0) setLeft({ lost: named.current, stamps });
    else setQuestion('asked');
  });

  // Both sheets have their "Đồng ý" in one place: a double tap must not answer the second.
  useEffect(() => {
    if (question !== 'coming') return;
    const timer = setTimeout(() => setQuestion('asked'), 1000);
    // Clears the timer when `question` changes or the component goes, so no late tick opens the
    // question.
    return () => clearTimeout(timer);
  }, [question]);

  const { change } = useChange<{ Status?: string }>({
    read: () => checkCodeWH_QOV({ Value: code.value, androidKey }),
    restsOn: ({ Status = '' }) => ['CMP', 'ITS'].includes(Status), // a transfer may be on its way already
    isJudged: true,
  });
  const [complete, isCompleting] = useAction(async ({ leave }) => {
    setQuestion(undefined);
    if (codesComeFirst()) return;
    await scansEnded(place);
    // With ['A'] named and ['A', 'B'] unanswered now, B is news to the user, so the check runs
    // again. If A has been answered meanwhile, nothing is new and completing goes on.
    if (lostScans(place).some((one) => !named.current.includes(one))) return check();
    try {
      await change(completedScannedWarehouse_QOV, () => [{ WHOperationID: code.OLB_WH_Operation_ID, androidKey }], {});
      // Reached only when the change went through. If it throws, the scans are kept and the user
      // stays here with the warning.
      forgetScans(place);
      showSuccessMessage('Xử lý thành công !');
      leave();
    } catch (error) {
      warnInText(error);
    }
  });

  function accept() {
    setLeft(undefined);
    setQuestion('coming');
  }

  return (
    <>
      <View style={styles.foot}>
        <LostScans codes={lost} />
        <ScanButton title="Hoàn thành" look={list.data?.Data?.length ? 'navy' : 'grey'} onPress={check} />
      </View>
      {left && <ModalNotifyPackage visible {...noticeOf(left)} onClose={() => setLeft(undefined)} onPress={accept} />}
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

/**
 * One lost scan and two missing stamps give "Chưa ghi nhận (1), Thiếu tem kiện (2)". The text then
 * speaks of the lost scan, and the lines name the lost codes before the stamps.
 */
function noticeOf({ lost, stamps }: Left) {
  const titles = [
    lost.length > 0 && `Chưa ghi nhận (${lost.length})`,
    stamps.total > 0 && `Thiếu tem kiện (${stamps.total})`,
  ];
  return {
    title: titles.filter(Boolean).join(', '),
    text:
      lost.length > 0
        ? 'Có mã đã quét nhưng chưa được ghi nhận, bạn vẫn muốn hoàn thành mã này ?'
        : 'Tem kiện bị thiếu, bạn vẫn muốn hoàn thành mã này ?',
    lines: [...lost, ...stamps.data.map(({ bill, value }) => `${bill} (${value})`)],
  };
}

const styles = StyleSheet.create({ foot: { flex: 1, gap: 8 } });
