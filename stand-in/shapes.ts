interface Kinds {
  text: string;
  number: number;
  boolean: boolean;
  record: Record<string, unknown>;
  list: unknown[];
  null: null;
}
type Kind = keyof Kinds;

/**
 * What a field accepts: types, a list of allowed strings, or a pattern. Types that end in "?" make the field optional.
 */
export type Field = Kind | `${Kind}?` | `${Kind}|${Kind}` | `${Kind}|${Kind}?` | readonly string[] | RegExp;
export type Shape = { readonly [name: string]: Field };

/** The type of a field's value. For example, "text|null?" becomes `string | null | undefined`. */
type ValueOf<F> = F extends `${infer Rest}?`
  ? ValueOf<Rest> | undefined
  : F extends `${infer One}|${infer Other}`
    ? ValueOf<One> | ValueOf<Other>
    : F extends readonly (infer Text)[]
      ? Text
      : F extends RegExp
        ? string
        : F extends Kind
          ? Kinds[F]
          : never;
export type Read<S extends Shape> = { [Name in keyof S]: ValueOf<S[Name]> };

const kindOf = (value: unknown): string => {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'list';
  if (typeof value === 'string') return 'text';
  return typeof value === 'object' ? 'record' : typeof value;
};

/** The types that a field accepts. Empty if it accepts a list of strings or a pattern instead. */
const kindsOf = (field: Field) => (typeof field === 'string' ? field.replace('?', '').split('|') : []);

/** Converts a query value from text to the type that the field expects, if possible. */
const fromQuery = (text: unknown, field: Field) => {
  if (typeof text !== 'string') return text;
  const kinds = kindsOf(field);
  if (kinds.includes('number') && text.trim() !== '' && Number.isFinite(Number(text))) return Number(text);
  if (kinds.includes('boolean') && (text === 'true' || text === 'false')) return text === 'true';
  return text;
};

const isAccepted = (field: Field, value: unknown) => {
  if (field instanceof RegExp) return field.test(String(value));
  return typeof field === 'string' ? kindsOf(field).includes(kindOf(value)) : field.includes(String(value));
};

const problemWith = (name: string, field: Field, value: unknown): string | undefined => {
  const isOptional = typeof field === 'string' && field.endsWith('?');
  if (value === undefined) return isOptional ? undefined : `"${name}" is missing`;
  if (isAccepted(field, value)) return undefined;
  const expected = typeof field === 'string' ? kindsOf(field).join(' or ') : String(field);
  return `"${name}" must be ${expected}, not ${JSON.stringify(value)}`;
};

/** Checks a query or body against its shape. Returns the values, and a list of everything that is wrong. */
export const readShape = <S extends Shape>(
  shape: S,
  sent: Record<string, unknown>,
  isQuery = false,
): { values: Read<S>; problems: string[] } => {
  const fields = Object.entries(shape).map(([name, field]) => {
    const value = isQuery ? fromQuery(sent[name], field) : sent[name];
    return { name, value, problem: problemWith(name, field, value) };
  });
  const unknownNames = Object.keys(sent).filter((name) => !Object.hasOwn(shape, name));
  // Leave out missing fields, because `Object.assign` would overwrite a record's values with `undefined`.
  const values = fields.filter(({ value }) => value !== undefined).map(({ name, value }) => [name, value] as const);
  return {
    values: Object.fromEntries(values) as Read<S>,
    problems: [
      ...unknownNames.map((name) => `"${name}" is not known here`),
      ...fields.flatMap(({ problem }) => problem ?? []),
    ],
  };
};
