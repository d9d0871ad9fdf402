import { parseJson } from '@/constants/parseJson';

/** In these fields, null means "not a member" or "no price for members", which is different from a missing field. */
const meaningfulNulls = ['club_membership', 'membership', 'membership_price'];

/** Menus are too large to search for nulls on a phone. The code that reads them handles null itself. */
const MENU = 'menu';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const dropNulls = (record: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(record)) {
    if (value === null && !meaningfulNulls.includes(name)) delete record[name];
    else if (isRecord(value) && name !== MENU) dropNulls(value);
  }
};

/**
 * Parses a response and removes fields that are null, so that other code only has to handle missing ones. Returns text
 * that isn't JSON unchanged.
 */
export const readReply = (body: unknown): unknown => {
  try {
    const reply = typeof body === 'string' ? parseJson(body) : body;
    if (isRecord(reply)) dropNulls(reply);
    return reply;
  } catch {
    return body;
  }
};
