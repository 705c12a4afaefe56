/*
 * Reads bar codes with the camera into one code and opens the partner code dialog when the visit
 * asks for it. `cameraVisit` takes what is read and typed and reports back through `setPairing`,
 * from which the dialog is drawn. Codes still unanswered are named in the camera's text.
 */
import { useState } from 'react';

import { lostText } from '@/components/capture/LostScans';
import { useLostCodes } from '@/components/capture/useLostScans';
import type { ScreenProps } from '@/navigation/params';
import { CameraScanner } from '../shared/CameraScanner';
import { ScanScreen } from '../shared/ScanScreen';
import { cameraVisit, type Pairing } from './cameraVisit';
import { PartnerCodeDialog } from './PartnerCodeDialog';
import { placeOf } from './scanRoad';
import { titles } from './titles';
import { useDelayCases } from './useDelayCases';

/** Reads one parcel after another into a code. */
export default function ScanPackageScreen({ route: { params: code } }: ScreenProps<'ScanPackageScreen'>) {
  const [pairing, setPairing] = useState<Pairing>({ isOpen: false, partnerCode: '' });
  // The initialiser runs on the first render only, so one visit lasts as long as the screen. It
  // keeps the `code` of that render.
  const [visit] = useState(() => cameraVisit(code, setPairing));
  const lost = useLostCodes(placeOf(code));
  useDelayCases();

  return (
    <ScanScreen title={titles[code.Type]?.camera}>
      <CameraScanner text={lostText(lost) || undefined} onBarCodeRead={visit.read} />
      <PartnerCodeDialog
        visible={pairing.isOpen}
        value={pairing.partnerCode}
        onChangeText={visit.type}
        onClose={visit.close}
        onPress={visit.save}
      />
    </ScanScreen>
  );
}
