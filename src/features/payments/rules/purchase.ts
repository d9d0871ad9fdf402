import { pick } from 'es-toolkit/object/pick';
import type { FlowName, Purchase } from '@/constants/records/purchase';
import { isOrderCancelled } from '@/features/orders/rules/orderStatus';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { flowOf, flows, shownFlowOf } from './flows';

/** The orders of the table that are still to be paid. */
const openOrderIds = ({ orderState }: RootState) =>
  orderState.dineInOrders
    .filter((order) => !order.paid_at && !isOrderCancelled(order))
    .map(({ order_id }) => order_id)
    .filter(Boolean);

/** The one place where the store becomes a purchase. */
export const purchaseOf = (state: RootState): Purchase => {
  const { cartState, offerState, paymentState: payment } = state;
  const outlet = selectSelectedOutlet(state);
  const { renderingFormate: _, ...providers } = payment.paymentOptions;
  return {
    flow: flowOf(payment),
    amount: flows[shownFlowOf(payment)].amountOf(state),
    outlet: outlet ? pick(outlet, ['outlet_id', 'name', 'outlet_address']) : undefined,
    providers: Object.keys(providers),
    ...pick(cartState, ['cartId', 'cartUUID']),
    cart: {
      user_removed_offer_ids: cartState.removedOfferIds,
      items: cartState.cartItems,
      use_reward_points: cartState.useRewardsPointsForCart,
    },
    table: payment.isDineInTablePayment ? { order_ids: openOrderIds(state) } : undefined,
    bill: payment.isDineInBillPaymentFlow
      ? {
          bill_payment_offer_id: payment.isBillPaymentOfferApplied ? payment.billPaymentOfferId : null,
          amount: payment.billAmount,
        }
      : undefined,
    club: payment.isClubMemberShipFlow ? payment.clubMembershipIdTierIdAndPrice : undefined,
    voucher: payment.isVoucherFlow ? { membership_id: offerState.getVoucherDetail?.membership?.id } : undefined,
    ...pick(payment, ['transactionId', 'cart_token', 'customerBillPaymentDetail']),
  };
};

/** A cart is paid by the server's copy of it: a link to the ways to pay may come before there is one. */
export const lacksCart = ({ flow, cartId }: Purchase) => flow === 'cart' && !cartId;

/**
 * Whoever pays for two things that have a name in common pays twice. There is but one cart at a time, whatever is in it,
 * and one membership of the club.
 */
const namesOf: Record<FlowName, (purchase: Purchase) => unknown[]> = {
  // Some of the table's orders may be cancelled meanwhile, and others join its bill.
  table: ({ table }) => table?.order_ids ?? [],
  bill: ({ outlet, bill }) => [`${outlet?.outlet_id} ${Number(bill?.amount)}`],
  club: () => ['club'],
  voucher: ({ voucher }) => [voucher?.membership_id],
  cart: () => ['cart'],
};

export const isSameThing = (one: Purchase, other: Purchase) => {
  const names = namesOf[one.flow](one).map(String);
  return one.flow === other.flow && namesOf[other.flow](other).some((name) => names.includes(String(name)));
};
