/*
 * Asks the driver to confirm one of three trip steps, taking the wording, icon and colour from a
 * fixed table by the key in about. It keeps no state: the caller decides when it shows and what
 * agreeing does.
 */
import { ModalNoti } from '@/components/sheets/ModalNoti';

const questions = {
  leave: { title: 'Bạn có chắc muốn rời trạm', iconName: 'truck-fast-outline', colour: '#219653' },
  end: { title: 'Bạn có chắc muốn kết thúc chuyến', iconName: 'flag-checkered', colour: '#219653' },
  pass: {
    title: 'Một số trạm dừng sẽ bị bỏ qua nếu bạn check in trạm này',
    iconName: 'alert-outline',
    colour: '#DC3030',
  },
} as const;

type QuestionProps = { about: keyof typeof questions; visible: boolean; onClose: () => void; onAgree: () => unknown };

/** Stands before a step that cannot be taken back. Either answer closes it. */
export function Question({ about, visible, onClose, onAgree }: QuestionProps) {
  const { colour, ...question } = questions[about];

  // Closing comes first, so the question is already dismissed when the step starts. The result of
  // onAgree is returned, which hands a promise on to ModalNoti instead of dropping it.
  function agree() {
    onClose();
    return onAgree();
  }

  return (
    <ModalNoti
      {...question}
      visible={visible}
      modalType="confirm"
      confirmText="Đồng ý"
      iconColor={colour}
      confirmButtonColor={colour}
      confirmTextColor="white"
      onClose={onClose}
      onConfirm={agree}
    />
  );
}
