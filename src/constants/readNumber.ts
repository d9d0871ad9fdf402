/** Reads a number, even at the beginning of a string such as "12.5 km". Returns 0 for anything else. */
export const readNumber = (value: unknown) => {
  const number = typeof value === 'number' ? value : Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : 0;
};

/** Rounds to two decimals. Uses the exact binary value, so 5.005 becomes 5. */
export const roundToCents = (amount: number) => Number(amount.toFixed(2));
