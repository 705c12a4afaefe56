/*
 * Registers two weight routes. The details route needs a `WeightControlRecord`, so its entry names
 * the key `data` beside the function that yields its screen.
 */
import type { WeightControlRecord } from '@/api/courier/weightControl';
import CorectWeight from '@/screen/QOV/weight/CorectWeight';
import DetailsCorectWeight from '@/screen/QOV/weight/DetailsCorectWeight';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    DetailsCorectWeight: { data: WeightControlRecord };
  }
}

export const weight: Screens = {
  CorectWeight: () => CorectWeight,
  DetailsCorectWeight: ['data', () => DetailsCorectWeight],
};
