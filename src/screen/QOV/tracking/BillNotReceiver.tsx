import { ScrollView } from 'react-native';

import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';

/** The express brand lists such bills; the logistics brand has none yet. */
export default function BillNotReceiver() {
  return (
    <Screen header={<MyHeader title={localize('danhsachvdchuanhan')} />} background={ColorPalette.background}>
      <ScrollView />
    </Screen>
  );
}
