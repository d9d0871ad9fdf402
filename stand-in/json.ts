export type Json = string | number | boolean | null | Json[] | { [name: string]: Json };

/** A change to a record: what it names is replaced, records are changed inside, null takes a field away. */
export type Change<Value> = Value extends readonly unknown[]
  ? Value | null
  : Value extends object
    ? { [Name in keyof Value]?: Change<Value[Name]> | null }
    : Value | null;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value with a change applied (JSON Merge Patch, RFC 7396). */
export const changed = <Value>(value: Value, change: Change<Value>): Value => {
  if (!isRecord(change)) return structuredClone(change) as Value;
  const result: Record<string, unknown> = isRecord(value) ? { ...value } : {};
  for (const [name, part] of Object.entries(change)) {
    if (part === null) delete result[name];
    else if (part !== undefined) result[name] = changed(result[name], part as Change<unknown>);
  }
  return result as Value;
};
