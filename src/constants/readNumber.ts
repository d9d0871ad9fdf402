/** A number or the one with which a text begins; 0 for everything else that a server may send. */
export const readNumber = (value: unknown) => {
  const number = typeof value === 'number' ? value : Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : 0;
};

/** The exact value of the number decides: 5.005 is stored a little below itself and becomes 5. */
export const toCents = (amount: number) => Number(amount.toFixed(2));
