import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface BottomButtonProps {
  onPress: () => void;
  text: string;
  disabled?: boolean;
  /** Whether the next screen asks for payment. If so, the button is protected against accidental taps. */
  isBuying?: boolean;
  /** Shown above the button. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The bar with the Buy button on the pages of the club and the voucher pass. */
export const BottomButton = ({
  onPress,
  text,
  disabled = false,
  isBuying = false,
  children,
  style,
}: BottomButtonProps) => {
  const label = useLabel();
  const backgroundColor = useAppSelector(selectBrandColor);
  return (
    <View style={[styles.bar, style]}>
      {children}
      <PressGuard isOn={isBuying}>
        <AppTouchable
          isDimming
          hitSlop={0}
          disabled={disabled}
          onPress={onPress}
          style={[styles.button, { backgroundColor }, disabled && styles.disabled]}
        >
          <AppText size={20} color={appColors.cfff} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
            {text}
          </AppText>
        </AppTouchable>
      </PressGuard>
      <AppText size={12} type="engsemibold" color={appColors.c7c7f8b} style={styles.note}>
        {`${label('instant_activation', 'Instant activation.')} ${label('use_immdiately', 'Use immediately.')}`}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 10,
    paddingTop: 14,
    paddingHorizontal: 16,
    paddingBottom: 12,
    borderTopWidth: 1,
    borderTopColor: appColors.ce7e7e7,
    backgroundColor: appColors.cfff,
    boxShadow: '0 -3px 10px rgba(0, 0, 0, 0.06)',
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 15,
    borderRadius: 8,
    borderCurve: 'continuous',
  },
  disabled: { opacity: 0.3 },
  note: { marginTop: -5, textAlign: 'center' },
});
