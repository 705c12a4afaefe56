import type { Sandbox } from '..';
import { formOf, pricedOrderOf, priceRequestOf, senderCopyOf } from '../../src/screen/QOV/pickup/calculation';
import { unpricedOf } from '../../src/screen/QOV/pickup/order';
import { pricedOf } from '../prices';
import { waitingOrderOf } from './orders';

// The n-th order that waits, as the screens of a pickup hand it to one another.

type Data = Sandbox['data'];

export const waitingOrder = ({ courier }: Data, n: number) => waitingOrderOf(courier.pickupOrders[n]!);

const priced = (data: Data, n: number) => pricedOf(formOf(waitingOrder(data, n)), priceRequestOf);

export const unpricedOrder = (data: Data, n: number) => unpricedOf(waitingOrder(data, n));
export const pricedOrder = (data: Data, n: number) => pricedOrderOf(priced(data, n), waitingOrder(data, n));
export const senderCopy = (data: Data) => senderCopyOf(priced(data, 0));
