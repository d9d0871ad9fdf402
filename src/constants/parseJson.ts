const withoutNulls = (_: string, value: unknown): unknown =>
  Array.isArray(value) ? value.filter((entry) => entry !== null) : value;

/** Like `JSON.parse`, but removes `null` from lists, because screens that show such a list would crash. */
export const parseJson = (text: string): unknown =>
  // Removing `null` takes several times as long, so first check whether a list may contain any.
  /[[,]\s*null\b/.test(text) ? JSON.parse(text, withoutNulls) : JSON.parse(text);
