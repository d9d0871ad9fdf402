import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import type { WeightName } from '@/ui/text/getFontFamily';
import { appColors } from '@/ui/tokens/colors';
import { SmoothView } from './SmoothView';

interface AppButtonProps {
  title: string;
  /** Without it the button is as good as disabled, but looks ready. */
  onPress?: () => void;
  /** Its colours and border become the shape's; the rest goes to the button's container. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleFontType?: WeightName;
  disabled?: boolean;
  /** Only shows the spinner: the button still takes presses. */
  showLoader?: boolean;
  /** Shows the spinner in the place of the title, and takes no press until what the last one started has ended. */
  isBusy?: boolean;
  testId?: string;
}

/** The app's main button, in the restaurant's colour. */
export const AppButton = ({
  title,
  onPress,
  style,
  titleStyle,
  titleFontType = 'engsemibold',
  disabled = false,
  showLoader = false,
  isBusy = false,
  testId = 'no_testID',
}: AppButtonProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const titleColor = StyleSheet.flatten(titleStyle)?.color ?? appColors.cfff;
  const { backgroundColor, borderColor, borderWidth, ...place } = StyleSheet.flatten(style) ?? {};

  return (
    <AppTouchable
      isDimming
      hitSlop={0}
      testID={testId}
      onPress={onPress}
      disabled={disabled || !onPress}
      isBusy={isBusy}
    >
      <SmoothView
        squircleParams={{
          cornerRadius: 12,
          cornerSmoothing: 1,
          fillColor: (backgroundColor as string | undefined) || brandColor,
          strokeColor: (borderColor as string | undefined) || 'none',
          strokeWidth: borderWidth || 0,
        }}
        style={[
          styles.container,
          place,
          { opacity: disabled ? 0.3 : 1, borderRadius: 16, backgroundColor: brandColor },
        ]}
      >
        <AppText
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.2}
          size={16}
          color={appColors.cfff}
          type={titleFontType}
          style={[styles.title, titleStyle, isBusy && styles.behind]}
        >
          {title}
        </AppText>
        {(showLoader || isBusy) && (
          <ActivityIndicator color={titleColor} style={isBusy ? styles.alone : styles.spinner} aria-hidden />
        )}
      </SmoothView>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  container: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 3,
  },
  title: { flexShrink: 1, zIndex: 1, textAlignVertical: 'center' },
  /** Keeps the button's width, and its name for screen readers. */
  behind: { opacity: 0 },
  spinner: { marginLeft: 10 },
  alone: StyleSheet.absoluteFill,
});
