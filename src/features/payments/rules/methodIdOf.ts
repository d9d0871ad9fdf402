import {
  CREDIT_CARD_METHOD,
  DEBIT_CARD_METHOD,
  PAYTM_OPTION,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
  STRIPE_OPTION,
} from '@/constants/appConstants';
import type { PaymentMethodIds, PaymentOptions } from '@/constants/records/payment';

/** The id of a payment method in requests, or `null` if the outlet doesn't offer the method. */
export const methodIdOf = (options: PaymentOptions, provider: string, method: string) => {
  const methods = options[provider] as PaymentMethodIds | undefined;
  return methods?.[method] ?? null;
};

/** The id for paying with a new card. The gateway may accept only debit cards, so use a method that is listed. */
export const cardMethodId = (options: PaymentOptions) => {
  if (options.stripe) return methodIdOf(options, STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD);
  const isListed = (method: string) =>
    options.renderingFormate?.some((entry) => entry.option_name === PAYTM_OPTION && entry.payment_method === method);
  const kind = [CREDIT_CARD_METHOD, DEBIT_CARD_METHOD].find(isListed) ?? CREDIT_CARD_METHOD;
  return methodIdOf(options, PAYTM_OPTION, kind);
};
