import type { KeyboardTypeOptions } from 'react-native';

/** Browsers know keyboards as kinds of fields: one that changes its kind puts the caret before what was typed. */
export const keyboardForAddress = (_text: string): KeyboardTypeOptions => 'default';
