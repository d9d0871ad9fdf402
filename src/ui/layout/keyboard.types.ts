import type { ReactNode } from 'react';
import type { ScrollViewProps, ViewProps } from 'react-native';

export interface KeyboardScrollViewProps extends ScrollViewProps {
  /** Free room kept between the keyboard and the field that is typed in. */
  bottomOffset?: number;
  /** "layout" makes the content longer by the keyboard's height, so that a view as high as its content grows with it. */
  mode?: 'insets' | 'layout';
}

export interface AboveKeyboardProps extends ViewProps {
  /** What may disappear behind the keyboard, such as room for the home indicator. */
  offset?: { opened: number };
  children?: ReactNode;
}
