import { CreateProductOrder, GetListProductOrders, type AddressBookEntry } from '@/api/courier/shopOrders';
import type { ShopProductRecord } from '@/api/courier/shopProducts';
import { recordKind } from '@/components/data/records/kinds';
import { asSent } from '@/components/data/records/sameValues';
import { amountOf } from '@/utils/numbers';

export type CheckoutLineRecord = {
  value: string;
  qty: string;
  price: number;
  /** The code of the branch that sells it. */
  org: string;
  /** The cart names a product by the first, "Mua ngay" by the second. */
  productname?: string;
  productName?: string;
  img?: ShopProductRecord['products'];
};

export type CheckoutParams = { TotalFee: number; OrderItems: CheckoutLineRecord[] };

export const SHOP_PAY_METHODS = [
  { code: '04', title: 'Tiền mặt - Chuyển khoản', subtitle: 'Thanh toán khi nhận hàng', picture: 'MoneyEcom' },
  { code: '03', title: 'Trừ lương', subtitle: 'Trừ vào tiền lương', picture: 'cardEcom' },
] as const;

export type PayMethod = (typeof SHOP_PAY_METHODS)[number]['code'];

export const lineOf = (
  product: ShopProductRecord,
  qty: string,
  nameField: 'productname' | 'productName' = 'productname',
): CheckoutLineRecord => ({
  value: product.value,
  qty,
  price: amountOf(product.giathanhly),
  org: product.machinhanh ?? '',
  [nameField]: product.productname,
  img: product.products,
});

export const nameOf = ({ productname, productName }: CheckoutLineRecord) => productname ?? productName;

export const totalOf = (lines: CheckoutLineRecord[]) =>
  lines.reduce((sum, { price, qty }) => sum + price * Number(qty), 0);

/** What has no price cannot be ordered. */
export function checkoutOf(lines: CheckoutLineRecord[]): CheckoutParams {
  const OrderItems = lines.filter(({ price }) => price > 0);
  return { TotalFee: totalOf(OrderItems), OrderItems };
}

/** The branches in the order in which they are sent to, that of a record's keys: whole numbers first, ascending. */
export const branchesOf = (lines: CheckoutLineRecord[]) =>
  Object.keys(Object.fromEntries(lines.map(({ org }) => [org, true])));

/** The order for the lines of one branch. */
export const orderOf = (
  OrgCode: string,
  lines: CheckoutLineRecord[],
  PayMethod: PayMethod,
  partnerId: string,
  to: AddressBookEntry,
) => ({
  NoPacks: lines.length,
  OrgCode,
  TotalFee: totalOf(lines),
  PayMethod,
  OrderItems: lines.map(({ value, price, qty }) => ({ productValue: value, price, quantity: qty })),
  Receiver: {
    addressCode: partnerId,
    contactName: to.contactName,
    districtAreaCode: to.districtAreaCode,
    wardAreaCode: to.wardAreaCode,
    fullAddress: to.fullAddress,
    provinceAreaCode: to.provinceAreaCode,
    contactPhone: to.contactPhone,
  },
});

export type Order = ReturnType<typeof orderOf>;

/** The lines that an order holds, with the amounts and prices that were sent. */
export const linesIn = ({ OrderItems }: Order, lines: CheckoutLineRecord[]) =>
  lines.flatMap((line) => {
    const item = OrderItems.find(({ productValue }) => productValue === line.value);
    return item ? { ...line, qty: item.quantity, price: item.price } : [];
  });

export const productsIn = ([{ OrderItems }]: [Order]) => OrderItems.map(({ productValue }) => productValue);

const day = 86_400_000;

/** A listed order names its products, but not their codes. A cancelled one ("05") was placed earlier. */
export const newOrder = recordKind(
  { name: 'shopOrder', subApp: 'Ecom', make: CreateProductOrder, about: ({ OrgCode }) => OrgCode },
  async ({ Receiver: { addressCode: partnerCode } }) => {
    // A lost answer may be weeks old, and the phone's clock off.
    const span = { fromDate: Date.now() - 31 * day, toDate: Date.now() + day };
    const { Data } = await GetListProductOrders({ partnerCode, ...span, status: '01' });
    return Data?.filter(({ orderStatusCode }) => orderStatusCode !== '05');
  },
  {
    newBy: 'list',
    keyOf: ({ id, orderValue }) => id || orderValue,
    // The address may be written in other words than those that were sent.
    shown: ({ details = [] }, { OrderItems }) => ({
      OrderItems: asSent(
        details.map(({ price, quantity }) => ({ price, quantity })),
        OrderItems,
      ),
    }),
    tell: ({ orderValue, details = [], receiverAddress }) =>
      [orderValue, ...details.map(({ productName, quantity }) => `${quantity} ${productName}`), receiverAddress].join(
        ', ',
      ),
  },
);

export const areaOf = ({ wardAreaName, districtAreaName, provinceAreaName }: AddressBookEntry) =>
  [wardAreaName, districtAreaName, provinceAreaName].filter(Boolean).join(',');
