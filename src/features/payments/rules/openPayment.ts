import { pick } from 'es-toolkit/object/pick';
import type { FlowName } from '@/constants/records/purchase';
import { isSameId } from '@/constants/serverValues';
import { isOfHeldCart } from '@/features/orders/rules/isOfHeldCart';
import { selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectOpenCarts } from '@/store/slices/orderState';
import type { OpenPayment } from '@/store/slices/paymentState';
import { selectUserData } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { flowOf } from './flows';
import { openOrderIds } from './purchase';

const keyOf: Record<FlowName, (state: RootState) => unknown> = {
  // Orders may join the table's bill meanwhile: the first one stays what it is.
  table: (state) => Math.min(...openOrderIds(state).map(Number)),
  bill: (state) => `${selectSelectedOutlet(state)?.outlet_id} ${Number(state.paymentState.billAmount)}`,
  club: ({ paymentState }) => paymentState.clubMembershipIdTierIdAndPrice.club_membership_tier_id,
  voucher: ({ offerState }) => offerState.getVoucherDetail?.membership?.id,
  cart: ({ cartState }) => cartState.cartId,
};

/** Names what is being paid for: whoever pays for two things of the same name pays twice. */
export const thingOf = (state: RootState) => {
  const flow = flowOf(state.paymentState);
  return `${flow} ${String(keyOf[flow](state))}`;
};

/** By then every gateway has settled what it has taken, in milliseconds. */
const longestOpen = 24 * 60 * 60_000;

const isOfGuest = ({ guestId, chargedAt }: OpenPayment, state: RootState) =>
  isSameId(guestId, selectUserData(state)?.id) && Date.now() - chargedAt < longestOpen;

/** The carts that this guest may have paid for. */
export const openCartsOf = (state: RootState) => selectOpenCarts(state).filter((each) => isOfGuest(each, state));

/** Whether the cart on the phone, maybe changed since, is the one that may have been paid for. */
export const isHeldCart = ({ pressed }: OpenPayment, state: RootState) =>
  isOfHeldCart(state)({ cart_id: pressed.cartState.cartId ?? undefined });

/** The platform may not have written the guest's new membership down yet. */
export const hasJustJoined = (state: RootState) =>
  state.orderState.openPayments.some((each) => each.thing.startsWith('club ') && isOfGuest(each, state));

/** What is known of an earlier payment for the thing that the guest is about to pay for. */
export const selectOpenPayment = (state: RootState): OpenPayment | undefined =>
  flowOf(state.paymentState) === 'cart'
    ? openCartsOf(state).find((each) => isHeldCart(each, state))
    : state.orderState.openPayments.find((each) => each.thing === thingOf(state) && isOfGuest(each, state));

/** What the questions, the sheet and the receipt read of the store. */
export const pressedFieldsOf = (state: RootState): OpenPayment['pressed'] => {
  const outlet = selectSelectedOutlet(state);
  const passId = state.offerState.getVoucherDetail?.membership?.id;
  return {
    applicationState: { selectedOutLet: outlet && pick(outlet, ['outlet_id', 'name', 'outlet_address']) },
    cartState: pick(state.cartState, ['cartId', 'chargesAndAmount']),
    orderState: {
      dineInOrders: openOrderIds(state).map((order_id) => ({ order_id, status: {} })),
      dineInToPayAmount: state.orderState.dineInToPayAmount,
    },
    offerState: { getVoucherDetail: passId === undefined ? null : { membership: { id: passId } } },
    paymentState: pick(state.paymentState, [
      'isDineInTablePayment',
      'isDineInBillPaymentFlow',
      'isClubMemberShipFlow',
      'isVoucherFlow',
      'billAmount',
      'billPaymentAmount',
      'clubMembershipIdTierIdAndPrice',
      'voucherTotal',
      'transactionId',
      'cart_token',
      'customerBillPaymentDetail',
    ]),
  };
};

/** The store as it was at the press, as far as the record of the payment goes. */
export const stateAtPress = (now: RootState, { pressed }: OpenPayment): RootState => ({
  ...now,
  applicationState: { ...now.applicationState, ...pressed.applicationState },
  cartState: { ...now.cartState, ...pressed.cartState },
  orderState: { ...now.orderState, ...pressed.orderState },
  offerState: { ...now.offerState, ...pressed.offerState },
  paymentState: { ...now.paymentState, ...pressed.paymentState, paymentMethodData: {} },
});
