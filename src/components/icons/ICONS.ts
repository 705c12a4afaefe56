import ArrowRightLeft from 'lucide-react-native/icons/arrow-right-left';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import Check from 'lucide-react-native/icons/check';
import Copy from 'lucide-react-native/icons/copy';
import Mail from 'lucide-react-native/icons/mail';
import QrCode from 'lucide-react-native/icons/qr-code';
import Wallet from 'lucide-react-native/icons/wallet';

/** The small pictures of the theme: `<ICONS.copy size={20} color={COLORS.primary} />`. */
export const ICONS = {
  wallet2: Wallet,
  chart: ChartColumn,
  transfer: ArrowRightLeft,
  qr: QrCode,
  copy: Copy,
  check: Check,
  mail: Mail,
};
