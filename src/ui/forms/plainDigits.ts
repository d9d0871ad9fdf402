const isDigit = /^\p{Nd}$/u;

/** In every script, the characters for 0 to 9 follow each other, so a digit's value is its distance from the zero. */
const valueOf = (digit: string) => {
  const code = digit.codePointAt(0)!;
  let zero = code;
  while (isDigit.test(String.fromCodePoint(zero - 1))) zero -= 1;
  return String((code - zero) % 10);
};

/** Replaces the digits of any language, such as Marathi ३, with 0 to 9, and the Arabic decimal mark with a point. */
export const plainDigits = (text: string) => text.replace('٫', '.').replace(/\p{Nd}/gu, valueOf);
