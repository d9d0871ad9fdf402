import { readNumber, roundToCents } from '../../src/constants/readNumber.ts';
import type { BillPaymentOffer, CustomerBillPayment } from '../../src/constants/records/table.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { Refusal } from '../route.ts';
import type { World } from '../worlds.ts';

/** A restaurant bill that a guest has started to pay. */
export interface StoredBill extends CustomerBillPayment {
  id: number;
  outlet_id: number;
  /** Set once the app knows that the bill is paid. After that, a bill for the same amount is a new one. */
  isSettled?: boolean;
}

/** What a guest types in to pay a restaurant bill. */
interface TypedBill {
  outletId: number;
  /** The total printed on the bill. */
  amount: number;
  offerId: ServerId | null;
}

/** A percentage or an amount, depending on the offer's type. */
const discountValue = (offer: BillPaymentOffer, amount: number) => {
  const threshold = readNumber(offer.threshold_amount);
  if (threshold)
    return readNumber(amount > threshold ? offer.above_threshold_discount : offer.below_threshold_discount);
  return amount < readNumber(offer.minimum_payment_amount) ? 0 : readNumber(offer.amount);
};

const discountOf = ({ state }: World, { outletId, amount, offerId }: TypedBill) => {
  const offer = state.billOffers[outletId]?.find(({ id }) => isSameId(id, offerId));
  if (!offer) return 0;
  const value = discountValue(offer, amount);
  const discount = offer.type === 'percentage' ? (amount * value) / 100 : value;
  return roundToCents(Math.min(discount, readNumber(offer.discount_upto_amount) || Infinity, amount));
};

const feeOf = ({ state }: World, outletId: number, amount: number) => {
  const { bill_payment_convenience_charge: charge = 0, bill_payment_convenience_charge_type: type } =
    state.outlets[outletId]?.settings ?? {};
  return type === 'percentage_charge' ? roundToCents((amount * Number(charge)) / 100) : Number(charge);
};

const amountsOf = (world: World, typed: TypedBill) => {
  const discount = discountOf(world, typed);
  const discounted = typed.amount - discount;
  const cashbackPercentage = readNumber(world.state.restaurant.cashback_settings?.earning_percentage);
  return {
    total_amount: typed.amount,
    discount_amount: discount,
    amount: roundToCents(discounted + feeOf(world, typed.outletId, discounted)),
    cashback: roundToCents((discounted * cashbackPercentage) / 100),
  };
};

/** Creates a record for the bill. A retry reuses the record, and recalculates its amounts unless it is already paid. */
export const openBill = (world: World, typed: TypedBill): StoredBill => {
  const { bills } = world.state.payments;
  const earlier = bills.find(
    (bill) => bill.outlet_id === typed.outletId && bill.total_amount === typed.amount && !bill.isSettled,
  );
  if (earlier?.paid_at) return earlier;
  if (earlier) return Object.assign(earlier, amountsOf(world, typed), { failed_at: null });
  const bill: StoredBill = {
    id: 601 + bills.length,
    outlet_id: typed.outletId,
    ...amountsOf(world, typed),
    verification_code: String(4100 + bills.length),
    paid_at: null,
    failed_at: null,
    refunds: [],
  };
  bills.push(bill);
  return bill;
};

/** Removes the fields that only the server uses. */
export const sentBill = ({ isSettled: _, ...bill }: StoredBill): CustomerBillPayment => bill;

export const billWith = ({ state }: World, id: ServerId): StoredBill => {
  const bill = state.payments.bills.find((each) => isSameId(each.id, id));
  if (!bill) throw new Refusal(`There is no bill payment ${id}`, 404);
  return bill;
};
