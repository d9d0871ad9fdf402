/** Formats a typed or pasted card number in groups of four digits. */
export const groupCardNumber = (text: string) =>
  text
    .replace(/\D/g, '')
    .replace(/(\d{4})/g, '$1 ')
    .trimEnd();

/** The Luhn check, which catches nearly all typos. */
export const isCardNumber = (text: string) => {
  const digits = [...text.replace(/\D/g, '')].map(Number).reverse();
  const sum = digits.reduce((total, digit, index) => {
    const value = index % 2 === 0 ? digit : digit * 2;
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return digits.length > 0 && sum % 10 === 0;
};

/** Formats an expiry date while it is typed: "5" becomes "05", "0427" becomes "04/27". Accepts four-digit years. */
export const formatExpiry = (text: string) =>
  text
    .replace(/20(?=\d\d\D*$)/, '')
    .replace(/\D/g, '')
    .replace(/^([2-9])$/, '0$1')
    .replace(/^1([3-9])$/, '01/$1')
    .replace(/^0{1,}/, '0')
    .replace(/^([01]\d)(\d{1,2}).*/, '$1/$2')
    .slice(0, 5);

/** Compares only the year, and only once the date is complete. */
export const isExpired = (expiry: string, now = new Date()) =>
  expiry.length === 5 && !(expiry.split('/')[1]! >= String(now.getFullYear()).slice(-2));

/** True for an empty text as well, so that guests can clear the field. */
export const isNumeric = (text: string) => !Number.isNaN(Number(text));
