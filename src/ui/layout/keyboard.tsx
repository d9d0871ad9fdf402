import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  useWindowDimensions,
} from 'react-native-keyboard-controller';
import type { ReactNode } from 'react';
import { Keyboard, type ViewProps } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import type { AboveKeyboardProps, KeyboardScrollViewProps } from './keyboard.types';

/** A list that is dragged puts the keyboard away. */
export const dismissOnDrag = 'on-drag';

/** It would stay over a sheet that opens. */
export const hideKeyboard = () => Keyboard.dismiss();

/** Tells those below it where the keyboard is: once, around the whole app. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => <KeyboardProvider>{children}</KeyboardProvider>;

/** Scrolls the field that is typed in above the keyboard. */
export const KeyboardScrollView = (props: KeyboardScrollViewProps) => <KeyboardAwareScrollView {...props} />;

/** Moves up with the keyboard, which covers what lies below the screens as well: Android's buttons, the offline bar. */
export const AboveKeyboard = ({ offset, ...props }: AboveKeyboardProps) => {
  const { y, height } = useSafeAreaFrame();
  const below = useWindowDimensions().height - y - height;
  return <KeyboardStickyView {...props} offset={{ opened: below + (offset?.opened ?? 0) }} />;
};

/** Becomes shorter by the keyboard's height. */
export const KeyboardFreeView = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />;
