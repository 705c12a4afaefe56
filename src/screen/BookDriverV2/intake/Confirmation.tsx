/*
 * Dresses the shared modal as a question in one of two looks, plain or warning.
 */
import { ModalNoti } from '@/components/sheets/ModalNoti';

const green = '#219653';
const looks = {
  plain: {
    iconName: 'clipboard-check-outline',
    iconColor: green,
    confirmButtonColor: green,
    confirmTextColor: 'white',
  },
  warning: { iconName: 'alert-outline', iconColor: '#DC3030' },
} as const;

type Props = { visible: boolean; title: string; isWarning?: boolean; onClose: () => void; onAgree: () => unknown };

/** Stands before goods are booked onto a stop. Either answer closes it. */
export function Confirmation({ isWarning, onAgree, ...sheet }: Props) {
  // Closing comes first, so the question does not stay open while a slow `onAgree` runs. Its
  // result is returned to the modal.
  function agree() {
    sheet.onClose();
    return onAgree();
  }

  // The warning sets no button colours, which leaves them to the modal.
  const look = looks[isWarning ? 'warning' : 'plain'];
  return <ModalNoti {...sheet} {...look} modalType="confirm" confirmText="Đồng ý" onConfirm={agree} />;
}
