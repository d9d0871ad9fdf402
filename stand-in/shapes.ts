type Kind = 'text' | 'number' | 'boolean' | 'record' | 'list' | 'null';

/** What a field accepts: types, a list of texts, or a pattern. Types that end in "?" make the field optional. */
export type Field = Kind | `${Kind}?` | `${Kind}|${Kind}` | `${Kind}|${Kind}?` | readonly string[] | RegExp;
export type Shape = { readonly [name: string]: Field };

type ValueOf<F> = F extends `${infer Rest}?`
  ? ValueOf<Rest> | undefined
  : F extends `${infer One}|${infer Other}`
    ? ValueOf<One> | ValueOf<Other>
    : F extends readonly (infer Text)[]
      ? Text
      : F extends RegExp
        ? string
        : F extends keyof Kinds
          ? Kinds[F]
          : never;
interface Kinds {
  text: string;
  number: number;
  boolean: boolean;
  record: Record<string, unknown>;
  list: unknown[];
  null: null;
}
export type Read<S extends Shape> = { [Name in keyof S]: ValueOf<S[Name]> };

const kindOf = (value: unknown): string => {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'list';
  if (typeof value === 'string') return 'text';
  return typeof value === 'object' ? 'record' : typeof value;
};

/** Converts a query value from text to the type that the field expects, if possible. */
const fromQuery = (text: unknown, kinds: string[]) => {
  if (typeof text !== 'string') return text;
  if (kinds.includes('number') && text.trim() !== '' && Number.isFinite(Number(text))) return Number(text);
  if (kinds.includes('boolean') && (text === 'true' || text === 'false')) return text === 'true';
  return text;
};

const readField = (name: string, field: Field, value: unknown, isQuery: boolean, problems: string[]) => {
  if (value === undefined) {
    if (typeof field !== 'string' || !field.endsWith('?')) problems.push(`"${name}" is missing`);
    return value;
  }
  if (typeof field !== 'string') {
    const fits = field instanceof RegExp ? field.test(String(value)) : field.includes(String(value));
    if (!fits) problems.push(`"${name}" must be ${String(field)}, not ${JSON.stringify(value)}`);
    return value;
  }
  const kinds = field.replace('?', '').split('|');
  const read = isQuery ? fromQuery(value, kinds) : value;
  if (!kinds.includes(kindOf(read)))
    problems.push(`"${name}" must be ${kinds.join(' or ')}, not ${JSON.stringify(value)}`);
  return read;
};

/** Checks a query or body against its shape. Returns the values, and a list of everything that is wrong. */
export const readShape = <S extends Shape>(
  shape: S,
  values: Record<string, unknown>,
  isQuery = false,
): { values: Read<S>; problems: string[] } => {
  const problems = Object.keys(values)
    .filter((name) => !Object.hasOwn(shape, name))
    .map((name) => `"${name}" is not known here`);
  const read = Object.entries(shape)
    .map(([name, field]) => [name, readField(name, field, values[name], isQuery, problems)] as const)
    // Leave out missing fields, because `Object.assign` would overwrite a record's values with `undefined`.
    .filter(([, value]) => value !== undefined);
  return { values: Object.fromEntries(read) as Read<S>, problems };
};
