import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

/** Parts of requests and replies that are left out with all they hold. */
const privateParts =
  /^(headers|cookies|body|query|query_string|params|arguments|config|__serialized__|http\.(query|fragment)|http\.(request|response)\.(header|body).*)$/i;

/** Names of single values that identify, open or pay for something. */
const secretNames = /authorization|cookie|token|otp|pass(word|code)|secret|cvc|cvv|card_?number|l(at|ong)itude/i;

const harmlessParts = ['url', 'method', 'status', 'status_code'];

const isHarmless = (name: string, value: unknown) =>
  !privateParts.test(name) && !(secretNames.test(name) && ['string', 'number'].includes(typeof value));

/** Addresses lose their query, since one-time passwords travel there. */
const cleanText = (text: string) =>
  text.replace(/[?#][^\s"'<>]*=[^\s"'<>]*/g, '').replace(/\b(Bearer|Basic)\s+\S+/gi, '$1 …');

const cleanFields = (record: object, isWanted: (name: string, value: unknown) => boolean) =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name, value]) => isWanted(name, value))
      .map(([name, value]) => [name, clean(value, name)]),
  );

const clean = (value: unknown, name: string): unknown => {
  // The reporter's own working data: it is never sent, and holds live objects.
  if (name === 'sdkProcessingMetadata') return value;
  if (typeof value === 'string') return cleanText(value);
  if (Array.isArray(value)) return value.map((entry) => clean(entry, ''));
  if (typeof value !== 'object' || value === null) return value;
  if (!isPlainObject(value)) return undefined;
  if (name === 'request' || name === 'response') return cleanFields(value, (part) => harmlessParts.includes(part));
  return cleanFields(value, isHarmless);
};

/** Takes whatever the crash reporter is about to keep or send, and returns it without logins, codes, cards and bodies. */
export const withoutSecrets = <Report extends object>(report: Report): Report => clean(report, '') as Report;
