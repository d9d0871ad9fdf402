import { type ReactNode, useState } from 'react';
import { type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { AboveKeyboard, KeyboardScrollView } from './keyboard';

export interface FrameBodyProps {
  children?: ReactNode;
  /** Stands still above what scrolls. */
  header?: ReactNode;
  /** Stands still below it, and above the keyboard. */
  footer?: ReactNode;
  /** Where the footer has another colour than what is around it: it then goes on down to the phone's edge. */
  footerColor?: string;
  /** Lies over all but the header while the screen is at work: nobody has to wait for that in order to go back. */
  cover?: ReactNode;
  /** Off for content that scrolls by itself, such as a long list. */
  isScrolling?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  scrollProps?: ScrollViewProps;
}

interface OwnProps extends FrameBodyProps {
  /** As high as its content, instead of filling its container. */
  isHuggingContent?: boolean;
  bottomInset: number;
}

/** Room for what may be wrong with the input, too. */
const FIELD_TO_KEYBOARD = 28;

/** What the content itself wants to keep free below it: the phone's inset comes on top of that. */
const bottomSpace = (contentStyle: StyleProp<ViewStyle>) => {
  const { padding, paddingVertical, paddingBottom } = StyleSheet.flatten(contentStyle) ?? {};
  const space = paddingBottom ?? paddingVertical ?? padding;
  return typeof space === 'number' ? space : 0;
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
}: OwnProps) => {
  const [footerHeight, setFooterHeight] = useState(0);
  const height = isHuggingContent ? styles.asContent : styles.filling;
  const padding = { paddingBottom: bottomSpace(contentStyle) + (footer ? 0 : bottomInset) };

  const body = (
    <>
      {isScrolling ? (
        <KeyboardScrollView
          mode={isHuggingContent ? 'layout' : 'insets'}
          bottomOffset={footerHeight + FIELD_TO_KEYBOARD}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          decelerationRate={DECELERATION_RATE}
          {...scrollProps}
          style={height}
          contentContainerStyle={[!isHuggingContent && styles.growing, contentStyle, padding]}
        >
          {children}
        </KeyboardScrollView>
      ) : (
        <View style={[height, contentStyle, padding]}>{children}</View>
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
    </>
  );

  return (
    <>
      {header}
      {cover === undefined ? (
        body
      ) : (
        <View style={height}>
          {body}
          {cover}
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  asContent: { flexGrow: 0, flexShrink: 1 },
  growing: { flexGrow: 1 },
});
