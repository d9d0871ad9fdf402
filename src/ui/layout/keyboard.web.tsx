import type { ReactNode } from 'react';
import { ScrollView, View, type ViewProps } from 'react-native';
import type { AboveKeyboardProps, KeyboardScrollViewProps } from './keyboard.types';

// Here a list that grows shorter while the guest types counts as dragged, and the field would lose the focus.
export const dismissOnDrag = 'none';

/** A sheet takes the focus here, and gives it back. */
export const hideKeyboard = () => undefined;

export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

// Browsers make room for the phone's keyboard by themselves. Another keyboard scrolls what has the focus.
export const KeyboardScrollView = ({ bottomOffset, mode, ...props }: KeyboardScrollViewProps) => (
  <ScrollView tabIndex={0} {...props} />
);
export const AboveKeyboard = ({ offset, ...props }: AboveKeyboardProps) => <View {...props} />;
export const KeyboardFreeView = (props: ViewProps) => <View {...props} />;
