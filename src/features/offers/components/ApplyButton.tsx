import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';

interface ApplyButtonProps {
  /** The code that the button applies. Only screen readers need it. */
  code?: string | null;
  onPress: () => void;
  disabled?: boolean;
  /** Whether the button is inside a text field, where it has different colours while it is disabled. */
  isInField?: boolean;
}

export const ApplyButton = ({ code, onPress, disabled = false, isInField = false }: ApplyButtonProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const disabledLook = isInField
    ? { color: appColors.cgray, backgroundColor: appColors.crgba05 }
    : { color: appColors.cfff, backgroundColor: 'rgba(128, 128, 128, 0.3)' };
  const { color, backgroundColor } = disabled
    ? disabledLook
    : { color: brandColor, backgroundColor: getBrandColorWithOpacity(0.1, brandColor) };
  return (
    <AppTouchable
      isDimming
      hitSlop={30}
      disabled={disabled}
      aria-label={code ? `${label('apply')} ${code}` : undefined}
      onPress={onPress}
      style={[styles.button, isInField && styles.inField, { backgroundColor }]}
    >
      <AppText uppercase type="engsemibold" color={color}>
        {label('apply')}
      </AppText>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 25,
    paddingHorizontal: 10,
    borderRadius: 5,
    borderCurve: 'continuous',
  },
  inField: { borderRadius: 8 },
});
