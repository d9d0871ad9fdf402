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

export const expiryLength = 'MM/YY'.length;

/** Formats an expiry date while it is typed or after it was pasted. */
export const formatExpiry = (text: string) =>
  text
    // "12/2030" becomes "12/30".
    .replace(/20(?=\d\d\D*$)/, '')
    .replace(/\D/g, '')
    // No month begins with 2 to 9, so "5" becomes "05".
    .replace(/^([2-9])$/, '0$1')
    // There is no month 13 to 19, so "13" becomes "01/3".
    .replace(/^1([3-9])$/, '01/$1')
    // "00" becomes "0".
    .replace(/^0+/, '0')
    // "0427" becomes "04/27".
    .replace(/^([01]\d)(\d{1,2}).*/, '$1/$2')
    .slice(0, expiryLength);

/** Compares only the year, once the date is complete. Input without a slash, such as "45678", counts as expired. */
export const isExpired = (expiry: string, now = new Date()) => {
  const [, year = ''] = expiry.split('/');
  return expiry.length === expiryLength && year < String(now.getFullYear()).slice(-2);
};

/** Also true for an empty string, so that guests can clear the field. */
export const isNumeric = (text: string) => !Number.isNaN(Number(text));
