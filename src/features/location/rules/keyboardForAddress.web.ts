import type { KeyboardTypeOptions } from 'react-native';

/**
 * Always the same keyboard, because changing it also changes the type of the browser's input field, which moves the
 * cursor to the start.
 */
export const keyboardForAddress = (_text: string): KeyboardTypeOptions => 'default';
