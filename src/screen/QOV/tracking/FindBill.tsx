import { useEffect, useEffectEvent, useState } from 'react';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { useLoad } from '@/components/data/useLoad';
import { IconLabelledInput } from '@/components/fields/IconLabelledInput';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { Refusal } from '@/utils/refusal';
import { Journey } from './Journey';
import { trackBill } from './tracking';

/** Where a bill has been, by a code that is typed, read here or brought along. */
export default function FindBill({ route: { params } }: ScreenProps<'FindBill'>) {
  const courier = useCourier();
  const [text, setText] = useState('');
  const [code, setCode] = useState('');
  const [isReading, setReading] = useState(false);
  const { data, error, isLoading, reload } = useLoad(trackBill, code ? [code, courier?.androidKey] : undefined, {
    asksOnReturn: false,
  });

  function take(read: string) {
    setText(read);
    if (read === code) reload();
    else setCode(read);
  }

  const takeAlong = useEffectEvent(() => {
    if (params?.barcodes) take(params.barcodes);
  });
  useEffect(() => takeAlong(), [params]);

  return (
    <FormScreen header={<HeaderBar title="Tra cứu vận đơn" leftIcon="back" />} busy={isLoading}>
      <IconLabelledInput
        placeholder="Nhập mã vận đơn"
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="search"
        icon="maximize"
        value={text}
        onChangeText={setText}
        onEndEditing={() => setCode(text.trim())}
        onPress={() => setReading(true)}
      />
      {data && (
        <>
          <Text style={FONTS.h6}>Vận đơn {data.Bill ?? code}</Text>
          <Journey places={data.BillLocations} />
        </>
      )}
      {error instanceof Refusal && <EmptyDataView title="Không tìm thấy vận đơn" />}
      {error && !(error instanceof Refusal) && (
        <>
          <EmptyDataView title="Có lỗi xảy ra. Vui lòng thử lại." />
          <ButtonCustom text="Thử lại" type="ghost" onPress={reload} />
        </>
      )}
      <CodeScanner visible={isReading} onClose={() => setReading(false)} onCode={take} />
    </FormScreen>
  );
}
