import type { DeliveryWorkItem } from '@/api/deliveries';
import type { CollectionBagRecord } from '@/api/moneyBags';
import type { MenuItem } from '@/constants/menus';
import type { Brand } from '@/store/favourites';
import DetailsListBags from '@/screen/QOV/moneyBags/DetailsListBags';
import ListBags from '@/screen/QOV/moneyBags/ListBags';
import OptionApp from '@/screen/QOV/home/OptionApp';
import SearchAppQOV from '@/screen/QOV/home/SearchAppQOV';
import NotiIndex from '@/screen/QOV/notices/NotiIndex';
import ImageNotCorrect from '@/screen/QOV/rejectedPhotos/ImageNotCorrect';
import UnlockAndroidKey from '@/screen/QOV/tools/UnlockAndroidKey';
import VerificationCode from '@/screen/QOV/tools/VerificationCode';
import WebviewPage from '@/screen/QOV/tools/WebviewPage';
import BillNotReceiver from '@/screen/QOV/tracking/BillNotReceiver';
import FindBill from '@/screen/QOV/tracking/FindBill';
import DetailsBillDelivery from '@/screen/QOV/worklist/DetailsBillDelivery';
import LisBillDelivery from '@/screen/QOV/worklist/LisBillDelivery';
import { MainTabQov } from '../tabBars';
import type { Screens } from '../everyScreen';

export type QOVParams = {
  /** `barcodes` is the code to follow. */
  FindBill: { barcodes?: string; screen?: 'FindBill' } | undefined;
  DetailsBillDelivery: { data: DeliveryWorkItem[]; title: string; barcodes?: string } | undefined;
  /** The features that the brand's home shows now. */
  OptionApp: { listactive: MenuItem[]; screen: Brand };
  DetailsListBags: { data: CollectionBagRecord };
  WebviewPage: { link: string; title?: string };
};

export const QOVScreens: Screens = {
  FindBill: () => FindBill,
  BillNotReceiver: () => BillNotReceiver,
  LisBillDelivery: () => LisBillDelivery,
  DetailsBillDelivery: () => DetailsBillDelivery,
  MainTabQov: () => MainTabQov,
  OptionApp: () => OptionApp,
  SearchAppQOV: () => SearchAppQOV,
  NotiIndex: () => NotiIndex,
  ListBags: () => ListBags,
  DetailsListBags: () => DetailsListBags,
  UnlockAndroidKey: () => UnlockAndroidKey,
  VerificationCode: () => VerificationCode,
  WebviewPage: () => WebviewPage,
  ImageNotCorrect: () => ImageNotCorrect,
};
