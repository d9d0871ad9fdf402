import type { CustomerRecord } from '../../src/constants/records/customer.ts';
import { type GuestAccount, newAccount, type WorldState } from '../state.ts';

const pointsForNewGuests = 100;

export interface PhoneNumber {
  mobile_number: string;
  country_code: string;
}

export const hasNumber = (one: Partial<PhoneNumber>, { mobile_number, country_code }: Partial<PhoneNumber>) =>
  one.mobile_number === mobile_number && one.country_code === country_code;

const accountWith = ({ guest, otherGuests }: WorldState, number: PhoneNumber) =>
  [guest, ...otherGuests].find(({ customer }) => hasNumber(customer, number));

export const newGuest = ({ guest, otherGuests }: WorldState, number: Partial<PhoneNumber>): GuestAccount => {
  const ids = [guest, ...otherGuests].map(({ customer }) => Number(customer.id));
  const { mobile_number, country_code } = number;
  const unknown = { name: null, email: null, date_of_birth: null };
  const customer: CustomerRecord = { id: Math.max(...ids) + 1, ...unknown, mobile_number, country_code };
  return newAccount({ ...customer, reward_points: pointsForNewGuests });
};

/** Switches to the account of a verified number, or to a new one. The previous account is kept for its next login. */
export const changeGuest = (state: WorldState, number: PhoneNumber, isLoggedIn: boolean) => {
  const known = accountWith(state, number);
  if (known === state.guest) return;
  if (!known && isLoggedIn) {
    // A logged-in guest who verifies an unused number is changing their own.
    Object.assign(state.guest.customer, { mobile_number: number.mobile_number, country_code: number.country_code });
    return;
  }
  const next = known ?? newGuest(state, number);
  delete state.guest.token;
  state.otherGuests = [...state.otherGuests.filter((account) => account !== next), state.guest];
  state.guest = next;
};
