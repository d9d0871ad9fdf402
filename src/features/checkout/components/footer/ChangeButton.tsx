import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface ChangeButtonProps {
  textColor?: string;
  buttonTitle?: string;
  onPressChange?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Lets the guest change the address, outlet or table. */
export const ChangeButton = ({ textColor, buttonTitle, onPressChange, style }: ChangeButtonProps) => {
  const label = useLabel();
  const pickUpTabColor = useAppSelector((state) => state.applicationState.pickUpTabColor);
  return (
    <AppTouchable isDimming hitSlop={15} onPress={onPressChange}>
      <View style={[styles.pill, style]}>
        <AppText
          size={10}
          type="bold"
          uppercase
          numberOfLines={1}
          adjustsFontSizeToFit
          color={textColor ?? pickUpTabColor}
        >
          {buttonTitle ?? label('change', 'Change')}
        </AppText>
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  pill: {
    width: 64,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: appColors.cfff,
  },
});
