import { useEffect, useEffectEvent, useState } from 'react';

import { CodeField } from '@/components/capture/CodeField';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { Journey } from './Journey';
import { trackBill } from './tracking';

/** Where a bill has been, by a code that is typed, read here or brought along. */
export default function FindBill({ route: { params } }: ScreenProps<'FindBill'>) {
  const courier = useCourier();
  const [text, setText] = useState('');
  const [code, setCode] = useState('');
  const { data, hasNone, isLoading, reload, retry } = useLoad(
    trackBill,
    code ? [code, courier?.androidKey] : undefined,
    { asksOnReturn: 'toApp' },
  );

  function look(wanted: string, isRead: boolean) {
    setText(wanted);
    // A code that is read or entered once more asks once more; leaving the field as it was does not.
    if (isRead && wanted === code) reload();
    else setCode(wanted.trim());
  }

  const followParams = useEffectEvent(() => {
    if (params?.barcodes) look(params.barcodes, true);
  });
  useEffect(() => followParams(), [params]);

  return (
    <FormScreen header={<HeaderBar title="Tra cứu vận đơn" />} busy={isLoading}>
      <CodeField
        lookup={{ code: text, change: setText, look }}
        placeholder="Nhập mã vận đơn"
        onSubmit={() => code && text.trim() === code && reload()}
      />
      {data && (
        <>
          <Text style={FONTS.h6}>Vận đơn {data.Bill ?? code}</Text>
          <Journey places={data.BillLocations} />
        </>
      )}
      {hasNone && <EmptyDataView title="Không tìm thấy vận đơn" />}
      {retry && <NoAnswerView onRetry={retry} />}
    </FormScreen>
  );
}
