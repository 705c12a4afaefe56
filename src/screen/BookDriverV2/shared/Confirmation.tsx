import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ColorPalette } from '@/constants/tokens';

const [green, red] = ['#219653', ColorPalette.bad];

const filled = (colour: string) => ({ iconColor: colour, confirmButtonColor: colour, confirmTextColor: 'white' });

const questions = {
  leave: { title: 'Bạn có chắc muốn rời trạm', iconName: 'truck-fast-outline', ...filled(green) },
  end: { title: 'Bạn có chắc muốn kết thúc chuyến', iconName: 'flag-checkered', ...filled(green) },
  pass: { title: 'Một số trạm dừng sẽ bị bỏ qua nếu bạn check in trạm này', iconName: 'alert-outline', ...filled(red) },
  notLeft: { iconName: 'alert-outline', ...filled(red) },
  takeVehicle: { iconName: 'truck-check-outline', ...filled(green) },
  endProblem: { title: 'Bạn có chắc muốn kết thúc sự cố', iconName: 'alert-octagon-outline', ...filled(red) },
  goods: { iconName: 'clipboard-check-outline', ...filled(green) },
  overload: { iconName: 'alert-outline', iconColor: red },
} as const;

type Props = {
  about: keyof typeof questions;
  /** For a question that has no words of its own. */
  title?: string;
  /** What the question is about, such as a stop. */
  subject?: string;
  visible: boolean;
  onClose: () => void;
  onAgree: () => unknown;
};

/** Stands before a step that cannot be taken back. Either answer closes it. */
export function Confirmation({ about, onAgree, ...sheet }: Props) {
  function agree() {
    sheet.onClose();
    return onAgree();
  }

  return <ModalNoti {...sheet} {...questions[about]} modalType="confirm" confirmText="Đồng ý" onConfirm={agree} />;
}
