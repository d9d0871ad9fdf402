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
  return newAccount({
    id: Math.max(...ids) + 1,
    name: null,
    email: null,
    date_of_birth: null,
    mobile_number: number.mobile_number,
    country_code: number.country_code,
    reward_points: pointsForNewGuests,
  });
};

/** Switches to the account of a verified number, or to a new one. The previous account is kept for its next login. */
export const changeGuest = (state: WorldState, number: PhoneNumber, isLoggedIn: boolean) => {
  const existing = accountWith(state, number);
  if (existing === state.guest) return;
  if (!existing && isLoggedIn) {
    // A logged-in guest who verifies an unused number is changing their own.
    Object.assign(state.guest.customer, { mobile_number: number.mobile_number, country_code: number.country_code });
    return;
  }
  const next = existing ?? newGuest(state, number);
  delete state.guest.token;
  state.otherGuests = [...state.otherGuests.filter((account) => account !== next), state.guest];
  state.guest = next;
};
