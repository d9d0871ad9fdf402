import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller';
import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import type { AboveKeyboardProps, KeyboardScrollViewProps } from './keyboard.types';

/** A list that is dragged puts the keyboard away. */
export const dismissOnDrag = 'on-drag';

/** Tells those below it where the keyboard is: once, around the whole app. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => <KeyboardProvider>{children}</KeyboardProvider>;

/** Scrolls the field that is typed in above the keyboard. */
export const KeyboardScrollView = (props: KeyboardScrollViewProps) => <KeyboardAwareScrollView {...props} />;

/** Moves up with the keyboard. */
export const AboveKeyboard = (props: AboveKeyboardProps) => <KeyboardStickyView {...props} />;

/** Becomes shorter by the keyboard's height. */
export const KeyboardFreeView = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />;
