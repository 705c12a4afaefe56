import { CART_KEY } from '@/constants/storageKeys';
import { storage, useStoredString } from '@/platform/keyValue';
import { parseList, parseObject } from '@/utils/json';
import { textOf } from '@/utils/texts';

/** A product's code, and how many of it. Everything else is asked for anew. */
export type CartLineRecord = { value: string; qty: string };

/** The list is stored as JSON text inside JSON text. */
function linesOf(text?: string): CartLineRecord[] {
  const inner = parseObject<{ DataCart?: string }>(text)?.DataCart;
  return parseList<Partial<CartLineRecord> | null>(inner)
    .map((line) => ({ value: textOf(line?.value), qty: textOf(line?.qty) }))
    .filter(({ value, qty }) => value && Number(qty) > 0);
}

const read = () => linesOf(storage.getString(CART_KEY));
const write = (lines: CartLineRecord[]) => storage.set(CART_KEY, JSON.stringify({ DataCart: JSON.stringify(lines) }));

/** The cart belongs to the phone. Each change applies to what is stored at that moment, whichever screen makes it. */
export const cart = {
  has: (value: string) => read().some((line) => line.value === value),
  add: (value: string, qty: string) => write([...read(), { value, qty }]),
  setQuantity: (value: string, qty: number) =>
    write(read().map((line) => (line.value === value ? { value, qty: String(qty) } : line))),
  remove: (values: string[]) => write(read().filter(({ value }) => !values.includes(value))),
  clear: () => write([]),
};

/** The lines, in the order in which they were added. */
export const useCart = () => linesOf(useStoredString(CART_KEY)[0]);
