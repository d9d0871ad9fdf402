import { randomInt, randomUUID } from 'node:crypto';
import type { CustomerRecord } from '../../src/constants/records/customer.ts';
import { changeGuest, hasNumber, newGuest, type PhoneNumber } from '../account/accounts.ts';
import { accountTexts } from '../account/texts.ts';
import { textIn } from '../restaurant/texts.ts';
import { Refusal, route } from '../route.ts';
import type { SentCode, WorldState } from '../state.ts';

const codeLifetime = 10 * 60_000;

type Say = (text: keyof typeof accountTexts) => string;
const sayIn =
  (language: string): Say =>
  (text) =>
    textIn(language, accountTexts[text]);

const newCode = (): string => String(randomInt(10_000, 100_000));

const checkCode = (sent: SentCode | undefined, number: PhoneNumber, code: string, say: Say) => {
  if (!sent || !hasNumber(sent, number) || sent.code !== code) throw new Refusal(say('wrongCode'));
  if (Date.now() - sent.sentAt > codeLifetime) throw new Refusal(say('lateCode'));
};

interface ProfileUpdate extends Pick<CustomerRecord, 'email' | 'mobile_number' | 'country_code' | 'date_of_birth'> {
  customer_name?: string;
}

/** Returns an error message for each invalid field. */
const problemsOf = ({ email, customer_name, mobile_number, date_of_birth }: ProfileUpdate, say: Say) => {
  const problems = {
    email: email && !/^\S+@\S+\.\S+$/.test(email) && say('wrongEmail'),
    customer_name: customer_name !== undefined && !customer_name.trim() && say('noName'),
    mobile_number: mobile_number !== undefined && !/^\d{4,13}$/.test(mobile_number) && say('wrongNumber'),
    date_of_birth: date_of_birth && Date.parse(date_of_birth) > Date.now() && say('notBornYet'),
  };
  return Object.fromEntries(Object.entries(problems).filter((entry): entry is [string, string] => Boolean(entry[1])));
};

const updateProfile = ({ guest, otherGuests }: WorldState, update: ProfileUpdate, say: Say) => {
  const errors = problemsOf(update, say);
  if (Object.keys(errors).length > 0) throw new Refusal('', 200, errors);

  const { customer_name: name = guest.customer.name, ...fields } = update;
  const customer = { ...guest.customer, ...fields, name };
  if (otherGuests.some((other) => hasNumber(other.customer, customer))) throw new Refusal(say('takenNumber'), 406);
  guest.customer = customer;
  return { customer };
};

export const accountRoutes = [
  route(
    'login',
    ({ state }, { body, language }) => {
      const say = sayIn(language);
      const isValidNumber = (body.country_code === '+91' ? /^[1-9]\d{9}$/ : /^\d{6,12}$/).test(body.mobile_number);
      if (!isValidNumber) throw new Refusal(say('notSent'), 200, { token: say('wrongNumber') });
      state.sentCode = { ...body, code: newCode(), sentAt: Date.now() };
    },
    { body: { mobile_number: 'text', country_code: /^\+\d+$/ } },
  ),
  route(
    'verify_otp',
    ({ state }, { query, language, isLoggedIn }) => {
      checkCode(state.sentCode, query, query.otp, sayIn(language));
      delete state.sentCode;
      changeGuest(state, query, isLoggedIn);
      state.guest.token = `demo-login-${randomUUID()}`;
      const { token, customer, isClubMember, hasVoucherPass } = state.guest;
      return { token, customer, club_membership: isClubMember ? {} : null, membership: hasVoucherPass ? {} : null };
    },
    { query: { otp: 'text', mobile_number: 'text', country_code: /^\+\d+$/, device_id: 'number' } },
  ),
  route('update_user_info', ({ state }, { body, language }) => updateProfile(state, body, sayIn(language)), {
    body: {
      email: 'text|null',
      customer_name: 'text?',
      mobile_number: 'text?',
      country_code: 'text?',
      date_of_birth: 'text?',
    },
    isForGuest: true,
  }),
  route(
    'delete_customer',
    ({ state }) => {
      const { token: _, ...deleted } = state.guest;
      state.guest = newGuest(state, state.guest.customer);
      // Keep the orders for the restaurant's records, but delete the guest's profile.
      state.otherGuests = [...state.otherGuests, { ...deleted, customer: { id: deleted.customer.id } }];
    },
    { isForGuest: true },
  ),
];
