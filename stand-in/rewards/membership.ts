import { readNumber } from '../../src/constants/readNumber.ts';
import type { UserMembershipData } from '../../src/constants/records/customer.ts';
import type { ServerId } from '../../src/constants/records/values.ts';
import { isSameId } from '../../src/constants/serverValues.ts';
import { sum } from '../money.ts';
import { textIn, type Texts } from '../restaurant/texts.ts';
import type { GuestAccount } from '../state.ts';
import type { World } from '../worlds.ts';
import { faqsIn } from './faqs.ts';

const dayLength = 86_400_000;

/** Does nothing for members, because this can run several times for the same payment. */
export const joinClub = ({ state }: World, tierId: ServerId) => {
  const tier = state.club.club_membership?.club_membership_tiers?.find(({ id }) => isSameId(id, tierId));
  if (state.guest.isClubMember) return;
  state.guest.isClubMember = true;
  state.guest.clubPlan = { months: Number(tier?.period ?? 12), boughtAt: Date.now() };
};

/** Negative once the plan has ended. */
const daysLeft = ({ months, boughtAt }: NonNullable<GuestAccount['clubPlan']>) => {
  const end = new Date(boughtAt);
  end.setMonth(end.getMonth() + months);
  return Math.round((end.getTime() - Date.now()) / dayLength);
};

/** What the guest has saved as a member, through lower prices and charges. */
const savingsOf = ({ orders }: GuestAccount, since: number) => {
  const asMember = orders.filter(({ status }) => Date.parse(String(status.placed_at)) >= since);
  return sum(
    asMember.flatMap(({ cart }) =>
      [
        cart?.membership_discount,
        cart?.membership_delivery_charge_discount,
        cart?.membership_packaging_charge_discount,
        cart?.membership_convenience_charge_discount,
      ].map(readNumber),
    ),
  );
};

/** Appears after "Saved in" on the app's membership screen, as in "Saved in 5 days". */
const inDays = (count: number): Texts => [count === 1 ? '1 day' : `${count} days`, `${count} दिन में`, `${count} દિવસમાં`];

const usageOf = (guest: GuestAccount, language: string) => {
  const { token, isClubMember, clubPlan } = guest;
  if (!token || !isClubMember) {
    // Guests whose membership has ended still have a `clubPlan`.
    return { days_until_expiry: token && clubPlan ? daysLeft(clubPlan) : null, total_savings: 0, used_days: null };
  }
  // Tests can make a guest a member without a plan.
  const plan = clubPlan ?? { months: 12, boughtAt: Date.now() };
  const daysUsed = Math.floor((Date.now() - plan.boughtAt) / dayLength) + 1;
  return {
    days_until_expiry: daysLeft(plan),
    total_savings: savingsOf(guest, plan.boughtAt),
    used_days: textIn(language, inDays(daysUsed)),
  };
};

/** What the club offers, how much the guest has saved as a member, and when their plan ends. */
export const membershipOf = ({ state }: World, language: string): UserMembershipData => {
  const { club_membership, statements, faqs } = state.club;
  return {
    club_membership,
    statements: statements.map(({ key, title, description }) => ({
      key,
      title: textIn(language, title),
      description: textIn(language, description),
    })),
    faqs: faqsIn(language, faqs),
    ...usageOf(state.guest, language),
  };
};
