import type { PurchasedVoucherPass, VoucherPass } from '../../src/constants/records/offer.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { textIn, type Texts } from '../restaurant/texts.ts';
import { type Faq, faqsIn } from '../rewards/faqs.ts';
import type { GuestAccount } from '../state.ts';
import type { World } from '../worlds.ts';

/** The vouchers of a pass are the offers that have its id as their `passId`. */
export interface StoredPass {
  id: ServerId;
  price: number;
  membership_worth?: number;
  name?: Texts;
  membership_statements?: Texts[];
  offer_statements?: Texts[];
  terms?: Faq[];
}

export const ownsPass = ({ token, hasVoucherPass }: GuestAccount) => Boolean(token && hasVoucherPass);

export const passOnSale = ({ state }: World, language: string): VoucherPass | undefined => {
  const [pass] = state.voucherPasses;
  if (!pass) return undefined;
  const translate = (texts: Texts[] = []) => texts.map((text) => textIn(language, text));
  return {
    id: pass.id,
    price: pass.price,
    membership_worth: pass.membership_worth ?? 0,
    membership_statements: translate(pass.membership_statements),
    offer_statements: translate(pass.offer_statements),
    terms_and_conditions: pass.terms && faqsIn(language, pass.terms),
  };
};

const lastValidDay = (day: string) => {
  const end = new Date(day);
  end.setUTCFullYear(end.getUTCFullYear() + 1);
  end.setUTCDate(end.getUTCDate() - 1);
  return end.toISOString().slice(0, 10);
};

/** The logged-in guest's pass, which is valid for a year. `undefined` if they have none. */
export const ownedPass = ({ state }: World, language: string): PurchasedVoucherPass | undefined => {
  const { guest, voucherPasses } = state;
  const [pass] = voucherPasses;
  if (!ownsPass(guest) || !pass) return undefined;
  const valid_from_date = guest.passBoughtOn ?? new Date().toISOString().slice(0, 10);
  return {
    id: pass.id,
    internal_name: pass.name && textIn(language, pass.name),
    membership_worth: pass.membership_worth ?? 0,
    membership_id: `4072-8150-${String(guest.customer.id).padStart(4, '0')}-0026`,
    valid_from_date,
    valid_to_date: lastValidDay(valid_from_date),
  };
};
