import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { scanDOBILL } from '@/api/courier/bills';
import { CodeField } from '@/components/capture/CodeField';
import { useLoad } from '@/components/data/useLoad';
import { HeaderStyle2 } from '@/components/headers/HeaderStyle2';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { useOrderByCode } from './routing';

/** Takes one order after another by its code. */
export default function DoBillNewIndex({ route: { params } }: ScreenProps<'DoBillNewIndex'>) {
  const courier = useCourier();
  const given = courier && params?.type === '01' ? params.databill?.DOCode : undefined;
  const [typed, setTyped] = useState({ given, code: given ?? '' });
  const code = given && given !== typed.given ? given : typed.code;
  const [fetchDO, isLooking] = useOrderByCode();

  // The field keeps the code of the last order: Return or a reader opens that one again, leaving the field does not.
  const asked = useRef<string>(undefined);
  function look(entered: string, isRead: boolean) {
    if (isRead || entered !== asked.current) void fetchDO(entered);
    asked.current = entered;
  }

  // A code that the screen is opened with is checked, and leads nowhere by itself, unless somebody comes back for it.
  const isReturn = !!params?.isReturn;
  const checked = isReturn ? undefined : given;
  const check = useLoad(scanDOBILL, checked ? [{ Bill: checked, androidKey: courier?.androidKey }] : undefined, {
    asksOnReturn: false,
  });
  const openGiven = useEffectEvent(() => {
    if (isReturn && given) void fetchDO(given);
  });
  useEffect(() => openGiven(), [params]);

  return (
    <Screen header={<HeaderStyle2 title={localize('nhapdo')} />} busy={isLooking || check.isLoading}>
      <CodeField
        lookup={{ code, change: (changed) => setTyped({ given, code: changed }), look }}
        onSubmit={() => (asked.current = undefined)}
      />
      <WaitingPhotos />
      <Text style={styles.hint}>Quét hoặc nhập mã để mở đơn cần nhận.</Text>
    </Screen>
  );
}

const styles = StyleSheet.create({ hint: { padding: 32, textAlign: 'center', color: ColorPalette.secondaryText } });
