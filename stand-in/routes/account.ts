import { randomInt, randomUUID } from 'node:crypto';
import type { CustomerRecord } from '../../src/constants/records/customer.ts';
import { changeGuest, hasNumber, newGuest, type PhoneNumber } from '../account/accounts.ts';
import { accountText } from '../account/texts.ts';
import { Refusal, route } from '../route.ts';
import type { SentCode, WorldState } from '../state.ts';

const codeLifetime = 10 * 60_000;

const newCode = (): string => String(randomInt(10_000, 100_000));

const checkCode = (sent: SentCode | undefined, number: PhoneNumber, code: string, language: string) => {
  if (!sent || !hasNumber(sent, number) || sent.code !== code) throw new Refusal(accountText('wrongCode', language));
  if (Date.now() - sent.sentAt > codeLifetime) throw new Refusal(accountText('lateCode', language));
};

interface ProfileUpdate extends Pick<CustomerRecord, 'email' | 'mobile_number' | 'country_code' | 'date_of_birth'> {
  customer_name?: string;
}

/** Returns an error message for each invalid field. */
const problemsOf = (update: ProfileUpdate, language: string) => {
  const { email, customer_name, mobile_number, date_of_birth } = update;
  const problems: Record<string, string> = {};
  if (email && !/^\S+@\S+\.\S+$/.test(email)) problems.email = accountText('wrongEmail', language);
  if (customer_name !== undefined && !customer_name.trim()) problems.customer_name = accountText('noName', language);
  if (mobile_number !== undefined && !/^\d{4,13}$/.test(mobile_number))
    problems.mobile_number = accountText('wrongNumber', language);
  if (date_of_birth && Date.parse(date_of_birth) > Date.now())
    problems.date_of_birth = accountText('notBornYet', language);
  return problems;
};

const updateProfile = ({ guest, otherGuests }: WorldState, update: ProfileUpdate, language: string) => {
  const errors = problemsOf(update, language);
  if (Object.keys(errors).length > 0) throw new Refusal('', 200, { errors });

  const { customer_name: name = guest.customer.name, ...fields } = update;
  const customer = { ...guest.customer, ...fields, name };
  if (otherGuests.some((other) => hasNumber(other.customer, customer)))
    throw new Refusal(accountText('takenNumber', language), 406);
  guest.customer = customer;
  return { customer };
};

export const accountRoutes = [
  route(
    'login',
    ({ state }, { body, language }) => {
      const isValidNumber = (body.country_code === '+91' ? /^[1-9]\d{9}$/ : /^\d{6,12}$/).test(body.mobile_number);
      // The app shows the message in `errors.token`.
      if (!isValidNumber) {
        const errors = { token: accountText('wrongNumber', language) };
        throw new Refusal(accountText('notSent', language), 200, { errors });
      }
      state.sentCode = { ...body, code: newCode(), sentAt: Date.now() };
    },
    { body: { mobile_number: 'text', country_code: /^\+\d+$/ } },
  ),
  route(
    'verify_otp',
    ({ state }, { query, language, isLoggedIn }) => {
      checkCode(state.sentCode, query, query.otp, language);
      delete state.sentCode;
      changeGuest(state, query, isLoggedIn);
      state.guest.token = `demo-login-${randomUUID()}`;
      const { token, customer, isClubMember, hasVoucherPass } = state.guest;
      return { token, customer, club_membership: isClubMember ? {} : null, membership: hasVoucherPass ? {} : null };
    },
    { query: { otp: 'text', mobile_number: 'text', country_code: /^\+\d+$/, device_id: 'number' } },
  ),
  route('update_user_info', ({ state }, { body, language }) => updateProfile(state, body, language), {
    body: {
      email: 'text|null',
      customer_name: 'text?',
      mobile_number: 'text?',
      country_code: 'text?',
      date_of_birth: 'text?',
    },
    needsLogin: true,
  }),
  route(
    'delete_customer',
    ({ state }) => {
      const { token: _, ...deleted } = state.guest;
      state.guest = newGuest(state, state.guest.customer);
      // Keep the orders for the restaurant's records, but delete the guest's profile.
      state.otherGuests = [...state.otherGuests, { ...deleted, customer: { id: deleted.customer.id } }];
    },
    { needsLogin: true },
  ),
];
