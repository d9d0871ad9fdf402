/** Groups of four, as they stand on the card, however a pasted number was written. */
export const groupCardNumber = (text: string) =>
  text
    .replace(/\D/g, '')
    .replace(/(\d{4})/g, '$1 ')
    .trimEnd();

/** The Luhn check, which finds nearly every typing mistake. */
export const isCardNumber = (text: string) => {
  const digits = [...text.replace(/\D/g, '')].map(Number).reverse();
  const sum = digits.reduce((total, digit, place) => {
    const value = place % 2 === 0 ? digit : digit * 2;
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return digits.length > 0 && sum % 10 === 0;
};

/** Writes month and year as they are typed: "5" becomes "05", "0427" becomes "04/27". A pasted year may have its century. */
export const formatExpiry = (text: string) =>
  text
    .replace(/20(?=\d\d\D*$)/, '')
    .replace(/\D/g, '')
    .replace(/^([2-9])$/, '0$1')
    .replace(/^1([3-9])$/, '01/$1')
    .replace(/^0{1,}/, '0')
    .replace(/^([01]\d)(\d{1,2}).*/, '$1/$2')
    .slice(0, 5);

/** Only a complete date is judged, and only by its year. */
export const isExpired = (expiry: string, now = new Date()) =>
  expiry.length === 5 && !(expiry.split('/')[1]! >= String(now.getFullYear()).slice(-2));

/** An empty field may be left empty; anything else has to be a number. */
export const isNumeric = (text: string) => !Number.isNaN(Number(text));
