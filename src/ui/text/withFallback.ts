/** Phones fill in letters that a font lacks, such as ₹, by themselves. */
export const withFallback = (fontFamily: string) => fontFamily;
