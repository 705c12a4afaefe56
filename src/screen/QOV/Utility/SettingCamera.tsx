import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { RadioRow } from '@/components/buttons/RadioRow';
import { useAction } from '@/components/data/useAction';
import { MyHeader } from '@/components/headers/MyHeader';
import { FormScreen } from '@/components/screen/FormScreen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { EXPRESS_CAMERA_KEY, ROZER_TYPE_CAMERA } from '@/constants/storageKeys';
import { storage, useStoredString } from '@/platform/keyValue';
import { updates } from '@/platform/updates';
import { localize } from '@/utils/localize';

const modes = [
  { value: '1', label: 'Quét nhanh hơn (tuy nhiên một số máy bị lỗi)' },
  { value: '2', label: 'Fix lỗi quét trên một số máy' },
];

/** Which camera reads codes. A choice acts at once, and holds beyond the next visit once it is applied. */
export default function SettingCamera() {
  const [mode = '1', setMode] = useStoredString(ROZER_TYPE_CAMERA);
  const [isAsking, setAsking] = useState(false);
  useEffect(() => storage.set(ROZER_TYPE_CAMERA, storage.getString(EXPRESS_CAMERA_KEY) || '1'), []);

  const [apply] = useAction(async () => {
    setAsking(false);
    setMode(mode);
    storage.set(EXPRESS_CAMERA_KEY, mode);
    await updates.restart();
  });

  return (
    <FormScreen header={<MyHeader title={localize('caidatmayanh')} />}>
      <View role="radiogroup">
        {modes.map(({ value, label }) => (
          <RadioRow key={value} label={label} checked={value === mode} onPress={() => setMode(value)} />
        ))}
      </View>
      <PrimaryButton title="Áp dụng" onPress={() => setAsking(true)} />
      <AgreeCancelDialog
        needsAnswer
        visible={isAsking}
        onClose={setAsking}
        onConfirm={() => apply()}
        title="Chú ý"
        text="Ứng dụng cần khởi động lại để hoạt động, bạn vẫn muốn tiếp tục?"
        backText="Hủy"
      />
    </FormScreen>
  );
}
