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

/** For `keyboardDismissMode`. Browsers need a different value. */
export const dismissOnDrag = 'on-drag';

/** Called when a sheet opens, because the keyboard would cover it. */
export const hideKeyboard = () => Keyboard.dismiss();

/** Wraps the whole app. The other components in this file need it. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => <KeyboardProvider>{children}</KeyboardProvider>;

/** Scrolls the focused field above the keyboard. */
export const KeyboardScrollView = (props: KeyboardScrollViewProps) => <KeyboardAwareScrollView {...props} />;

/** Moves up with the keyboard, but not as far if there is something below the screen, such as Android's buttons. */
export const AboveKeyboard = ({ offset, ...props }: AboveKeyboardProps) => {
  const { y, height } = useSafeAreaFrame();
  const below = useWindowDimensions().height - y - height;
  return <KeyboardStickyView {...props} offset={{ opened: below + (offset?.opened ?? 0) }} />;
};

/** Shrinks to the space above the keyboard. */
export const KeyboardFreeView = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />;
