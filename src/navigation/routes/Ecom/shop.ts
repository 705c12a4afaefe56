/*
 * Registers the shop's cart, checkout, address, order and product routes, and merges their params
 * into `RouteParams`. The merge exists at compile time only and the table at run time, so a
 * route's key has to be spelled the same in both. Entries whose params are required pair the
 * screen function with the name of one required field.
 */
import type { AddressBookEntry, ShopOrderRecord } from '@/api/courier/shopOrders';
import CartEcom from '@/screen/Ecom/cart/CartEcom';
import AddressEcom from '@/screen/Ecom/checkout/AddressEcom';
import CheckoutEcom from '@/screen/Ecom/checkout/CheckoutEcom';
import ListAddressEcom from '@/screen/Ecom/checkout/ListAddressEcom';
import type { CheckoutParams } from '@/screen/Ecom/checkout/order';
import DetailsOrderEcom from '@/screen/Ecom/orders/DetailsOrderEcom';
import ProductEcom from '@/screen/Ecom/products/ProductEcom';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * `codeUser` is needed for a new and an existing address alike. The type doesn't tie `isEdit`
     * to `id` or `entry`, so one can arrive without the others.
     */
    AddressEcom: { codeUser: string; isEdit?: boolean; id?: number; entry?: AddressBookEntry };
    CheckoutEcom: { params: CheckoutParams };
    DetailsOrderEcom: { item: ShopOrderRecord };
    ListAddressEcom: { codeUser: string; params: CheckoutParams };
    ProductEcom: { value: string };
  }
}

export const shop: Screens = {
  AddressEcom: ['codeUser', () => AddressEcom],
  CartEcom: () => CartEcom,
  CheckoutEcom: ['params', () => CheckoutEcom],
  DetailsOrderEcom: ['item', () => DetailsOrderEcom],
  ListAddressEcom: ['codeUser', () => ListAddressEcom],
  ProductEcom: ['value', () => ProductEcom],
};
