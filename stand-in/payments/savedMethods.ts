import type { SavedPaymentCard, SavedUPIId } from '../../src/constants/records/payment.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import type { World } from '../worlds.ts';

export interface SavedMethods {
  cards: SavedPaymentCard[];
  upiIds: SavedUPIId[];
  hasWallet: boolean;
}

export const noMethods: SavedMethods = { cards: [], upiIds: [], hasWallet: false };

export const sampleMethods: SavedMethods = {
  ...noMethods,
  cards: [
    { id: 71, brand: 'visa', last_four_digits: '4242', payment_method_id: 'pm_4242424242424242' },
    { id: 72, brand: 'mastercard', last_four_digits: '5454', payment_method_id: 'pm_mastercard' },
  ],
  upiIds: [{ id: 81, payer_account: 'meera@sabarmati' }],
};

const nextId = (saved: { id: ServerId }[]) => Math.max(100, ...saved.map(({ id }) => Number(id))) + 1;

const brands: { [firstDigit: string]: string } = { 3: 'amex', 4: 'visa', 5: 'mastercard', 6: 'discover' };

export const saveCard = ({ state }: World, number: string) => {
  const { cards } = state.guest.savedMethods;
  const payment_method_id = `pm_${number}`;
  if (cards.some((card) => card.payment_method_id === payment_method_id)) return;
  const brand = brands[number[0] ?? ''] ?? 'unknown';
  cards.push({ id: nextId(cards), brand, last_four_digits: number.slice(-4), payment_method_id });
};

export const saveUpiId = ({ state }: World, payer_account: string) => {
  const { upiIds } = state.guest.savedMethods;
  if (!upiIds.some((known) => known.payer_account === payer_account))
    upiIds.push({ id: nextId(upiIds), payer_account });
};
