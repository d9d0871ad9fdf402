import { CHANNEL_CODE_FOR_UPI_PAYMENT, NET_BANKING_METHOD, UPI_INTENT_METHOD } from '@/constants/appConstants';
import type { BankChannel } from '@/constants/records/payment';
import type { FlowName } from '@/constants/records/purchase';
import type { ServerId } from '@/constants/records/values';
import { isPass } from './flows';

export interface UPIPayment {
  payer_account: string;
  /** Callers may use either name for the id. */
  payment_method_id?: ServerId | null;
  paymentMethodId?: ServerId | null;
  payment_method?: string;
}

export interface UPIAppPayment {
  paymentMethodId: ServerId | null;
  /** The gateway's name for the app. */
  pspApp: string;
  osType: string;
}

export interface BankPayment extends BankChannel {
  paymentMethodId: ServerId | null;
  payment_method?: string;
}

export interface CardPayment {
  cardNo: string;
  expMonth: string;
  expYear: string;
  cvc: string;
  paymentMethodId: ServerId | null;
  payment_method?: string;
}

/** What each payment method sends to Paytm. The fields of the purchase are added later. */
export const methodFields = {
  upiId: ({ paymentMethodId, ...payment }: UPIPayment) => ({
    ...payment,
    payment_method_id: payment.payment_method_id ?? paymentMethodId,
    channel_code: CHANNEL_CODE_FOR_UPI_PAYMENT,
  }),
  upiApp: ({ paymentMethodId, pspApp, osType }: UPIAppPayment, flow: FlowName) => ({
    payment_method_id: paymentMethodId,
    pspApp,
    osType,
    ...(flow === 'club' && { payment_method: UPI_INTENT_METHOD }),
  }),
  bank: ({ paymentMethodId, channelCode }: BankPayment, flow: FlowName) => ({
    payment_method_id: paymentMethodId,
    channel_code: channelCode,
    ...(isPass(flow) && { payment_method: NET_BANKING_METHOD }),
  }),
  /** Guests type a two-digit year, so the century comes from the phone's clock. */
  card: ({ cardNo, cvc, expMonth, expYear, payment_method, paymentMethodId }: CardPayment, now = new Date()) => ({
    payment_method: payment_method ?? 'card',
    card_number: cardNo,
    cvv: cvc,
    expiry_date: `${expMonth}${String(now.getFullYear()).slice(0, 2)}${expYear}`,
    payment_method_id: paymentMethodId,
  }),
};
