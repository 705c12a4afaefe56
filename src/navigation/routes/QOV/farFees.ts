/*
 * Registers three routes for far fees. The details require both a statement row and `isTPVH`, so a
 * caller has to pass the flag even when it is false; the pair names `data` alone.
 */
import type { FeeStatementRow } from '@/api/courier/farFees';
import BangkePhiTraXa from '@/screen/QOV/farFees/BangkePhiTraXa';
import DetailsFee from '@/screen/QOV/farFees/DetailsFee';
import ListBillEmp from '@/screen/QOV/farFees/ListBillEmp';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `isTPVH`: the user works as a head of operations. */
    DetailsFee: { data: FeeStatementRow; isTPVH: boolean };
  }
}

export const farFees: Screens = {
  BangkePhiTraXa: () => BangkePhiTraXa,
  DetailsFee: ['data', () => DetailsFee],
  ListBillEmp: () => ListBillEmp,
};
