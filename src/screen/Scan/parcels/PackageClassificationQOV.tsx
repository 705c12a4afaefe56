/*
 * Looks up each new barcode that the camera reads and shows the post office serving its district
 * and ward. A ref holds the code in hand: it blocks repeated reads of the same parcel and lets a
 * slow answer notice that another code has taken over. The shown result changes only when an
 * office is found.
 */
import { useRef, useState } from 'react';

import { isDeclined } from '@/utils/refusal';
import { CameraScanner } from '../shared/CameraScanner';
import { FlashMessageError, FlashMessageSuccess } from '../shared/feedback';
import { ScanScreen } from '../shared/ScanScreen';
import { findOrder } from './findOrder';
import { buucudata } from './postOffices';

const beforeNextTry = 1500;

/** Tells which post office a parcel goes to. */
export default function PackageClassificationQOV() {
  const [result, setResult] = useState('');
  // A ref rather than state, so that a read arriving before the next render already sees the new
  // code.
  const current = useRef('');

  async function findOffice(code: string, isInHand: () => boolean) {
    const { Bill, DOCode, ReceiveDistrict, ReceiverWardCode } = await findOrder(code, isInHand);
    // If B is read while A is still being looked up, the answer for A ends here and cannot replace
    // what is shown for B.
    if (!isInHand()) return;
    const office = buucudata.find(({ district, ward }) => district === ReceiveDistrict && ward === ReceiverWardCode);
    if (!office) return FlashMessageError('Cảnh báo', 'Đơn này không thuộc bưu cục nào !');
    setResult(`Mã Bill: ${Bill || DOCode || code} - ${office.buucuc}`);
    FlashMessageSuccess('Đã tìm thấy', `Bill này thuộc bưu cục ${office.buucuc}`);
  }

  async function classify(code: string) {
    if (!code || code === current.current) return;
    current.current = code;
    const isInHand = () => current.current === code;
    try {
      await findOffice(code, isInHand);
    } catch (error) {
      // A declined code stays in hand, so a parcel held in view is not asked about again. After
      // any other failure the code is let go 1500 ms later, and the same parcel can be retried.
      if (isDeclined(error)) return;
      setTimeout(() => {
        // Another code may have been read during the wait, and clearing that one would let it be
        // looked up twice.
        if (isInHand()) current.current = '';
      }, beforeNextTry);
    }
  }

  return (
    <ScanScreen title="Phân loại hàng">
      <CameraScanner text={result} onBarCodeRead={classify} />
    </ScanScreen>
  );
}
