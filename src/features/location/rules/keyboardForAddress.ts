import type { KeyboardTypeOptions } from 'react-native';

/** Uses the e-mail keyboard, except right after a special character. */
export const keyboardForAddress = (text: string): KeyboardTypeOptions =>
  /[^a-z\d ]$/i.test(text) ? 'default' : 'email-address';
