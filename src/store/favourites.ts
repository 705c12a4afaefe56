import { dataActiveGN, dataActiveGNQOX, dataActiveQLTS, type MenuItem } from '@/constants/menus';
import { ScreenNames } from '@/constants/ScreenNames';
import { COURIER_MENU_COPY_KEY, ROZER_MENU } from '@/constants/storageKeys';
import { storage, useStoredObject } from '@/platform/keyValue';
import { parseList } from '@/utils/json';
import type { CourierUserRecord } from './useCourier';

/** The features on a courier's home, as the phone keeps them: lists as JSON text. */
type MenuRecord = { androidKey?: string; dataActive?: string; dataDeActive?: string };

const menuKeys = { QOV: ROZER_MENU, QOX: COURIER_MENU_COPY_KEY };

export type Brand = keyof typeof menuKeys;

const features = [...dataActiveGN, ...dataActiveGNQOX, ...dataActiveQLTS];

/** The features that the courier has put on the home, in their order. */
export function useFavourites(brand: Brand) {
  const [menu] = useStoredObject<MenuRecord>(menuKeys[brand]);
  return readFavourites(menu?.dataActive);
}

/** Menus outlive the version that stored them: what the app no longer has is left out, and pictures are today's. */
export function readFavourites(text?: string) {
  const stored = parseList<MenuItem | null>(text).filter(
    (item): item is MenuItem => typeof item?.title === 'string' && Object.hasOwn(ScreenNames, item.screen),
  );
  const first = stored.filter(({ key }, index) => stored.findIndex((item) => item.key === key) === index);
  return first.map((item) => ({ ...item, image: pictureOf(item) }));
}

const pictureOf = ({ key, screen, image }: MenuItem) =>
  features.find((feature) => feature.key === key && feature.screen === screen)?.image ?? image;

export function saveFavourites(
  brand: Brand,
  courier: CourierUserRecord | undefined,
  chosen: MenuItem[],
  others: MenuItem[],
) {
  const menu: MenuRecord = {
    androidKey: courier?.androidKey,
    dataActive: JSON.stringify(chosen),
    dataDeActive: JSON.stringify(others),
  };
  storage.set(menuKeys[brand], JSON.stringify(menu));
}
