import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { Back, CrossSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface ModalTitleHeaderProps {
  title: string;
  onClose: () => void;
  /** Adds a back arrow, which calls `onBackPress`. */
  isShowBackArrow?: boolean;
  onBackPress?: () => void;
  /** How far the touch area extends beyond the cross. */
  closeHitSlop?: number;
  titleProps?: AppTextProps;
}

/** The left and right margin of sheets with this header. */
export const sheetMargin = dimensions.fullWidth * 0.04;

/** The title of a sheet, with a cross that closes it. */
export const ModalTitleHeader = ({
  title,
  onClose,
  isShowBackArrow = false,
  onBackPress,
  closeHitSlop = 20,
  titleProps,
}: ModalTitleHeaderProps) => {
  const label = useLabel();
  return (
    <View style={styles.row}>
      {isShowBackArrow && (
        <AppTouchable aria-label={label('back', 'Back')} onPress={onBackPress}>
          <Back fill={appColors.c000} width={19} height={19} />
        </AppTouchable>
      )}
      <AppText
        role="heading"
        aria-level={2}
        size={16}
        type="engsemibold"
        uppercase
        color={appColors.c474b5c}
        style={styles.title}
        {...titleProps}
      >
        {title}
      </AppText>
      <AppTouchable aria-label={label('close', 'Close')} hitSlop={closeHitSlop} onPress={onClose}>
        <CrossSvg fill={appColors.crgba087} />
      </AppTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingTop: 15,
    paddingBottom: 12,
    paddingHorizontal: sheetMargin,
  },
  title: { flex: 1 },
});
