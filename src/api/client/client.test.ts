/*
 * Holds the API client to its contract from the outside: what a call sends, how a reply is judged,
 * and when a session ends. Operations are made by the service factories, then called against the
 * sandbox, which either hands back the request or gives the answer that a test has set. Replies
 * are set for an operation, while failures replace `fetch` as a whole. The session tests share the
 * driver's two storage keys, so they sign in before they call.
 */
import { received } from '@test/received';
import { sandbox } from '@test/setup';
import { DRIVER_AUTH, DRIVER_USER_DATA_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { generatorToken } from '@/utils/signing';
import type { Fields, Operation } from './engine';
import { errorCode, returnCode, success } from './rules';
import { bareCourier, courier, courierAs, tickets, transport } from './services';

/**
 * Changes the type alone, so that one table can pass ids and bodies in any order and number. The
 * way through `unknown` is needed because the argument lists differ.
 */
const anyCall = <Args extends unknown[]>(operation: Operation<Args, Fields>) =>
  operation as unknown as Operation<unknown[]>;

describe('a request', () => {
  const byId = anyCall(transport('PUT v1/transport-trips/:id'));
  const list = anyCall(transport('GET v1/transport-trips'));
  // Without a method in its address it is sent by POST, and without an `:id` in it, ids are added
  // at the end.
  const named = anyCall(bareCourier('confirmApartBill'));

  // Each row has a title, the call, the method with path and query, and the body. A space becomes
  // `%20` in a path but `+` in a query, and an undefined field is left out of the query.
  test.each([
    ['an id fills the address', () => byId(7, { a: 1 }), 'PUT /baseUrlAPITMSQOVV2/api/v1/transport-trips/7', '{"a":1}'],
    ['in any order', () => byId({ a: 1 }, 7), 'PUT /baseUrlAPITMSQOVV2/api/v1/transport-trips/7', '{"a":1}'],
    ['escaped', () => byId('a/b c', {}), 'PUT /baseUrlAPITMSQOVV2/api/v1/transport-trips/a%2Fb%20c', '{}'],
    ['a list is a body', () => named([1, 2]), 'POST /baseUrlCPQOV/v1/confirmApartBill', '[1,2]'],
    ['further ids follow', () => named({ a: 'Đ' }, 'K1'), 'POST /baseUrlCPQOV/v1/confirmApartBill/K1', '{"a":"Đ"}'],
    ['an empty id adds nothing', () => named({}, ''), 'POST /baseUrlCPQOV/v1/confirmApartBill', '{}'],
    [
      'a query',
      () => list({ page: 1, vehicle: undefined, name: 'Lê & Đỗ' }),
      'GET /baseUrlAPITMSQOVV2/api/v1/transport-trips?page=1&name=L%C3%AA+%26+%C4%90%E1%BB%97',
      '',
    ],
  ])('%s', async (_, call, address, body) => {
    const request = await received(call);
    // The host is left out of the comparison; the path already tells the services apart.
    const { pathname, search } = new URL(request.url);
    expect(`${request.method} ${pathname}${search}`).toBe(address);
    expect(await request.text()).toBe(body);
  });

  test('is signed over the very text that is sent', async () => {
    // `note` is to stand before the client key, and `missing`, which the payload lacks, adds
    // nothing. `amount` is not named, so it comes after the key, and its 0 is kept.
    const pay = anyCall(courierAs('vib')('confirmApartBill', undefined, { beforeClient: ['note', 'missing'] }));
    const request = await received(() => pay({ amount: 0, note: 'Ngõ 5, Đống Đa' }));
    const text = '{"note":"Ngõ 5, Đống Đa","ClientKey":"vib","amount":0}';
    expect(await request.text()).toBe(text);
    // The order of fields counts, as the token is made from the text: the same fields in another
    // order would be another text to sign.
    expect(request.headers.get('Authorization')).toBe(generatorToken(text, 'vib'));
  });
});

describe('a reply', () => {
  const operation = courier('anything');
  // The same code can mean either thing: `returnCode()` accepts '200', while `returnCode('0')`
  // refuses it.
  const judged = { success, errorCode, returnCode: returnCode(), zero: returnCode('0') };

  // The last column is the message of the refusal, or undefined where the reply passes. The text
  // 'true' is no success. A list of messages is joined by line breaks, and an empty
  // `ReturnMessage` gives way to `errorMessage`.
  test.each([
    ['success', { success: true }, undefined],
    ['success', { success: 'true', message: 'Không' }, 'Không'],
    ['errorCode', { errorCode: 200 }, undefined],
    ['errorCode', { errorCode: '401', errorMessage: 'Sai mã' }, 'Sai mã'],
    ['returnCode', { ReturnCode: '200' }, undefined],
    ['returnCode', { ReturnCode: '1', ReturnMessage: [{ text: 'Đơn 1' }, { text: 'Đơn 2' }] }, 'Đơn 1\nĐơn 2'],
    ['returnCode', { ReturnCode: '1', ReturnMessage: '', errorMessage: 'Khoá' }, 'Khoá'],
    ['zero', { ReturnCode: '200', ReturnMessage: 'Không thấy' }, 'Không thấy'],
  ] as const)('%s of %j', async (rule, reply, refusal) => {
    // `call` carries the rule under test, and `operation` has the same address, which is enough
    // for the reply set on it to reach `call`.
    const call = courier('anything', judged[rule]);
    sandbox.reply(operation, reply);
    if (refusal === undefined) await expect(call()).resolves.toMatchObject({ ...reply, status: 200 });
    else await expect(call()).rejects.toMatchObject({ message: refusal });
  });

  // A 400 is the service's verdict on the request, hence a `Refusal`. With 408, 429 and 5xx, a
  // page instead of JSON, even under status 200, or a broken line, the service has not judged it:
  // `NoAnswer`.
  test.each([
    ['with a message', () => Response.json({ message: 'Hết hạn' }, { status: 500 }), NoAnswer, 'Hết hạn', 500],
    ['of too many requests', () => Response.json({ message: 'Chậm lại' }, { status: 429 }), NoAnswer, 'Chậm lại', 429],
    ['of a timeout', () => Response.json({ message: 'Quá lâu' }, { status: 408 }), NoAnswer, 'Quá lâu', 408],
    ['that is a verdict', () => Response.json({ message: 'Sai mã' }, { status: 400 }), Refusal, 'Sai mã', 400],
    ['that is a page', () => new Response('<html>', { status: 502 }), NoAnswer, '', 502],
    ['that is a page of the network', () => new Response('<html>'), NoAnswer, '', 200],
    ['that never came', () => Promise.reject(new Error('no line')), NoAnswer, '', undefined],
  ])('of a failure, %s', async (_, answer, kind, message, status) => {
    sandbox.fetch = answer as typeof sandbox.fetch;
    // The error is turned into a value so that its class and its fields can both be checked.
    // Should the call succeed, its reply would fail the class check.
    const error = await operation().catch((thrown: unknown) => thrown);
    expect(error).toBeInstanceOf(kind);
    // Without a status there was no response, and `reply` holds what `fetch` threw.
    expect(error).toMatchObject({ message, reply: status ? { status } : { message: 'no line' } });
  });
});

describe('a session', () => {
  const trips = transport('GET v1/transport-trips');
  const refused = (status: number) => () => Response.json({ message: 'Hết phiên' }, { status });
  const signIn = (authorization: string) => {
    storage.set(DRIVER_AUTH, JSON.stringify({ authorization, uuid: 'u' }));
    storage.set(DRIVER_USER_DATA_KEY, '{}');
  };

  // The second column is the token that is left: 401 and 408 end the session, while a 500 leaves
  // it alone.
  test.each([
    [401, undefined],
    [408, undefined],
    [500, 'first'],
  ])('after status %i', async (status, left) => {
    signIn('first');
    sandbox.answer(trips, refused(status));
    // Three calls are refused at once, as when a screen loads; `allSettled` waits for them without
    // failing on their errors.
    await Promise.allSettled([trips(), trips(), trips()]);
    expect(storage.getObject<{ authorization: string }>(DRIVER_AUTH)?.authorization).toBe(left);
  });

  test('is not ended by a late refusal of the one before', async () => {
    signIn('first');
    // The new sign-in happens while the first call is under way, so its 401 concerns the token
    // 'first'. Ending whatever session is stored by then would log out 'second'.
    sandbox.answer(trips, () => {
      signIn('second');
      return refused(401)();
    });
    await expect(trips()).rejects.toMatchObject({ message: 'Hết phiên' });
    expect(storage.getObject(DRIVER_AUTH)).toEqual({ authorization: 'second', uuid: 'u' });
  });

  // A 401 from the ticket service must leave the driver's stored user data in place.
  test('belongs to its own family', async () => {
    signIn('first');
    const task = tickets<[id: number]>('GET v1/tasks/:id');
    sandbox.answer(task, refused(401));
    await expect(task(7)).rejects.toThrow();
    expect(storage.getString(DRIVER_USER_DATA_KEY)).toBe('{}');
  });
});
