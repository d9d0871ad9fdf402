export type Json = string | number | boolean | null | Json[] | { [name: string]: Json };

/** New values for some of a record's fields. Nested records are merged, and `null` removes a field. */
export type Change<Value> = Value extends readonly unknown[]
  ? Value | null
  : Value extends object
    ? { [Name in keyof Value]?: Change<Value[Name]> | null }
    : Value | null;

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Returns a changed copy, following JSON Merge Patch (RFC 7396). */
export const withChange = <Value>(value: Value, change: Change<Value>): Value => {
  if (!isRecord(change)) return structuredClone(change) as Value;
  const result: Record<string, unknown> = isRecord(value) ? { ...value } : {};
  for (const [name, part] of Object.entries(change)) {
    if (part === null) delete result[name];
    else if (part !== undefined) result[name] = withChange(result[name], part as Change<unknown>);
  }
  return result as Value;
};
