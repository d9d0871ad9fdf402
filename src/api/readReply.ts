import { parseJson } from '@/constants/parseJson';

/** Here null says "no member" and "no price for members", and a missing field says otherwise. */
const tellingNulls = ['club_membership', 'membership', 'membership_price'];

/** Too large to go through on a phone. Its own readers take null for missing, and a list that is null for an empty one. */
const MENU = 'menu';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const dropNulls = (record: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(record)) {
    if (value === null && !tellingNulls.includes(name)) delete record[name];
    else if (isRecord(value) && name !== MENU) dropNulls(value);
  }
};

/** Null counts as missing in a reply, so that its readers need one default for both. What is no JSON stays as it is. */
export const readReply = (body: unknown): unknown => {
  try {
    const reply = typeof body === 'string' ? parseJson(body) : body;
    if (isRecord(reply)) dropNulls(reply);
    return reply;
  } catch {
    return body;
  }
};
