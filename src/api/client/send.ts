import type { AxiosResponse } from 'axios';

import * as settings from '@/constants/settings';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { generatorToken, type ClientWord } from '@/utils/signing';
import { hearTime } from './clock';
import type { Fields, Options } from './engine';
import { emptyForm, formOf } from './form';
import { HttpInstance, parseResponseData, type ApiErrorReject } from './http';
import { mend, unmended } from './mend';
import { messageOf, type Rule } from './rules';
import { secrets } from './secrets';
import type { Credential, Service } from './services';
import { handleCRMError, handleDriverError, handleHRMError, handleTicketError, sessionHeaders } from './sessions';

type Request = Service & Options & { rule: Rule; declared: string; method: string; path: string; record: Fields };

/** Ends a session that its service no longer accepts. */
const sessionHandlers: Partial<Record<Credential, (error: ApiErrorReject) => Promise<ApiErrorReject>>> = {
  Driver: handleDriverError,
  HRM: handleHRMError,
  CRM: handleCRMError,
  Ticket: handleTicketError,
};

/** Sends one request and judges its reply. What is not a good one is thrown, with the text for the user. */
export async function send<Reply>(request: Request) {
  const { baseUrl, path, method, asForm, credential, ends = credential, rule } = request;
  const given = unmended(named(request));
  const record = request.adds ? secrets[request.adds](given) : given;
  const isForm = record instanceof FormData;
  const { text, headers, ...packed } = asForm && !isForm ? await packForm(record) : pack(record, method);
  const proof = () => proofOf(credential, record, text);
  const sent = proof();

  let answer: AxiosResponse;
  try {
    answer = await HttpInstance.request({
      method,
      url: settings.baseUrls[baseUrl] + path,
      timeout: request.timeout,
      headers: { ...sent, ...headers },
      ...packed,
    });
    hearTime(baseUrl, answer.headers.date);
  } catch (failure) {
    const error = failure as ApiErrorReject;
    // A late refusal of an old session must not end the new one.
    const handle = ends && hasSession(ends, credential) && sessionHandlers[ends];
    if (handle && sent.Authorization === proof().Authorization) await handle(error);
    const reason = error.status ? rule.refusal(error) || messageOf(error) : '';
    throw reason && hasAnswered(error, ends) ? new Refusal(reason, error) : new NoAnswer(error, reason);
  }

  // A network that wants a login of its own answers every request with its page.
  const says = typeof answer.data === 'object' && answer.data !== null;
  const reply: Fields = request.asItCame && says ? answer.data : parseResponseData(answer);
  if (!rule.accepts(reply)) throw says ? new Refusal(rule.refusal(reply), reply) : new NoAnswer(reply);
  const mended = mend(reply, request.declared);
  if (!rule.accepts(mended)) throw new NoAnswer(reply); // what made it a good one was of no use
  return mended as Reply;
}

/** A fixed token may be refused to somebody who has no session that could end. */
const hasSession = (ends: Credential, sent?: Credential) =>
  ends === sent || !(ends in sessionHeaders) || !!sessionHeaders[ends as keyof typeof sessionHeaders]().Authorization;

/** A server that fails, or has no time, has not judged what was asked. Some services end a session with 408. */
function hasAnswered({ status = 0 }: ApiErrorReject, ends: Request['ends']) {
  if (status !== 408) return status < 500 && status !== 429;
  const subApp: SubApp | undefined = ends && ends in subApps ? subApps[ends as SubAppName] : undefined;
  return !!subApp?.expiry?.statuses.includes(status);
}

/** The record with the word that names its caller. */
function named({ record, client, beforeClient = [] }: Request): Fields {
  if (!client) return record;
  return { ...Object.fromEntries(beforeClient.map((field) => [field, undefined])), ClientKey: client, ...record };
}

/** A record as it travels. `text` is made once: what is signed is what is sent. */
type Packed = { params?: Fields; data?: unknown; headers?: Record<string, string>; text?: string };

function pack(record: Fields, method: string): Packed {
  if (method === 'GET') return { params: record };
  if (record instanceof FormData) return { data: record };
  const text = JSON.stringify(record);
  return { text, data: text, headers: { 'Content-Type': 'application/json' } };
}

const packForm = async (record: Fields): Promise<Packed> =>
  Object.keys(record).length === 0 ? { data: emptyForm.data, headers: emptyForm.type } : { data: await formOf(record) };

function proofOf(
  credential: Credential | undefined,
  record: Fields,
  text?: string,
): Record<string, string | undefined> {
  switch (credential) {
    case undefined:
      return {};
    case 'signed':
      return record.ClientKey && text ? { Authorization: generatorToken(text, record.ClientKey as ClientWord) } : {};
    case 'signedMobileapp':
      return { Authorization: generatorToken(text ?? '', 'mobileapp') };
    case 'ticketOrUpload':
      return { Authorization: sessionHeaders.Ticket().Authorization ?? settings.baseTokenAMSUpload };
    case 'Driver':
    case 'HRM':
    case 'CRM':
    case 'Ticket':
      return sessionHeaders[credential]();
    default:
      return { Authorization: settings[credential] };
  }
}
