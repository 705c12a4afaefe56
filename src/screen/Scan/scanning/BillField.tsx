import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import type { TextInput } from 'react-native';

import { useIsInFront } from '@/components/overlay/Overlay';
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
  /** Submits a code that was scanned elsewhere. */
  take: (code: string) => void;
};

type Props = {
  ref: Ref<BillFieldHandle>;
  code: XnkCodeParams;
  hasScanner: boolean;
  onCursor: (isInField: boolean) => void;
  onBill: (bill: string, partnerCode?: string) => void;
};

/** A text that events read at once: a scanner's last letter and its Return arrive before anything is drawn. */
function useHeldText() {
  const [text, setText] = useState('');
  const held = useRef('');
  function hold(typed: string) {
    held.current = typed.trim();
    setText(held.current);
  }
  return { text, hold, read: () => held.current };
}

/** Return, leaving the field and the screen's buttons all submit. The first of them takes the code, so it goes once. */
export function BillField({ ref, code, hasScanner, onCursor, onBill }: Props) {
  const input = useRef<TextInput>(null);
  const bill = useHeldText();
  const partnerCode = useHeldText();
  const pairedBill = useRef('');
  const [isPairing, setPairing] = useState(false);
  const isInFront = useIsInFront();

  /** The cursor is in the dialog then, where the list's loading layer would cut a code as well. */
  function pair(isOn: boolean) {
    setPairing(isOn);
    onCursor(isOn);
  }

  function send() {
    const taken = bill.read();
    bill.hold('');
    if (isPairing) pair(false);
    if (taken) onBill(taken, partnerCode.read());
  }

  /** A partner code stays for the other stamps of its bill, and for no other bill. */
  function askForPartnerCode() {
    if (pairedBill.current !== billOf(bill.read())) partnerCode.hold('');
    pairedBill.current = billOf(bill.read());
    pair(true);
  }

  function submit() {
    const waits = needsPartnerCode(code) && bill.read() !== '';
    if (waits) askForPartnerCode();
    else if (bill.read()) send();
    return !waits;
  }

  function take(code: string) {
    bill.hold(code);
    submit();
  }

  useImperativeHandle(ref, () => ({ submit, take }));

  useEffect(() => {
    if (!hasScanner || !isInFront || isPairing) return;
    const timer = setTimeout(() => input.current?.focus());
    return () => clearTimeout(timer);
  }, [hasScanner, isInFront, isPairing]);

  // Back leaves the screen with the cursor still in the field.
  const submitLast = useEffectEvent(() => {
    if (bill.read() && needsPartnerCode(code))
      FlashMessageInfo(`Đơn ${bill.read()} chưa được quét: thiếu mã đối tác !`);
    else send();
  });
  useEffect(() => () => submitLast(), []);

  function leave() {
    onCursor(false);
    submit();
  }

  function openCamera() {
    if (submit()) navigate('ScanPackageScreen', code);
  }

  return (
    <>
      <ScanInput
        inputRef={input}
        placeholder={hasScanner ? 'Quét mã' : 'Nhập mã'}
        icon={ScanCodeIcon}
        trailing={!hasScanner && <CameraButton onPress={openCamera} />}
        value={bill.text}
        autoCorrect={false}
        takesCodes={hasScanner}
        selectTextOnFocus
        onChangeText={bill.hold}
        onFocus={() => onCursor(true)}
        onSubmit={submit}
        onBlur={leave}
      />
      <PartnerCodeDialog
        autoFocus
        visible={isPairing}
        value={partnerCode.text}
        onChangeText={partnerCode.hold}
        onClose={() => pair(false)}
        // Some scanners end a code with two Returns: only the button sends a bill without a partner code.
        onSubmit={() => partnerCode.read() && send()}
        blurOnSubmit={false}
        onPress={send}
      />
    </>
  );
}
