/*
 * Shows a dialog for as long as `androidKey` is set, and registers the phone with that key when
 * the courier agrees. The caller owns the key and clears it through `onClose`; the overlay stands
 * outside the sheet, so it can show while the request runs with the sheet closed.
 */
import { useAction } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Sheet } from '@/components/sheets/Sheet';
import { ColorPalette } from '@/constants/tokens';
import { loginWithKey } from '@/features/deviceApproval/approval';
import { PhoneNotice } from '@/features/deviceApproval/PhoneNotice';
import { showSuccessMessage } from '@/utils/messages';

type Props = {
  /** What the courier has tried to log in with. */
  androidKey?: string;
  onClose: () => void;
};

/** Registers a phone that HR does not know. */
export function UnknownPhone({ androidKey, onClose }: Props) {
  const [register, isRegistering] = useAction(async () => {
    // Closing may clear the caller's key, but this function still holds the one of the render in
    // which the button was pressed.
    onClose();
    await loginWithKey(androidKey!);
    // Reached only if the request succeeds, since a failure throws on the line before.
    showSuccessMessage('Đăng ký thiết bị thành công, vui lòng thông báo đến HCNS để duyệt thiết bị này');
  });

  return (
    <>
      <Sheet visible={!!androidKey} level="dialog" place="middle" drags={false} label="Thông báo!" onClose={onClose}>
        <PhoneNotice
          title="Thông báo!"
          text={
            'Thiết bị chưa được đăng ký. Vui lòng liên hệ nhân sự\nLưu ý: mỗi tài khoản chỉ được đăng ký 1 thiết bị'
          }
          actions={[
            { title: 'Đăng ký', color: ColorPalette.primary, onPress: register },
            { title: 'Huỷ', color: ColorPalette.divider, textColor: ColorPalette.title, onPress: onClose },
          ]}
        />
      </Sheet>
      <LoadingOverlay isLoading={isRegistering} />
    </>
  );
}
