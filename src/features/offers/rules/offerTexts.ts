/** The lines after the first are small print. A text that begins with a break has no first line: it is shown whole. */
export const firstLineOf = (text: string | null | undefined) => {
  const end = text?.indexOf('\n') ?? -1;
  return end > 0 ? text?.slice(0, end) : text;
};

/** Each line is a term. */
export const termsOf = (text: string | null | undefined) => (text ? text.split('\n') : []);

export const isBlank = (line: string) => line.trim() === '';
