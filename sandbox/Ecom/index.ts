import type { Answers } from '../frame';
import { answerOrders, createAddresses, createOrders } from './orders';
import { answerProducts, createComments, createProducts } from './products';

/** The data of the staff shop. Its orders travel with the couriers' bills. */
export function shop(answers: Answers, { bills }: { bills: { code: string }[] }) {
  const products = createProducts();
  const addresses = createAddresses();
  const orders = createOrders(
    products,
    addresses[0]!,
    bills.map(({ code }) => code),
  );
  const data = { products, addresses, orders, comments: createComments() };

  answerProducts(answers, data);
  answerOrders(answers, data);

  return data;
}
