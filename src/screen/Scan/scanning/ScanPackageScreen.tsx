import { useState } from 'react';

import type { ScreenProps } from '@/navigation/params';
import { useUser } from '@/store/users';
import { CameraScanner } from '../shared/CameraScanner';
import { ScanScreen } from '../shared/ScanScreen';
import { cameraVisit, type Pairing } from './cameraVisit';
import { PartnerCodeDialog } from './PartnerCodeDialog';
import { titles } from './titles';
import { useDelayCases } from './useDelayCases';

/** Reads one parcel after another into a code. */
export default function ScanPackageScreen({ route: { params: code } }: ScreenProps<'ScanPackageScreen'>) {
  const androidKey = useUser('Scan')?.AndroidKey ?? '';
  const [pairing, setPairing] = useState<Pairing>({ isOpen: false, partnerCode: '' });
  const [visit] = useState(() => cameraVisit(code, androidKey, setPairing));
  useDelayCases();

  return (
    <ScanScreen title={titles[code.Type]?.camera}>
      <CameraScanner onBarCodeRead={visit.read} />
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
