/*
 * Shows the work inside one code: a field for bills, the list of what the code holds, and the
 * footer that completes it. A bill goes from the field through `scan` to `take`, and its outcome
 * comes back through `tell`, which may add it to the error tab. Answers to scans that were kept
 * from before come through `tellLate` instead. `isScanning` switches between the folded and the
 * open list, and `showsList` mirrors it for answers that arrive later. A code that is not `isEdit`
 * shows only its list.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getListScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { LostScans } from '@/components/capture/LostScans';
import { scansEnded, type Tell } from '@/components/capture/scans';
import { useLostScans } from '@/components/capture/useLostScans';
import { useLoad } from '@/components/data/useLoad';
import { tellLateChange } from '@/components/data/useVisits';
import { MyHeader } from '@/components/headers/MyHeader';
import type { ScreenProps } from '@/navigation/params';
import { leaveFocus } from '@/platform/focus';
import { ifRefused, telling, warnInText } from '../shared/feedback';
import { ScanButton } from '../shared/ScanButton';
import { ScanScreen } from '../shared/ScanScreen';
import { ScanText } from '../shared/ScanText';
import { ScanDeviceSetting, useScanDevice } from '../shared/useScanDevice';
import { BillField, type BillFieldHandle } from './BillField';
import { Completion } from './Completion';
import { tellTyped, type ScanOutcomeEntry } from './outcomes';
import { tabsOf } from './scannedItems';
import { ScannedTabs } from './ScannedTabs';
import { outcomeOf, placeOf, take, type Outcome } from './scanRoad';
import { titles } from './titles';
import { useDelayCases } from './useDelayCases';

/**
 * Made once outside the component, so that the loader stays the same function from one render to
 * the next.
 */
const loadItems = telling(getListScannedWarehouse_QOV, ifRefused(warnInText));

/** The work inside one code. Whoever has a scanner begins with the list folded away, and it is not loaded then. */
export default function ImportWarehouseQOV({ route: { params: code } }: ScreenProps<'ImportWarehouseQOV'>) {
  const [device] = useScanDevice();
  const hasScanner = code.isEdit && device === ScanDeviceSetting.scanner;
  // `hasScanner` sets only the first value. Afterwards focusing the field folds the list, if there
  // is a scanner, and `showList` opens it.
  const [isScanning, setScanning] = useState(hasScanner);
  const [errors, setErrors] = useState<ScanOutcomeEntry[]>([]);
  const [tab, setTab] = useState(0);
  const field = useRef<BillFieldHandle>(null);
  useDelayCases();
  const list = useLoad(loadItems, [{ OLBWHOperationValue: code.value }], { silent: true });

  const navigation = useNavigation();
  const title = titles[code.Type]?.[code.isEdit ? 'open' : 'closed'];
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  // An answer meets the screen as it is by then.
  const showsList = useRef(false);
  // The cleanup also runs when the screen goes, so an answer that comes after that finds
  // `showsList` false and reloads nothing.
  useLayoutEffect(() => {
    showsList.current = !isScanning;
    return () => void (showsList.current = false);
  }, [isScanning]);

  function tell(bill: string, outcome: Outcome, isLate?: boolean) {
    const entry = tellTyped(bill, outcome, isLate);
    // A bill is listed once, with its first error. The check is made on the state as it is by
    // then, since several answers can come between two renders.
    if (entry) setErrors((listed) => (listed.some((other) => other.bill === bill) ? listed : [...listed, entry]));
  }

  const place = placeOf(code);
  const tellLate: Tell = (scanned, refusal) => {
    if (refusal) tell(scanned.code, outcomeOf(refusal), true);
    else if (showsList.current) list.reload();
    // Tells the caller whether the list was there to show the result. While it is folded away, a
    // refused bill has to be named in a message.
    return showsList.current;
  };
  const lost = useLostScans(place, tellLate);

  // The camera may have been left before its last answers.
  const isFocused = useIsFocused();
  const reload = useEffectEvent(list.reload);
  const ended = useEffectEvent(() => scansEnded(place));
  // Runs when the screen gets the focus or the code changes. The list is loaded again only if
  // there were scans to wait for.
  useEffect(() => {
    if (isFocused) void ended().then((scans) => scans.length > 0 && reload());
  }, [isFocused, code.value]);

  // The bill that was submitted last. If A and then B are sent and A is refused, A differs from
  // the bill in hand and is told as late; B is not.
  const inHand = useRef('');
  async function scan(bill: string, partnerCode?: string) {
    inHand.current = bill;
    const outcome = await take(place, { code: bill, partnerCode });
    // The answer came while another screen, such as the camera, had the focus.
    if (outcome.kind === 'taken' && !navigation.isFocused()) tellLateChange();
    tell(bill, outcome, inHand.current !== bill);
    // Unanswered and refused bills reload the list too, not just taken ones; for other kinds it
    // stays as it is.
    if (showsList.current && ['taken', 'refused', 'unanswered'].includes(outcome.kind)) list.reload();
  }

  function showList() {
    // Submits before the focus is dropped. The field is then empty and its blur sends nothing
    // more, unless the bill waits for its partner code.
    field.current?.submit();
    leaveFocus();
    setScanning(false);
    list.reload();
  }

  const errorTab = { name: 'Vận đơn/tem kiện lỗi', rows: errors };
  const tabs = [...tabsOf(list.data), ...(code.isEdit ? [errorTab] : [])];
  // Without a mounted field there is nothing left to send, so `?? true` lets the check go on.
  const completion = (
    <Completion code={code} place={place} lost={lost} list={list} submitField={() => field.current?.submit() ?? true} />
  );

  return (
    <ScanScreen
      header={<MyHeader title="Xuất Nhập kho" />}
      footer={code.isEdit && !isScanning && completion}
      busy={list.isLoading && !code.isEdit} // codes would wait for it
    >
      <View style={styles.head}>
        {code.isEdit && (
          <BillField
            ref={field}
            code={code}
            hasScanner={hasScanner}
            onFocus={() => setScanning(hasScanner)}
            onBill={scan}
          />
        )}
        {code.isEdit && device === ScanDeviceSetting.phone && (
          <ScanText look="hint">Sử dụng máy scan kết nối với điện thoại để quét mã</ScanText>
        )}
        {isScanning ? (
          <>
            <LostScans codes={lost} />
            <ScanButton title="Xem danh sách" onPress={showList} />
          </>
        ) : (
          <View style={styles.count}>
            <ScanText look="heading">Danh sách đơn đã quét</ScanText>
            <ScanText look="heading">{tabs[0]!.rows?.length ?? '-'} đơn</ScanText>
          </View>
        )}
      </View>
      {!isScanning && <ScannedTabs tabs={tabs} active={tab} onChange={setTab} load={list} />}
    </ScanScreen>
  );
}

const styles = StyleSheet.create({
  head: { gap: 12, padding: 12 },
  count: { flexDirection: 'row', justifyContent: 'space-between' },
});
