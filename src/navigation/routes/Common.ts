import QrCameraScreen from '@/components/capture/QrCameraScreen';
import GalleryScreen from '@/components/photos/GalleryScreen';
import Gallery from '@/screen/Gallery/Gallery';
import type { Routes } from '../params';
import type { Screens } from '../everyScreen';

export type CommonParams = {
  /** Leads to `screen`, with the code that was read as `barcodes`. */
  CameraScan: { screen: keyof Routes } | undefined;
  /** Its photos go to `DoBillQOV`, the only route that takes them. */
  GalleryScreen: { screen?: keyof Routes } | undefined;
  Gallery: { section?: string } | undefined;
};

export const CommonScreens: Screens = {
  CameraScan: () => QrCameraScreen,
  GalleryScreen: () => GalleryScreen,
};

export const DevelopmentScreens: Screens = {
  Gallery: () => Gallery,
};
