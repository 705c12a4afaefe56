/*
 * Presets the QR icon's size and colour; props spread last can override both.
 */
import type { ComponentProps } from 'react';
import QrCode from 'lucide-react-native/icons/qr-code';
import { ColorPalette } from '@/constants/tokens';

export const IconQrCode = (props: ComponentProps<typeof QrCode>) => (
  <QrCode size={17} color={ColorPalette.link} {...props} />
);
