import Gallery from '@/screen/Gallery/Gallery';
import type { Screens } from '../screens';

export type CommonParams = {
  Gallery: { section?: string } | undefined;
};

export const CommonScreens: Screens = {};

export const DevelopmentScreens: Screens = {
  Gallery: () => Gallery,
};
