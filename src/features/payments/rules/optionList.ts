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

/** Several methods can need the same row, such as the one for new cards. Only the first of them gets it. */
const withRows = (entries: PaymentOptionEntry[]): PaymentOptionEntry[] => {
  const assigned = new Set<string>();
  return entries.map((entry) => {
    const components = (rows[entry.payment_method] ?? []).filter((row) => !assigned.has(row));
    for (const row of components) assigned.add(row);
    return { ...entry, components };
  });
};

interface Criteria {
  /** Payment methods that can't be used for this purchase. */
  notOffered: readonly string[];
  modeKey: OrderingModeKey;
  modeKind?: string;
}

const isOffered = (method: string, { notOffered, modeKey, modeKind = '' }: Criteria) => {
  if (notOffered.includes(method)) return false;
  if (method === CASH_ON_DELIVERY_METHOD) return modeKind !== FINE_DINE;
  if (method !== PAY_LATER) return true;
  // Guests can only pay later if staff serve them at a table.
  return ![QSR, SELF_SERVE].includes(modeKind) && ![PICK_UP_MODE, DELIVERY_MODE].includes(modeKey);
};

const idsOf = (entries: PaymentOptionEntry[]) => {
  const ids: { [provider: string]: PaymentMethodIds } = {};
  for (const { payment_provider, payment_method, payment_method_id } of entries)
    ids[payment_provider] = { ...ids[payment_provider], [payment_method]: payment_method_id };
  return ids;
};

/** Methods are on unless the server says otherwise. It may send 0 instead of false. */
const isOn = ({ active }: AvailablePayment) => Number(active ?? true) !== 0;

/** The payment methods that the outlet offers for this purchase, each with the rows to show for it. */
export const optionList = (available: AvailablePayment[], criteria: Criteria): PaymentOptions => {
  const entries = available
    .filter(({ payment_method }) => isOffered(payment_method, criteria))
    .map((entry) => ({ ...entry, active: isOn(entry), option_name: entry.payment_provider, components: [] }));
  return entries.length > 0 ? { ...idsOf(entries), renderingFormate: withRows(entries) } : {};
};

/**
 * Removes the gateway's methods that aren't in `accepted`. Then assigns the rows again, because a removed method may
 * have had a row that another one needs.
 */
export const withGatewayMethods = (options: PaymentOptions, accepted: readonly string[]): PaymentOptions => ({
  ...options,
  renderingFormate: withRows(
    (options.renderingFormate ?? []).filter(
      ({ option_name, payment_method }) => option_name !== PAYTM_OPTION || accepted.includes(payment_method),
    ),
  ),
});

/** Removes all of the gateway's methods. Used if the gateway hasn't said which of them are available. */
export const withoutGateway = (options: PaymentOptions): PaymentOptions =>
  omit(withGatewayMethods(options, []), [PAYTM_OPTION]);

/** True if there is at least one row to show. The row for UPI apps is hidden if `hasUPIApps` is false. */
export const hasOptions = ({ renderingFormate = [] }: PaymentOptions, hasUPIApps = true) =>
  renderingFormate.some(({ components }) => components.some((row) => row !== 'UPIApps' || hasUPIApps));
