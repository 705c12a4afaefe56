/*
 * Registers the login routes, the two capture routes and a gallery for development.
 * `routes/index.ts` gathers the exports with `Object.values`, so a table joins the app by being
 * exported, and any other value exported here would be taken for a table too.
 */
import QrCameraScreen from '@/screen/QOV/tracking/QrCameraScreen';
import GalleryScreen from '@/screen/QOV/pickup/GalleryScreen';
import { isDevelopment } from '@/constants/development';
import Gallery from '@/screen/Gallery/Gallery';
import { LoginIndex } from '@/screen/Login/LoginIndex';
import { LoginCRM, LoginDriverV2, LoginHRM, LoginScanIndex, LoginTicket } from '@/screen/Login/screens';
import type { Screens } from '../params';

declare module '../params' {
  interface RouteParams {
    /** Leads to `screen`, with the code that was read as `barcodes`. */
    CameraScan: { screen: keyof Routes } | undefined;
    /** Its photos go to `DoBillQOV`, the only route that takes them. */
    GalleryScreen: { screen?: keyof Routes } | undefined;
    Gallery: { section?: string } | undefined;
  }
}

export const logins: Screens = {
  // The route is `AuthScreen` although the component is `LoginIndex`; navigation goes by the route
  // name.
  AuthScreen: () => LoginIndex,
  LoginCRM: () => LoginCRM,
  LoginDriverV2: () => LoginDriverV2,
  LoginHRM: () => LoginHRM,
  LoginScanIndex: () => LoginScanIndex,
  LoginTicket: () => LoginTicket,
};

export const capture: Screens = {
  CameraScan: () => QrCameraScreen,
  GalleryScreen: () => GalleryScreen,
};

/**
 * Outside development the table is empty: the params of `Gallery` are still typed, but this table
 * gives it no screen.
 */
export const development: Screens = isDevelopment ? { Gallery: () => Gallery } : {};
