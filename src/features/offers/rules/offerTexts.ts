/** Leaves out the small print, which follows the first line. Returns the whole text if it begins with a line break. */
export const firstLineOf = (text: string | null | undefined) => {
  const end = text?.indexOf('\n') ?? -1;
  return end > 0 ? text?.slice(0, end) : text;
};

/** Each line is a term. */
export const termsOf = (text: string | null | undefined) => (text ? text.split('\n') : []);

export const isBlank = (line: string) => line.trim() === '';
