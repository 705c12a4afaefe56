import { useState } from 'react';

import { PhoneNotice } from '@/components/approval/PhoneNotice';
import { useAction } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Sheet } from '@/components/sheets/Sheet';
import { ColorPalette } from '@/constants/tokens';
import { later } from '@/navigation/later';
import { showSuccessMessage } from '@/utils/messages';
import { logins } from './logins';
import { LoginScreen } from './LoginScreen';

/** The login of couriers. A phone that HR does not know can be registered here. */
export function LoginIndex() {
  const [unknownKey, setUnknownKey] = useState<string>();
  const close = () => setUnknownKey(undefined);

  const [register, isRegistering] = useAction(async () => {
    close();
    const { loginWithKey } = await later();
    await loginWithKey(unknownKey!);
    showSuccessMessage('Đăng ký thiết bị thành công, vui lòng thông báo đến HCNS để duyệt thiết bị này');
  });

  return (
    <>
      <LoginScreen
        login={logins.QOV}
        logIn={async (key) => (await later()).logInCourier(key, () => setUnknownKey(key))}
      />
      <Sheet visible={!!unknownKey} level="dialog" place="middle" drags={false} label="Thông báo!" onClose={close}>
        <PhoneNotice
          title="Thông báo!"
          text={
            'Thiết bị chưa được đăng ký. Vui lòng liên hệ nhân sự\nLưu ý: mỗi tài khoản chỉ được đăng ký 1 thiết bị'
          }
          actions={[
            { title: 'Đăng ký', color: ColorPalette.primary, onPress: register },
            { title: 'Huỷ', color: ColorPalette.divider, textColor: ColorPalette.title, onPress: close },
          ]}
        />
      </Sheet>
      <LoadingOverlay isLoading={isRegistering} />
    </>
  );
}
