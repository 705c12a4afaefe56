import { md5 } from 'js-md5';

import { signingKeys } from '@/constants/settings';

/** The word that names the caller in a request's `ClientKey`; each has a key of its own. */
export type ClientWord = keyof typeof signingKeys;

/** Signs a request. The service does the same with what arrives, so `text` is the very text that is sent. */
export const generatorToken = (text: string, client: ClientWord = 'mobileapp') =>
  text && md5(client + signingKeys[client] + text);
