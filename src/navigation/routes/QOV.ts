/*
 * Declares the params of the courier's routes in one type and maps the route names to their
 * screens in one table. `QOVParams` lists just the routes with params, so a route such as
 * `ListBags` appears in `QOVScreens` alone. A union with `undefined` marks a route that also opens
 * without params. Nothing in this file ties the type to the table, so a key has to be spelled the
 * same in both.
 */
import type { DeliveryWorkItem } from '@/api/deliveries';
import type { DoStatus } from '@/api/incidents';
import type { CollectionBagRecord } from '@/api/moneyBags';
import type { PartialDeliveryRequest } from '@/api/partialDeliveries';
import type { WeightControlRecord } from '@/api/weightControl';
import type { MenuItem } from '@/constants/menus';
import type { Brand } from '@/store/favourites';
import UpdateImageDoc from '@/screen/QOV/documents/UpdateImageDoc';
import DetailsListBags from '@/screen/QOV/moneyBags/DetailsListBags';
import ListBags from '@/screen/QOV/moneyBags/ListBags';
import PinkBillIndex from '@/screen/QOV/delivery/PinkBillIndex';
import TransportMultiBill from '@/screen/QOV/delivery/TransportMultiBill';
import OptionApp from '@/screen/QOV/home/OptionApp';
import SearchAppQOV from '@/screen/QOV/home/SearchAppQOV';
import BillComplaint from '@/screen/QOV/incidents/BillComplaint';
import ReportBill from '@/screen/QOV/incidents/ReportBill';
import ReportMulti from '@/screen/QOV/incidents/ReportMulti';
import NotiIndex from '@/screen/QOV/notices/NotiIndex';
import GH1PIndex from '@/screen/QOV/partialDelivery/GH1PIndex';
import GH1PRequest from '@/screen/QOV/partialDelivery/GH1PRequest';
import QrPaymentPinkBill from '@/screen/QOV/payment/QrPaymentPinkBill';
import ImageNotCorrect from '@/screen/QOV/rejectedPhotos/ImageNotCorrect';
import FshopBarcode from '@/screen/QOV/tools/FshopBarcode';
import UnlockAndroidKey from '@/screen/QOV/tools/UnlockAndroidKey';
import VerificationCode from '@/screen/QOV/tools/VerificationCode';
import WebviewPage from '@/screen/QOV/tools/WebviewPage';
import BillNotReceiver from '@/screen/QOV/tracking/BillNotReceiver';
import FindBill from '@/screen/QOV/tracking/FindBill';
import DetailsBillDelivery from '@/screen/QOV/worklist/DetailsBillDelivery';
import LisBillDelivery from '@/screen/QOV/worklist/LisBillDelivery';
import CorectWeight from '@/screen/QOV/weight/CorectWeight';
import DetailsCorectWeight from '@/screen/QOV/weight/DetailsCorectWeight';
import { MainTabQov } from '../tabBars';
import type { Screens } from '../everyScreen';

export type QOVParams = {
  /** `barcodes` is the code to follow. */
  FindBill: { barcodes?: string; screen?: 'FindBill' } | undefined;
  /**
   * Once params are given, `data` and `title` are both required. `data` is a list even for one
   * bill, so a caller with a single item passes an array of one.
   */
  DetailsBillDelivery: { data: DeliveryWorkItem[]; title: string; barcodes?: string } | undefined;
  /** Without a bill, the courier delivers one after another. */
  PinkBillIndex: { databill?: Pick<DeliveryWorkItem, 'docode' | 'sobill'>; params?: { nobill: true } } | undefined;
  /** A bill of the worklist, or an order of `BillOnline`. Without one, the courier reports on one after another. */
  ReportBill:
    | {
        /**
         * The fields come in two spellings: `docode` and `sobill` as in `DeliveryWorkItem`, or
         * `DOCode` and `Bill`. All four are optional, so the type accepts an empty object too, and
         * a reader has to look at both spellings.
         */
        databill?: { docode?: string; sobill?: string; DOCode?: string; Bill?: string };
        screen?: 'BillOnline';
        type?: DoStatus;
        /**
         * `type` can arrive on two levels, beside `databill` or in here. `nobill` admits only
         * `true`, so the opposite case is expressed by leaving `params` out, not by `false`.
         */
        params?: { nobill: true; type?: DoStatus };
      }
    | undefined;
  /** `screen` is where the courier comes from; without it, from the list of owed bills. */
  QrPaymentPinkBill: {
    screen?: 'PinkBillIndex' | 'DoOnlineBill';
    Description: string;
    Amount: number;
    /** The code that the courier has entered. */
    docode: string;
    IsReverted?: boolean;
    bill?: string;
    COD: number;
    /**
     * The one amount that may be missing. Zero is a given value, so a truth test on `COP` would
     * mix up 0 with absent; `Amount`, `COD` and `payAmt` must be passed even when they are 0.
     */
    COP?: number;
    payAmt: number;
  };
  /** A new request for a bill, or one that was sent. Without either, the courier looks a bill up. */
  GH1PRequest:
    | { databill?: Pick<DeliveryWorkItem, 'docode'>; data?: PartialDeliveryRequest; params?: { nobill: true } }
    | undefined;
  /** The features that the brand's home shows now. */
  OptionApp: { listactive: MenuItem[]; screen: Brand };
  /**
   * The whole record travels in the params, so what arrives is the bag as the caller held it at
   * the moment of navigating.
   */
  DetailsListBags: { data: CollectionBagRecord };
  DetailsCorectWeight: { data: WeightControlRecord };
  /**
   * Both fields are optional even when params are given, so `link` can't be counted on.
   */
  WebviewPage: { link?: string; title?: string } | undefined;
};

/**
 * Each value takes no arguments and returns the component, not a rendered element, so params have
 * to reach the screen by another way than this call. Keys must be unique, as TypeScript rejects a
 * duplicate in an object literal.
 */
export const QOVScreens: Screens = {
  FindBill: () => FindBill,
  BillNotReceiver: () => BillNotReceiver,
  // Unusual spellings such as `LisBillDelivery` and `CorectWeight` are part of the route name;
  // changing one here means changing each call that navigates to it.
  LisBillDelivery: () => LisBillDelivery,
  PinkBillIndex: () => PinkBillIndex,
  TransportMultiBill: () => TransportMultiBill,
  ReportBill: () => ReportBill,
  ReportMulti: () => ReportMulti,
  BillComplaint: () => BillComplaint,
  DetailsBillDelivery: () => DetailsBillDelivery,
  // The tab bar is registered as a route like the others, though it comes from `tabBars` and not
  // from a screen module.
  MainTabQov: () => MainTabQov,
  QrPaymentPinkBill: () => QrPaymentPinkBill,
  GH1PRequest: () => GH1PRequest,
  GH1PIndex: () => GH1PIndex,
  FshopBarcode: () => FshopBarcode,
  // `listactive` and `screen` are required for this route, but that is stated in `QOVParams`
  // alone; the entry itself carries no field name.
  OptionApp: () => OptionApp,
  SearchAppQOV: () => SearchAppQOV,
  NotiIndex: () => NotiIndex,
  ListBags: () => ListBags,
  UpdateImageDoc: () => UpdateImageDoc,
  CorectWeight: () => CorectWeight,
  DetailsCorectWeight: () => DetailsCorectWeight,
  DetailsListBags: () => DetailsListBags,
  UnlockAndroidKey: () => UnlockAndroidKey,
  VerificationCode: () => VerificationCode,
  WebviewPage: () => WebviewPage,
  ImageNotCorrect: () => ImageNotCorrect,
};
