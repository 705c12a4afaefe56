import { redirectableOrderPages, type RedirectableOrder } from '@/api/courier/redirections';

export type SenderPhoneGroup = { numberPhone: string | null; data: RedirectableOrder[] };

/** Orders without a phone come first; of the others, neighbours with the same one stand together. */
export function convertData(orders: RedirectableOrder[]) {
  const phoneless = orders.filter((order) => !order.senderContactTel);
  const groups: SenderPhoneGroup[] = phoneless.length > 0 ? [{ numberPhone: null, data: phoneless }] : [];
  for (const order of orders) {
    const numberPhone = order.senderContactTel;
    if (!numberPhone) continue;
    if (groups.at(-1)?.numberPhone !== numberPhone) groups.push({ numberPhone, data: [] });
    groups.at(-1)!.data.push(order);
  }
  return groups;
}

/** Each page brings its own groups. */
export const groupPages = Object.assign(
  async (...asked: Parameters<typeof redirectableOrderPages>) => {
    const page = await redirectableOrderPages(...asked);
    return { ...page, items: convertData(page.items) };
  },
  { address: redirectableOrderPages.address },
);
