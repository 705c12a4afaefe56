import { AgreeCancelDialog } from './AgreeCancelDialog';

type Props = { visible: boolean; title: string; des: string; hideDialog: () => void; Confirm: () => unknown };

/** Asks for "Xác nhận" before something is removed. It stays until its screen clears `visible`. */
export const ConfirmDialog = ({ visible, hideDialog, Confirm, ...texts }: Props) => (
  <AgreeCancelDialog
    {...texts}
    agree="Xác nhận"
    showAlertDialog={visible}
    setShowAlertDialog={hideDialog}
    confirmAlert={Confirm}
  />
);
