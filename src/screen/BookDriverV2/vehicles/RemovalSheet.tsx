import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ColorPalette } from '@/constants/tokens';

type Props = { visible: boolean; question: string; onClose: () => void; onRemove: () => void };

const red = ColorPalette.red;

/** Asks before something is taken from a vehicle. Either answer closes it at once. */
export const RemovalSheet = ({ question, onRemove, ...sheet }: Props) => (
  <ModalNoti
    {...sheet}
    modalType="confirm"
    title={question}
    iconName="delete-alert-outline"
    iconColor={red}
    confirmText="Đồng ý"
    confirmButtonColor={red}
    confirmTextColor="white"
    onConfirm={() => {
      onRemove();
      sheet.onClose();
    }}
  />
);
