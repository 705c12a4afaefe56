/*
 * Keeps the address books and orders of the staff shop and answers the requests that read or
 * change them. The first data come from `createAddresses` and `createOrders`; afterwards the
 * handlers change the shared `data` in place, so an order placed lowers `available` on the shop's
 * own products. `recordOf` shapes both the first orders and new ones.
 */
import {
  CreatAddressBooksForEmployee,
  CreateProductOrder,
  GetListAddressByAndroidKey,
  GetListProductOrders,
  type AddressBookEntry,
} from '../../src/api/courier/shopOrders';
import { people } from '../cast';
import { districts, provinces, wards } from '../CRM/places';
import type { Answers } from '../frame';
import type { Product } from './products';

type Order = Pick<Parameters<typeof CreateProductOrder.carryOut>[0], 'PayMethod' | 'OrderItems' | 'Receiver'>;

/** Each person has a book of their own. */
type Entry = AddressBookEntry & { AndroidKey: string };

/**
 * Codes are compared as text, hence `String(id)` for districts and wards. A code that is not found
 * leaves its name undefined.
 */
const namesOf = ({ provinceAreaCode, districtAreaCode, wardAreaCode }: Order['Receiver']) => ({
  provinceAreaName: provinces.find(({ value }) => value === provinceAreaCode)?.name,
  districtAreaName: districts(provinceAreaCode).find(({ id }) => String(id) === districtAreaCode)?.district_name,
  wardAreaName: wards(districtAreaCode).find(({ id }) => String(id) === wardAreaCode)?.ward_name,
});

export const createAddresses = () =>
  [
    ['Nhà riêng', '128/5 Lê Văn Sỹ', '50'],
    ['Nhà bố mẹ', '27 Trần Phú', '43'],
  ].map(([addressName, fullAddress, province], n): Entry => {
    const district = districts(province)[1]!.id;
    const address = {
      addressCode: `DC${n + 1}`,
      addressName: addressName!,
      contactName: n ? 'Nguyễn Văn Bình' : people.demo.name,
      contactPhone: n ? '0912345678' : people.demo.phone,
      fullAddress: fullAddress!,
      provinceAreaCode: province!,
      districtAreaCode: String(district),
      wardAreaCode: String(wards(district)[0]?.id ?? ''),
    };
    return { ...address, ...namesOf(address), addressDefault: n ? 'N' : 'Y', AndroidKey: 'demo' };
  });

/**
 * The buyer is taken from `Receiver.addressCode`, so callers must put the person's code there;
 * `GetListProductOrders` later compares it with `partnerCode`. Prices and quantities may be text
 * and are turned into numbers for the total.
 */
function recordOf(id: number, { PayMethod, OrderItems, Receiver }: Order, products: Product[]) {
  const payment = PayMethod === '03' ? 'Trừ lương' : 'Tiền mặt - Chuyển khoản';
  const { districtAreaName, provinceAreaName } = namesOf(Receiver);
  return {
    id,
    buyer: Receiver.addressCode,
    orderValue: `DH${240_100 + id}`,
    orderStatusCode: '02',
    ngaygiaodich: Date.now(),
    totalPrice: OrderItems.reduce((sum, { price, quantity }) => sum + Number(price) * Number(quantity), 0),
    httt: payment,
    paymentType: payment,
    partnerName: Receiver.contactName,
    receiverPhone: Receiver.contactPhone,
    receiverAddress: Receiver.fullAddress,
    receiverDistrict: districtAreaName,
    receiverCity: provinceAreaName,
    deliverOrder: '',
    details: OrderItems.map(({ productValue, price, quantity }) => {
      const product = products.find(({ value }) => value === productValue);
      return { productName: product?.productname, img: product?.products, price, quantity };
    }),
  };
}

/** One in each status, the newest first, and two older ones. */
export const createOrders = (products: Product[], address: AddressBookEntry, waybills: string[]) =>
  ['03', '02', '04', '05', '04', '04'].map((orderStatusCode, n) => {
    // The newest order has two products, one monitor at 1,200,000 and two helmets at 60,000, which
    // makes 1,320,000. The list must therefore hold at least eight products.
    const bought = n ? [products[n]!] : [products[2]!, products[7]!];
    const OrderItems = bought.map(({ value, giathanhly }, m) => ({
      productValue: value,
      price: giathanhly,
      quantity: String(m + 1),
    }));
    // The spread comes first so that the status, date and waybill below replace those of a fresh
    // order. Ids fall from 6 to 1, and the next order gets 7.
    return {
      ...recordOf(
        6 - n,
        { PayMethod: n % 2 ? '03' : '04', OrderItems, Receiver: { ...address, addressCode: people.demo.code } },
        products,
      ),
      orderStatusCode,
      ngaygiaodich: Date.now() - [0, 0.1, 2, 4, 20, 35][n]! * 86_400_000,
      deliverOrder: ['03', '04'].includes(orderStatusCode) ? (waybills[n] ?? '') : '',
    };
  });

type Data = { products: Product[]; addresses: Entry[]; orders: ReturnType<typeof createOrders> };

export function answerOrders({ answer }: Answers, data: Data) {
  const bookOf = (key: string) => data.addresses.filter(({ AndroidKey }) => AndroidKey === key);

  answer(GetListAddressByAndroidKey, ({ AndroidKey }) => ({ ReturnCode: '200', data: bookOf(AndroidKey) }));

  answer(CreatAddressBooksForEmployee, (address) => {
    const book = bookOf(address.AndroidKey);
    const saved = { ...address, ...namesOf(address), addressDefault: 'Y' };
    const known = book.find(({ addressCode }) => addressCode === address.addressCode);
    // Clears the old default before the saved entry is written with 'Y'; the other way round, an
    // edited address would lose its mark. `bookOf` returns the stored objects, so this changes
    // `data` itself.
    for (const entry of book) entry.addressDefault = 'N';
    if (known) Object.assign(known, saved);
    else data.addresses.push(saved);
    return { ReturnCode: '200' };
  });

  answer(CreateProductOrder, (order) => {
    const productOf = (code: string) => data.products.find(({ value }) => value === code);
    // An unknown product counts as none available. Asking for 6 laptops when 5 are left fails and
    // reports 5.
    const results = order.OrderItems.map(({ productValue, quantity }) => {
      const available = productOf(productValue)?.available ?? 0;
      return { productValue, quantity: available, success: Number(quantity) <= available };
    });
    // One line that falls short refuses the whole order before any stock is taken.
    if (results.some(({ success }) => !success)) return { ReturnCode: '400', Data: results };

    for (const { productValue, quantity } of order.OrderItems) productOf(productValue)!.available -= Number(quantity);
    data.orders.unshift(recordOf(data.orders.length + 1, order, data.products));
    return { ReturnCode: '200' };
  });

  // Both ends of the time span count, and status '01' matches any order.
  answer(GetListProductOrders, ({ partnerCode, fromDate, toDate, status }) => ({
    ReturnCode: '200',
    Data: data.orders.filter(
      ({ buyer, ngaygiaodich, orderStatusCode }) =>
        buyer === partnerCode &&
        ngaygiaodich >= fromDate &&
        ngaygiaodich <= toDate &&
        ['', '01', orderStatusCode].includes(status),
    ),
  }));
}
