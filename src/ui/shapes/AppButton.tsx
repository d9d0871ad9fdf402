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
  /** Without `onPress`, the button does nothing, but doesn't look disabled. */
  onPress?: () => void;
  /** Background and border apply to the button's rounded shape, everything else to its container. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleFontType?: WeightName;
  disabled?: boolean;
  /** Adds a spinner next to the title. The button can still be pressed. */
  showLoader?: boolean;
  /** Replaces the title with a spinner and ignores presses. */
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
  const { backgroundColor, borderColor, borderWidth, ...containerStyle } = StyleSheet.flatten(style) ?? {};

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
          containerStyle,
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
          style={[styles.title, titleStyle, isBusy && styles.hiddenTitle]}
        >
          {title}
        </AppText>
        {(showLoader || isBusy) && (
          <ActivityIndicator color={titleColor} style={isBusy ? styles.centredSpinner : styles.spinner} aria-hidden />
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
  },
  title: { flexShrink: 1, zIndex: 1, textAlignVertical: 'center' },
  /** Invisible but still there, so that the button keeps its width and screen readers can read the title. */
  hiddenTitle: { opacity: 0 },
  spinner: { marginLeft: 10 },
  centredSpinner: StyleSheet.absoluteFill,
});
