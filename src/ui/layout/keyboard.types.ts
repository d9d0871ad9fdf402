import type { ReactNode } from 'react';
import type { ScrollViewProps, ViewProps } from 'react-native';

export interface KeyboardScrollViewProps extends ScrollViewProps {
  /** The space between the keyboard and the focused field. */
  bottomOffset?: number;
  /** "layout" adds the keyboard's height to the content. Use it in sheets that fit their content, so they grow, too. */
  mode?: 'insets' | 'layout';
}

export interface AboveKeyboardProps extends ViewProps {
  /** How much of the view the keyboard may cover, such as the space for the home indicator. */
  offset?: { opened: number };
  children?: ReactNode;
}
