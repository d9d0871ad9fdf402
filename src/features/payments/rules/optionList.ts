import { omit } from 'es-toolkit/object/omit';
import {
  BALANCE_METHOD,
  CASH_ON_DELIVERY_METHOD,
  CCAVENUE_METHOD,
  CREDIT_CARD_METHOD,
  DEBIT_CARD_METHOD,
  DELIVERY_MODE,
  FINE_DINE,
  NET_BANKING_METHOD,
  PAY_LATER,
  PAYTM_OPTION,
  PICK_UP_MODE,
  QSR,
  SELF_SERVE,
  STRIPE_CREDIT_CARD_OR_DEBIT_CARD,
  UPI_INTENT_METHOD,
  UPI_METHOD,
} from '@/constants/appConstants';
import type {
  AvailablePayment,
  PaymentMethodIds,
  PaymentOptionEntry,
  PaymentOptions,
} from '@/constants/records/payment';
import type { OrderingModeKey } from '@/constants/records/outlet';

export type OptionRow =
  | 'CashOnDeliveryOption'
  | 'PaytmWalletOption'
  | 'AddNewCard'
  | 'SavedCardList'
  | 'NetBankingOption'
  | 'UPIPaymentView'
  | 'UPIApps'
  | 'HDFCPayment';

const cards: OptionRow[] = ['AddNewCard', 'SavedCardList'];
const rows: { [method: string]: OptionRow[] } = {
  [PAY_LATER]: ['CashOnDeliveryOption'],
  [CASH_ON_DELIVERY_METHOD]: ['CashOnDeliveryOption'],
  [BALANCE_METHOD]: ['PaytmWalletOption'],
  [DEBIT_CARD_METHOD]: cards,
  [CREDIT_CARD_METHOD]: cards,
  [STRIPE_CREDIT_CARD_OR_DEBIT_CARD]: cards,
  [NET_BANKING_METHOD]: ['NetBankingOption'],
  [UPI_METHOD]: ['UPIPaymentView'],
  [UPI_INTENT_METHOD]: ['UPIApps'],
  [CCAVENUE_METHOD]: ['HDFCPayment'],
};

/** The first method that needs a row gets it. */
const withRows = (entries: PaymentOptionEntry[]): PaymentOptionEntry[] => {
  const given = new Set<string>();
  return entries.map((entry) => {
    const components = (rows[entry.payment_method] ?? []).filter((row) => !given.has(row));
    for (const row of components) given.add(row);
    return { ...entry, components };
  });
};

interface Occasion {
  /** Methods that what is being paid can't take. */
  notOffered: readonly string[];
  modeKey: OrderingModeKey;
  modeKind?: string;
}

const isOffered = (method: string, { notOffered, modeKey, modeKind = '' }: Occasion) => {
  if (notOffered.includes(method)) return false;
  // Paying after the meal needs a table that is served.
  if (method === PAY_LATER)
    return ![QSR, SELF_SERVE].includes(modeKind) && ![PICK_UP_MODE, DELIVERY_MODE].includes(modeKey);
  return method !== CASH_ON_DELIVERY_METHOD || modeKind !== FINE_DINE;
};

const idsOf = (entries: PaymentOptionEntry[]) => {
  const ids: { [provider: string]: PaymentMethodIds } = {};
  for (const { payment_provider, payment_method, payment_method_id } of entries)
    ids[payment_provider] = { ...ids[payment_provider], [payment_method]: payment_method_id };
  return ids;
};

/** Only a no switches a method off. It may come as 0. */
const isOn = ({ active }: AvailablePayment) => Number(active ?? true) !== 0;

/** The outlet's methods that fit this payment, with the rows that they are chosen by. */
export const optionList = (available: AvailablePayment[], occasion: Occasion): PaymentOptions => {
  const entries = available
    .filter(({ payment_method }) => isOffered(payment_method, occasion))
    .map((entry) => ({ ...entry, active: isOn(entry), option_name: entry.payment_provider, components: [] }));
  return entries.length > 0 ? { ...idsOf(entries), renderingFormate: withRows(entries) } : {};
};

/**
 * Leaves out the gateway's methods that it has switched off. The rows are handed out anew: those of a method that goes
 * may fall to another one.
 */
export const narrowedToGateway = (options: PaymentOptions, accepted: readonly string[]): PaymentOptions => ({
  ...options,
  renderingFormate: withRows(
    (options.renderingFormate ?? []).filter(
      ({ option_name, payment_method }) => option_name !== PAYTM_OPTION || accepted.includes(payment_method),
    ),
  ),
});

/** When the gateway can't be asked, none of its methods is on offer. */
export const withoutGateway = (options: PaymentOptions): PaymentOptions =>
  omit(narrowedToGateway(options, []), [PAYTM_OPTION]);

/** A record without a row to draw is as empty as none at all. Where there are no UPI apps, theirs is not drawn. */
export const hasOptions = ({ renderingFormate = [] }: PaymentOptions, hasUPIApps = true) =>
  renderingFormate.some(({ components }) => components.some((row) => row !== 'UPIApps' || hasUPIApps));
