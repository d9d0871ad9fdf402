import { randomInt } from 'node:crypto';
import { Refusal, route } from '../route.ts';
import { transactionWith } from './transactions.ts';

/** Guests link their wallet with a one-time password. The stand-in supports wallets only for carts. */
export const walletRoutes = [
  route(
    'send_paytm_otp',
    (world, { body }) => {
      transactionWith(world, body.payment_transaction_id);
      if (/^0+$/.test(body.mobile_number)) throw new Refusal('There is no wallet with this number');
      world.state.sentCode = {
        mobile_number: body.mobile_number,
        country_code: body.country_code,
        code: String(randomInt(100_000, 1_000_000)),
        sentAt: Date.now(),
      };
    },
    { body: { mobile_number: /^\d+$/, country_code: /^\+\d+$/, payment_transaction_id: 'text' }, needsLogin: true },
  ),
  route(
    'validate_paytm_otp',
    ({ state }, { body }) => {
      if (body.otp !== state.sentCode?.code) throw new Refusal('This code is incorrect');
      delete state.sentCode;
      state.guest.savedMethods.hasWallet = true;
    },
    { body: { otp: 'text', payment_transaction_id: 'text' }, needsLogin: true },
  ),
  route(
    'fetch_paytm_wallet_balance',
    ({ state }) => {
      if (!state.guest.savedMethods.hasWallet) throw new Refusal('Please link your wallet first');
      return { paytm_response: { body: { balanceInfo: { value: '1250.00' } } } };
    },
    { body: { payment_transaction_id: 'text' }, needsLogin: true },
  ),
];
