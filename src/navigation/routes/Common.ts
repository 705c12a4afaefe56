import QrCameraScreen from '@/components/capture/QrCameraScreen';
import Gallery from '@/screen/Gallery/Gallery';
import type { Routes } from '../params';
import type { Screens } from '../screens';

export type CommonParams = {
  /** Leads to `screen`, with the code that was read as `barcodes`. */
  CameraScan: { screen: keyof Routes } | undefined;
  Gallery: { section?: string } | undefined;
};

export const CommonScreens: Screens = {
  CameraScan: () => QrCameraScreen,
};

export const DevelopmentScreens: Screens = {
  Gallery: () => Gallery,
};
