import type { Fields } from './engine';

export type Rule = {
  /** Whether the reply is a good one. */
  accepts: (reply: Fields) => boolean;
  /** What the user reads when it is not. An empty text shows nothing. */
  refusal: (reply: Fields) => string;
  /** The least that a good reply holds. */
  example: Fields;
};

/** The first of these fields that says something. A service may answer with a list of messages, or with records. */
const firstText = (reply: Fields, fields: string[]) => fields.map((field) => textOf(reply[field])).find(Boolean) ?? '';

const textOf = (value: unknown) =>
  [value]
    .flat()
    .map((part) => (typeof part === 'object' && part !== null ? Object.values(part) : part))
    .flat()
    .filter((text) => typeof text === 'string' && text !== '')
    .join('\n');

const rule = (example: Fields, accepts: Rule['accepts'], ...texts: string[]): Rule => ({
  example,
  accepts,
  refusal: (reply) => firstText(reply, texts),
});

export const anyText = ['ReturnMessage', 'ErrorMessage', 'errorMessage', 'message'];

/** What a service says in its own words, wherever it says it. */
export const messageOf = (reply: Fields) => firstText(reply, anyText);

/** Codes arrive as text or as numbers. */
const says = (field: string, code: string) =>
  [{ [field]: code }, (reply: Fields) => String(reply[field]) === code] as const;

export const success = rule({ success: true }, (reply) => reply.success === true, 'message');
export const statusCode = (code = '200') => rule(...says('statusCode', code), 'message');
export const errorCode = rule(...says('errorCode', '200'), 'errorMessage');
export const upperErrorCode = rule(...says('ErrorCode', '200'), 'ErrorMessage');
export const returnCode = (code = '200') => rule(...says('ReturnCode', code), ...anyText);
/** Some good replies come without their code. */
export const returnCodeIfAny = rule({}, ({ ReturnCode }) => String(ReturnCode ?? '200') === '200', ...anyText);
/** Every reply will do. */
export const anything = rule({}, () => true);

/** A rule of its own, with the least that a good reply holds. */
export const when = (example: Fields, accepts: Rule['accepts'], ...texts: string[]) =>
  rule(example, accepts, ...(texts.length ? texts : anyText));

/** The same rule, which also wants something in this field of the reply. */
export const having = (judged: Rule, field: string, example: unknown = []): Rule => ({
  ...judged,
  example: { ...judged.example, [field]: example },
  accepts: (reply) => judged.accepts(reply) && Boolean(reply[field]),
});

/** The same rule, which also wants a list with at least one row in this field. */
export const withRows = (judged: Rule, field: string, row: Fields): Rule => ({
  ...judged,
  example: { ...judged.example, [field]: [row] },
  accepts: (reply) => judged.accepts(reply) && Array.isArray(reply[field]) && reply[field].length > 0,
});

/** The same rule, with the text of a refusal read from other fields. */
export const showing = (judged: Rule, ...fields: string[]): Rule => ({
  ...judged,
  refusal: (reply) => firstText(reply, fields),
});

/**
 * The same rule, with one text for every refusal, or with another one for requests that fail. Without a text, a
 * refusal shows nothing, and a failed request what the service says.
 */
export const saying = (judged: Rule, text = '', failure = text): Rule => ({
  ...judged,
  refusal: ({ status }) => (Number(status) >= 400 ? failure : text),
});

/** The same rule, with this text for a refusal that brings none. Failed requests (status 400 and up) don't get it. */
export const otherwise = (judged: Rule, text: string): Rule => ({
  ...judged,
  refusal: (reply) => judged.refusal(reply) || (Number(reply.status) >= 400 ? '' : text),
});

/** The same rule, with the service's message as it stands in the reply: a text between quotes. */
export const quoted = (judged: Rule): Rule => ({
  ...judged,
  refusal: ({ message }) => (message ? JSON.stringify(message) : ''),
});
