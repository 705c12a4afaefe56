/*
 * Composes the entry of a paper bill from a priced order, its quote and a few entered values. The
 * fees come from the quote, the codes and measures from the order, and fields that neither holds
 * get the placeholder text.
 */
import { PAY } from '@/features/pricing/shipment';
import { amountOf, type Amount } from '@/utils/numbers';
import type { SenderCopyParams } from './calculation';

/** What only the paper says is typed in later, from its photo. */
const later = 'Đang cập nhật dữ liệu';

/**
 * chargesCodFee alone does not put the COD fee on the bill: the payment method has a say too.
 */
type Entered = { bill: string; otherAmt: string; chargesCodFee: boolean; km: string; incurredAmt: Amount };

/**
 * The quote is split off as quote, and priced keeps the other parameters. With || 0 an empty text
 * becomes 0 as well, while ?? 0 replaces just null and undefined. The COD fee is filled in when it
 * is charged and the receiver is not the payer; otherwise it stays an empty text.
 */
export const whiteBillEntryOf = ({ resultCal: quote, ...priced }: SenderCopyParams, entered: Entered) => ({
  bill: entered.bill,
  senderCode: priced.Sender,
  receiverCode: priced.Receiver,
  sender: later,
  receiver: later,
  senderAddress: later,
  receiverAddress: later,
  senderContact: later,
  receiverContact: later,
  senderProvince: priced.SenderProvince,
  receiverProvince: priced.ReceiverProvince,
  receiverDistrict: priced.ReceiverDistrict,
  senderDistrict: priced.SenderDistrict,
  ...({ isPro: 'N', isDocument: 'N', isOther: 'N', isReturnDoc: 'N' } as const),
  description: later,
  note: later,
  thProductCode: priced.Service,
  thPaymentCode: priced.PayMethod,
  receiverWard: priced.receiveWardCode,
  senderWard: priced.senderWardCode,
  weight: priced.Weight || 0,
  packageNo: priced.PackageNo || 0,
  dimensionWeight: amountOf(quote.PriceWeight),
  length: priced.Long || 0,
  wide: priced.Wide || 0,
  high: priced.High || 0,
  itemQty: priced.ItemQty || 0,
  cod: entered.chargesCodFee && priced.PayMethod !== PAY.byReceiver ? quote.Cod : '',
  codAmt: priced.CODAmt || 0,
  postage: quote.CtrlPostage ?? 0,
  suburbsFee: quote.SuburbsFee ?? 0,
  insuranceFee: quote.InsuranceFee ?? 0,
  packingFee: quote.PackingFee ?? 0,
  liftingFee: quote.LiftingFee ?? 0,
  deliveryFee: quote.DeliveryFee ?? 0,
  otherAmt: entered.otherAmt || 0,
  incurredAmt: entered.incurredAmt || 0,
  km: entered.km,
  parcels: priced.parcels,
});
