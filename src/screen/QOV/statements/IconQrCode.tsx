import type { ComponentProps } from 'react';
import QrCode from 'lucide-react-native/icons/qr-code';

export const IconQrCode = (props: ComponentProps<typeof QrCode>) => <QrCode size={17} color="#00A3FF" {...props} />;
