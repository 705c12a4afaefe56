/*
 * Registers four tool routes, of which only the web page declares params.
 */
import FshopBarcode from '@/screen/QOV/tools/FshopBarcode';
import UnlockAndroidKey from '@/screen/QOV/tools/UnlockAndroidKey';
import VerificationCode from '@/screen/QOV/tools/VerificationCode';
import WebviewPage from '@/screen/QOV/tools/WebviewPage';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * `link` can be missing in two ways, with the whole object or on its own, so a reader has to
     * check for both.
     */
    WebviewPage: { link?: string; title?: string } | undefined;
  }
}

export const tools: Screens = {
  FshopBarcode: () => FshopBarcode,
  UnlockAndroidKey: () => UnlockAndroidKey,
  VerificationCode: () => VerificationCode,
  WebviewPage: () => WebviewPage,
};
