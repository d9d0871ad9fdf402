import {
  CREDIT_CARD_METHOD,
  DEBIT_CARD_METHOD,
  PAYTM_OPTION,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
  STRIPE_OPTION,
} from '@/constants/appConstants';
import type { PaymentMethodIds, PaymentOptions } from '@/constants/records/payment';

/** The id under which requests name a provider's method; null when the outlet does not have it. */
export const methodIdOf = (options: PaymentOptions, provider: string, method: string) => {
  const methods = options[provider] as PaymentMethodIds | undefined;
  return methods?.[method] ?? null;
};

/** New cards: of two kinds the gateway may have switched off one, which then is no longer listed. */
export const cardMethodId = (options: PaymentOptions) => {
  if (options.stripe) return methodIdOf(options, STRIPE_OPTION, STRIPE_CREDIT_CARD_OR_DEBIT_CARD);
  const isListed = (method: string) =>
    options.renderingFormate?.some((entry) => entry.option_name === PAYTM_OPTION && entry.payment_method === method);
  const kind = [CREDIT_CARD_METHOD, DEBIT_CARD_METHOD].find(isListed) ?? CREDIT_CARD_METHOD;
  return methodIdOf(options, PAYTM_OPTION, kind);
};
