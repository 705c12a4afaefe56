/*
 * Gives the shop screens the parameters they open with. Where these are functions, they take
 * products, addresses and orders from the shop's own data, so the screens show things that exist
 * there; '10001' is the first product made by `createProducts`.
 */
import { checkoutOf, lineOf } from '../../src/screen/Ecom/checkout/order';
import type { Tour } from '../tour';
import type { Product } from './products';

const checkout = (products: Product[]) => checkoutOf(products.slice(0, 2).map((product) => lineOf(product, '2')));

export const tour: Tour = {
  MainTabEcom: [{ tab: 'Home' }, { tab: 'Noti' }],
  ProductEcom: { params: { value: '10001' } },
  CartEcom: {},
  CheckoutEcom: { params: ({ shop }) => ({ params: checkout(shop.products) }) },
  ListAddressEcom: { params: ({ shop }) => ({ codeUser: 'demo', params: checkout(shop.products) }) },
  AddressEcom: { params: ({ shop }) => ({ codeUser: 'demo', isEdit: true, id: 1, entry: shop.addresses[0] }) },
  DetailsOrderEcom: { params: ({ shop }) => ({ item: shop.orders[0]! }) },
};
