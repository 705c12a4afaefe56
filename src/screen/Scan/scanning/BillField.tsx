import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { navigate } from '@/navigation/ref';
import type { XnkCodeParams } from '../codes/xnk';
import { FlashMessageInfo } from '../shared/feedback';
import { ScanCodeIcon } from '../shared/icons';
import { CameraButton, ScanInput } from '../shared/ScanInput';
import { PartnerCodeDialog } from './PartnerCodeDialog';
import { billOf, needsPartnerCode } from './scanRoad';

export type BillFieldHandle = {
  /** Submits what stands in the field. Answers false when that first needs its partner code. */
  submit: () => boolean;
};

type Props = {
  ref: Ref<BillFieldHandle>;
  code: XnkCodeParams;
  hasScanner: boolean;
  onFocus: () => void;
  onBill: (bill: string, partnerCode?: string) => void;
};

/** Return, leaving the field and the screen's buttons all submit. The first of them takes the code, so it goes once. */
export function BillField({ ref, code, hasScanner, onFocus, onBill }: Props) {
  const [bill, setBill] = useState('');
  const [partnerCode, setPartnerCode] = useState('');
  const pairedBill = useRef('');
  const [isPairing, setPairing] = useState(false);

  function send() {
    setBill('');
    setPairing(false);
    if (bill) onBill(bill, partnerCode);
  }

  /** A partner code stays for the other stamps of its bill, and for no other bill. */
  function askForPartnerCode() {
    if (pairedBill.current !== billOf(bill)) setPartnerCode('');
    pairedBill.current = billOf(bill);
    setPairing(true);
  }

  function submit() {
    const waits = needsPartnerCode(code) && bill !== '';
    if (waits) askForPartnerCode();
    else send();
    return !waits;
  }

  useImperativeHandle(ref, () => ({ submit }));

  // Back leaves the screen with the cursor still in the field.
  const submitLast = useEffectEvent(() => {
    if (bill && needsPartnerCode(code)) FlashMessageInfo(`Đơn ${bill} chưa được quét: thiếu mã đối tác !`);
    else send();
  });
  useEffect(() => () => submitLast(), []);

  function openCamera() {
    if (submit()) navigate('ScanPackageScreen', code);
  }

  return (
    <>
      <ScanInput
        placeholder={hasScanner ? 'Quét mã' : 'Nhập mã'}
        icon={ScanCodeIcon}
        trailing={!hasScanner && <CameraButton onPress={openCamera} />}
        value={bill}
        autoCorrect={false}
        blurOnSubmit={false} // whoever types one code after another goes on
        takesCodes
        onChangeText={(typed) => setBill(typed.trim())}
        onFocus={onFocus}
        onEndEditing={submit}
      />
      <PartnerCodeDialog
        autoFocus
        visible={isPairing}
        value={partnerCode}
        onChangeText={(typed) => setPartnerCode(typed.trim())}
        onClose={() => setPairing(false)}
        onSubmit={() => partnerCode && send()} // only the button sends a bill without one
        onPress={send}
      />
    </>
  );
}
