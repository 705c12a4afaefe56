/*
 * Creates the codes, parcels and orders once and hands the same object to the three groups of
 * answers, so a code made by one can be scanned into by another.
 */
import type { Answers } from '../frame';
import type { Bill } from '../QOV/bills';
import { answerCodes } from './codes';
import { createCodes, createParcels } from './data';
import { answerRedirections, createOrders } from './redirections';
import { answerScans } from './scans';

/** The data of the warehouses. */
export function warehouse(answers: Answers, courier: { bills: Bill[] }) {
  const data = { codes: createCodes(), parcels: createParcels(), orders: createOrders() };
  answerCodes(answers, data);
  answerScans(answers, data, courier);
  answerRedirections(answers, data);
  return data;
}
