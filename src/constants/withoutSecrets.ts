import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

/** Fields with these names are removed wherever they appear, because they may contain personal data. */
const privateFields =
  /^(headers|cookies|body|query|query_string|params|arguments|config|__serialized__|http\.(query|fragment)|http\.(request|response)\.(header|body).*)$/i;

/** Strings and numbers in these fields are removed, because they are secrets, card numbers or locations. */
const secretFields = /authorization|cookie|token|otp|pass(word|code)|secret|cvc|cvv|card_?number|l(at|ong)itude/i;

const allowedRequestFields = ['url', 'method', 'status', 'status_code'];

const isSecret = (name: string, value: unknown) =>
  secretFields.test(name) && (typeof value === 'string' || typeof value === 'number');

/** Removes URL queries, which can contain one-time passwords, and the credentials of `Authorization` headers. */
const cleanText = (text: string) =>
  text.replace(/[?#][^\s"'<>]*=[^\s"'<>]*/g, '').replace(/\b(Bearer|Basic)\s+\S+/gi, '$1 …');

/** `name` is the field that contains the value. */
const clean = (value: unknown, name: string): unknown => {
  // The crash reporter's internal data. It is never sent, and the reporter needs its objects unchanged.
  if (name === 'sdkProcessingMetadata') return value;
  if (typeof value === 'string') return cleanText(value);
  if (Array.isArray(value)) return value.map((entry) => clean(entry, ''));
  if (typeof value !== 'object' || value === null) return value;
  if (!isPlainObject(value)) return undefined;

  const isRequest = name === 'request' || name === 'response';
  const keptFields = Object.entries(value).filter(([field, content]) =>
    isRequest ? allowedRequestFields.includes(field) : !privateFields.test(field) && !isSecret(field, content),
  );
  return Object.fromEntries(keptFields.map(([field, content]) => [field, clean(content, field)]));
};

/** Removes logins, codes, card data and request bodies from what the crash reporter is about to store or send. */
export const withoutSecrets = <Report extends object>(report: Report): Report => clean(report, '') as Report;
