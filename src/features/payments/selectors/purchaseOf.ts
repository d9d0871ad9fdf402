import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';
import type { Purchase } from '@/constants/records/purchase';
import { selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectDineInOrders } from '@/store/slices/orderState';
import type { RootState } from '@/store/state';
import { flowOf } from '../rules/flows';
import { unpaidOrderIds } from '../rules/purchase';
import { selectAmountToCharge } from './amountToPay';

/** What the guest is about to pay for. Only this function builds a purchase from the store. */
export const purchaseOf = (state: RootState): Purchase => {
  const { cartState, offerState, paymentState } = state;
  const outlet = selectSelectedOutlet(state);
  return {
    flow: flowOf(paymentState),
    amount: selectAmountToCharge(state),
    outlet: outlet ? pick(outlet, ['outlet_id', 'name', 'outlet_address']) : undefined,
    providers: Object.keys(omit(paymentState.paymentOptions, ['renderingFormate'])),
    ...pick(cartState, ['cartId', 'cartUUID']),
    cart: {
      user_removed_offer_ids: cartState.removedOfferIds,
      items: cartState.cartItems,
      use_reward_points: cartState.useRewardsPointsForCart,
    },
    service: selectModeToOrderIn(state)?.restaurantOrderingMode,
    table: paymentState.isDineInTablePayment ? { order_ids: unpaidOrderIds(selectDineInOrders(state)) } : undefined,
    bill: paymentState.isDineInBillPaymentFlow
      ? {
          bill_payment_offer_id: paymentState.isBillPaymentOfferApplied ? paymentState.billPaymentOfferId : null,
          amount: paymentState.billAmount,
        }
      : undefined,
    club: paymentState.isClubMemberShipFlow ? paymentState.clubMembershipIdTierIdAndPrice : undefined,
    voucher: paymentState.isVoucherFlow ? { membership_id: offerState.getVoucherDetail?.membership?.id } : undefined,
    transactionId: paymentState.transactionId,
  };
};
