import type { KeyboardTypeOptions } from 'react-native';

/** After letters, digits and blanks the next key is near at hand on the e-mail keyboard. */
export const keyboardForAddress = (text: string): KeyboardTypeOptions =>
  /[^a-z\d ]$/i.test(text) ? 'default' : 'email-address';
