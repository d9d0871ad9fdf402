import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

/** Fields with these names are removed wherever they appear, because they may contain personal data. */
const privateFields =
  /^(headers|cookies|body|query|query_string|params|arguments|config|__serialized__|http\.(query|fragment)|http\.(request|response)\.(header|body).*)$/i;

/** Texts and numbers in these fields are removed, because they are secrets, card numbers or locations. */
const secretNames = /authorization|cookie|token|otp|pass(word|code)|secret|cvc|cvv|card_?number|l(at|ong)itude/i;

const allowedRequestFields = ['url', 'method', 'status', 'status_code'];

const isHarmless = (name: string, value: unknown) =>
  !privateFields.test(name) && !(secretNames.test(name) && ['string', 'number'].includes(typeof value));

/** Removes URL queries, which can contain one-time passwords, and the credentials of `Authorization` headers. */
const cleanText = (text: string) =>
  text.replace(/[?#][^\s"'<>]*=[^\s"'<>]*/g, '').replace(/\b(Bearer|Basic)\s+\S+/gi, '$1 …');

const cleanFields = (record: object, isWanted: (name: string, value: unknown) => boolean) =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name, value]) => isWanted(name, value))
      .map(([name, value]) => [name, clean(value, name)]),
  );

const clean = (value: unknown, name: string): unknown => {
  // The crash reporter's internal data. It is never sent, and the reporter needs its objects unchanged.
  if (name === 'sdkProcessingMetadata') return value;
  if (typeof value === 'string') return cleanText(value);
  if (Array.isArray(value)) return value.map((entry) => clean(entry, ''));
  if (typeof value !== 'object' || value === null) return value;
  if (!isPlainObject(value)) return undefined;
  if (name === 'request' || name === 'response')
    return cleanFields(value, (part) => allowedRequestFields.includes(part));
  return cleanFields(value, isHarmless);
};

/** Removes logins, codes, card data and request bodies from what the crash reporter is about to store or send. */
export const withoutSecrets = <Report extends object>(report: Report): Report => clean(report, '') as Report;
