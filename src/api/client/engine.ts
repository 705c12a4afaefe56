import type { Rule } from './rules';
import type { Credential, Service } from './services';

/** What a reply or a request carries, before a declaration gives it a type. */
export type Fields = Record<string, unknown>;

/** What names a record. It comes as a number or as text. */
export type Id = number | string;

export type Operation<Args extends unknown[] = never[], Reply = Fields> = ((...args: Args) => Promise<Reply>) & {
  /** Method, base URL setting and path: the sandbox answers by it. */
  address: string;
  rule: Rule;
};

/**
 * Makes a record, or takes a step that must not happen twice. It cannot be called like other operations: `make` in
 * `components/data/records` carries it out, and deals with a lost answer.
 */
export type Making<Args extends unknown[] = never[], Reply = Fields> = {
  address: string;
  rule: Rule;
  carryOut: (...args: Args) => Promise<Reply>;
};

let changedAt = 0;

/** When a record was last made or changed from here. What was loaded before may lack that. */
export const lastChange = () => changedAt;
/** Each is later than the last one, also by a clock that was set back. */
export const noteChange = () => void (changedAt = Math.max(changedAt + 1, Date.now()));

export const making = <Args extends unknown[], Reply>(operation: Operation<Args, Reply>): Making<Args, Reply> => ({
  address: operation.address,
  rule: operation.rule,
  carryOut: (...args) => operation(...args).finally(noteChange),
});

/**
 * Sends a loaded record back, or decides about one: others may have changed it meanwhile. `useChange` carries it out,
 * and deals with that.
 */
export type Changing<Args extends unknown[] = never[], Reply = Fields> = Making<Args, Reply> & { isChange: true };

export const changing = <Args extends unknown[], Reply>(operation: Operation<Args, Reply>): Changing<Args, Reply> => ({
  ...making(operation),
  isChange: true,
});

export type Options = {
  /** Another credential than the service's usual one. */
  credential?: Credential;
  /** The session that a refusal ends, when it is not the one that was sent. Null ends none. */
  ends?: Credential | null;
  /** What the record carries besides, and no screen should know. */
  adds?: keyof typeof import('./secrets').secrets;
  /** The fields that stand before `ClientKey`, where it does not lead the record. */
  beforeClient?: string[];
  /** Sends a plain record as a form. A file in it is { uri, name, type }. */
  asForm?: boolean;
  /** Answers the body as it came, when its own `status` matters. */
  asItCame?: boolean;
  /** Milliseconds, in place of a minute. */
  timeout?: number;
};

/**
 * Declares the operations of one service. `'PUT v1/trips/:id'` is an address, a bare name stands for
 * `POST v1/<name>`. Ids fill the address in order (a missing one is taken from the record) and further ones follow it;
 * the record is the body, or the query of a GET.
 */
export const declare =
  (service: Service) =>
  <Args extends unknown[], Reply = Fields>(
    address: string,
    rule: Rule = service.rule,
    options: Options = {},
  ): Operation<Args, Reply> => {
    const [, method = 'POST', path = `v1/${address}`] = /^([A-Z]+) (.+)$/.exec(address) ?? [];

    const operation = (...args: Args) => {
      const record = (args.find((arg) => typeof arg === 'object' && arg !== null) ?? {}) as Fields;
      const ids = args.filter((arg) => typeof arg === 'number' || (typeof arg === 'string' && arg !== ''));
      const encode = (id: unknown) => encodeURIComponent(String(id ?? ''));
      const filled = path.replace(/:(\w+)/g, (_, name: string) => encode(ids.shift() ?? record[name]));

      // Loaded with the first request: the sandbox reads the declarations too, and runs without the app.
      // eslint-disable-next-line @typescript-eslint/no-require-imports
      const { send } = require('./send') as typeof import('./send');
      return send<Reply>({
        ...service,
        rule,
        ...options,
        declared: address,
        method,
        path: [filled, ...ids.map(encode)].join('/'),
        record,
      });
    };

    return Object.assign(operation, { address: `${method} ${service.baseUrl}/${path.split('?')[0]}`, rule });
  };
