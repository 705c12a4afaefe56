/**
 * The texts that tie a bank transfer to the bill or the statement that it pays. The bank and the payment service read
 * them. The event tells that the money has come, unless the QR code brings another name for it.
 */
export const PAYMENT_TEXT_FORMATS = {
  bill: {
    description: (phone: string, code: string) => `KH ${phone} Bill ${code}eob`,
    paidEvent: (code: string) => `Payment_${code}`,
  },
  statement: {
    description: (code: string) => `QRP-BKNV-${code}`,
    paidEvent: (code: string) => `QRK_${code}`,
  },
};

/** The realtime channel on which all payments are told. */
export const PAYMENT_CHANNEL = 'QR_Payment';
