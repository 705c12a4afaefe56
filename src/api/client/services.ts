import type config from '@config';
import type { ClientWord } from '@/utils/signing';
import { declare } from './engine';
import { anything, errorCode, returnCode, saying, statusCode, success, type Rule } from './rules';

/** What opens a service: a sub-app's session, a fixed token of the build, or a digest of what is sent. */
export type Credential =
  | 'Driver'
  | 'HRM'
  | 'CRM'
  | 'Ticket'
  | 'tokenERPClient'
  | 'baseTokenTMS'
  | 'baseTokenTicket'
  | 'baseTokenAMSUpload'
  /** The ticket session, or the upload token without one. */
  | 'ticketOrUpload'
  | 'signed'
  /** Signed as the app, without naming it in the record. */
  | 'signedMobileapp';

export type Service = {
  /** The setting that holds its address. */
  baseUrl: keyof typeof config.baseUrls;
  credential?: Credential;
  /** How most of its replies are judged. */
  rule: Rule;
  /** The word that names the caller: it leads every record as `ClientKey`, and chooses the key that signs it. */
  client?: ClientWord;
};

/** Transport management. */
export const transport = declare({ baseUrl: 'baseUrlAPITMSQOVV2', credential: 'Driver', rule: success });
export const transportHook = declare({ baseUrl: 'baseUrlAPITMSQOVV2', credential: 'baseTokenTMS', rule: success });
export const openTransport = declare({ baseUrl: 'baseUrlAPITMSQOVV2', rule: success });

export const hr = declare({ baseUrl: 'baseUrlQOVIHR', credential: 'HRM', rule: success });
/** What the HR service is asked for. It may refuse without a word on the screen. */
export const hrRecords = declare({ baseUrl: 'baseUrlQOVIHR', credential: 'HRM', rule: saying(success) });
export const openHr = declare({ baseUrl: 'baseUrlQOVIHR', rule: success });

export const crm = declare({ baseUrl: 'baseUrlCRMV2', credential: 'CRM', rule: statusCode() });
export const openCrm = declare({ baseUrl: 'baseUrlCRMV2', rule: statusCode() });

/** Tickets and assets. */
export const tickets = declare({ baseUrl: 'baseUrlAMS', credential: 'Ticket', rule: success });
export const openTickets = declare({ baseUrl: 'baseUrlAMS', rule: success });

export const erpClient = declare({ baseUrl: 'baseUrlAPIERPCLIENT', credential: 'tokenERPClient', rule: anything });

/** The courier services of the two brands. Screens and operations of either may ask both. */
export const courierAs = (client?: ClientWord) =>
  declare({ baseUrl: 'baseUrlCPQOV', credential: 'signed', rule: returnCode(), client });
export const expressAs = (client?: ClientWord) =>
  declare({ baseUrl: 'baseUrlCPQOX', credential: 'signed', rule: errorCode, client });

export const courier = courierAs('mobileapp');
export const express = expressAs('mobileapp');
/** For records that name no caller. */
export const bareCourier = courierAs();
export const bareExpress = expressAs();
