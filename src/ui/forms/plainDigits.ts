const isDigit = /^\p{Nd}$/u;

/** Each writing system has its ten digits in a row, so a digit is worth its distance from the first of them. */
const valueOf = (digit: string) => {
  const code = digit.codePointAt(0)!;
  let zero = code;
  while (isDigit.test(String.fromCodePoint(zero - 1))) zero -= 1;
  return String((code - zero) % 10);
};

/** With 0 to 9 for the digits of any language, such as the ३ of Marathi, and a point for the mark that Arabic has there. */
export const plainDigits = (text: string) => text.replace('٫', '.').replace(/\p{Nd}/gu, valueOf);
