/** False for everything that isn't a string, and for strings that are blank or a number, such as "1e3". */
const isWords = (value: unknown): value is string =>
  typeof value === 'string' && value !== '' && Number.isNaN(Number(value));

/** "hELLO wORLD" becomes "Hello world". */
export const setFirstCharacterCapital = <Value>(value: Value) =>
  isWords(value) ? value.charAt(0).toUpperCase() + value.slice(1).toLowerCase() : value;

/** "ios" becomes "iOS". */
export const firstCharacterSmallOtherCapital = <Value>(value: Value) =>
  isWords(value) ? value.charAt(0).toLowerCase() + value.slice(1).toUpperCase() : value;

/** For names of places and people, which keep their own capitals: "IIT hostel" becomes "IIT Hostel". */
export const capitalizeName = <Text extends string | undefined | null>(name: Text) =>
  name &&
  name
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** "hello WORLD" becomes "Hello World". */
export const capitalize = <Text extends string | undefined | null>(text: Text) =>
  text &&
  text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');
