/*
 * Puts the palette's background behind the plain and the form screen; a background among the
 * caller's props would win.
 */
import { FormScreen } from '@/components/screen/FormScreen';
import { Screen, type ScreenFrameProps } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';

export const ScanScreen = (screen: ScreenFrameProps) => <Screen background={ColorPalette.background} {...screen} />;

export const ScanForm = (screen: ScreenFrameProps) => <FormScreen background={ColorPalette.background} {...screen} />;
