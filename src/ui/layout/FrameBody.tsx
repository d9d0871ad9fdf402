import { type ReactNode, useState } from 'react';
import { type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { AboveKeyboard, KeyboardScrollView } from './keyboard';

export interface FrameBodyProps {
  children?: ReactNode;
  /** Stays in place above the scrolling content. */
  header?: ReactNode;
  /** Stays in place below the scrolling content, and above the keyboard. */
  footer?: ReactNode;
  /** The background of the footer, down to the edge of the screen or sheet. */
  footerColor?: string;
  /** Covers everything but the header while the screen is busy, so that guests can still go back. */
  cover?: ReactNode;
  /** Set to false if the content scrolls by itself, such as a long list. */
  isScrolling?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  scrollProps?: ScrollViewProps;
}

interface InternalProps extends FrameBodyProps {
  /** Makes the body as tall as its content instead of filling the container. */
  isHuggingContent?: boolean;
  bottomInset: number;
}

/** Leaves room for an error message below the field. */
const FIELD_TO_KEYBOARD = 28;

/** The bottom padding in `contentStyle`. The phone's inset is added to it. */
const bottomPaddingIn = (contentStyle: StyleProp<ViewStyle>) => {
  const { padding, paddingVertical, paddingBottom } = StyleSheet.flatten(contentStyle) ?? {};
  const bottomPadding = paddingBottom ?? paddingVertical ?? padding;
  return typeof bottomPadding === 'number' ? bottomPadding : 0;
};

export const FrameBody = ({
  children,
  header,
  footer,
  footerColor,
  cover,
  isScrolling = true,
  contentStyle,
  scrollProps,
  isHuggingContent = false,
  bottomInset,
}: InternalProps) => {
  const [footerHeight, setFooterHeight] = useState(0);
  const growth = isHuggingContent ? styles.asTallAsContent : styles.filling;
  // A footer adds the phone's inset itself.
  const bottomPadding = { paddingBottom: bottomPaddingIn(contentStyle) + (footer ? 0 : bottomInset) };

  return (
    <>
      {header}
      <View style={growth}>
        {isScrolling ? (
          <KeyboardScrollView
            mode={isHuggingContent ? 'layout' : 'insets'}
            bottomOffset={footerHeight + FIELD_TO_KEYBOARD}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            decelerationRate={DECELERATION_RATE}
            {...scrollProps}
            style={growth}
            contentContainerStyle={[!isHuggingContent && styles.growing, contentStyle, bottomPadding]}
          >
            {children}
          </KeyboardScrollView>
        ) : (
          <View style={[growth, contentStyle, bottomPadding]}>{children}</View>
        )}
        {footer && (
          <AboveKeyboard
            offset={{ opened: bottomInset }}
            style={{ paddingBottom: bottomInset, backgroundColor: footerColor }}
            onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
          >
            {footer}
          </AboveKeyboard>
        )}
        {cover}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  asTallAsContent: { flexGrow: 0, flexShrink: 1 },
  growing: { flexGrow: 1 },
});
