import type { ReactNode } from 'react';
import { ScrollView, View, type ViewProps } from 'react-native';
import type { AboveKeyboardProps, KeyboardScrollViewProps } from './keyboard.types';

/** In browsers, a list that gets shorter while the guest types counts as dragged, so the field would lose focus. */
export const dismissOnDrag = 'none';

/** Not needed in browsers, because an open sheet takes the focus from the field. */
export const hideKeyboard = () => undefined;

export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

// Browsers make room for the on-screen keyboard themselves. `tabIndex` allows scrolling with a physical keyboard.
export const KeyboardScrollView = ({ bottomOffset, mode, ...props }: KeyboardScrollViewProps) => (
  <ScrollView tabIndex={0} {...props} />
);
export const AboveKeyboard = ({ offset, ...props }: AboveKeyboardProps) => <View {...props} />;
export const KeyboardFreeView = (props: ViewProps) => <View {...props} />;
