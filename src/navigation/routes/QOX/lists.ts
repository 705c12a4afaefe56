import BillNotReceiverQOX from '@/screen/QOX/lists/BillNotReceiverQOX';
import BookingBill from '@/screen/QOX/lists/BookingBill';
import DeliveryBill from '@/screen/QOX/lists/DeliveryBill';
import WaitingBook from '@/screen/QOX/lists/WaitingBook';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** The code that the list is filtered by. */
    BookingBill: { barcodes?: string } | undefined;
    /** The code that the list is filtered by. */
    DeliveryBill: { barcodes?: string } | undefined;
  }
}

export const lists: Screens = {
  BillNotReceiverQOX: () => BillNotReceiverQOX,
  BookingBill: () => BookingBill,
  DeliveryBill: () => DeliveryBill,
  WaitingBook: () => WaitingBook,
};
