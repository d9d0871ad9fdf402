const withoutNulls = (_: string, value: unknown): unknown =>
  Array.isArray(value) ? value.filter((entry) => entry !== null) : value;

/** Like `JSON.parse`, but drops the null entries of lists: each would blank the screen that shows the list. */
export const parseJson = (text: string): unknown =>
  // The second way takes several times as long, and hardly any text needs it.
  /[[,]\s*null\b/.test(text) ? JSON.parse(text, withoutNulls) : JSON.parse(text);
