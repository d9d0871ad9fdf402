import { StyleSheet, View } from 'react-native';
import type { Flag } from '@/constants/records/values';
import { canGuestOrder } from '@/features/menu/rules/addDecision';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface AddItemBarProps {
  /** With the currency symbol, unlike `priceValue`. */
  price: string;
  priceValue: string;
  /** Only dims the button. Guests can still press it to find out what is wrong. */
  disabled: boolean;
  isCartItemUpdate?: boolean;
  isShowShadow: boolean;
  is_exclusive?: Flag;
  onPress: () => void;
}

const oneLine = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.2 };

export const AddItemBar = ({
  price,
  priceValue,
  disabled,
  isCartItemUpdate,
  isShowShadow,
  is_exclusive,
  onPress,
}: AddItemBarProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isMember = useAppSelector(selectIsClubMember);
  const isFree = Number(priceValue) <= 0;

  return (
    <View style={[styles.bar, isShowShadow ? styles.shadow : styles.rule]}>
      <View aria-live="polite" style={styles.total}>
        <AppText {...oneLine} size={16} type="engsemibold" color={appColors.c000}>
          {label('item_total', 'Item total')}
        </AppText>
        <AppText
          {...oneLine}
          size={16}
          type="engsemibold"
          isNumericValue={!isFree}
          color={isFree ? appColors.c00a03e : appColors.c000}
        >
          {isFree ? 'FREE' : price}
        </AppText>
      </View>
      {canGuestOrder({ is_exclusive }, isMember) && (
        <AppTouchable isDimming hitSlop={0} testID="add_button" onPress={onPress}>
          <SmoothView
            squircleParams={{
              cornerRadius: 12,
              cornerSmoothing: 1,
              fillColor: disabled ? getBrandColorWithOpacity(0.4, brandColor) : brandColor,
            }}
            style={[buttonSize, styles.button]}
          >
            <AppText {...oneLine} size={16} type="bold" color={appColors.cfff}>
              {isCartItemUpdate ? label('update_item', 'Update Item') : label('add_item', 'Add Item')}
            </AppText>
          </SmoothView>
        </AppTouchable>
      )}
    </View>
  );
};

const buttonSize = { width: dimensions.fullWidth * 0.4, height: 45 };

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 69,
    paddingVertical: 12,
    paddingHorizontal: 15,
    backgroundColor: appColors.cfff,
  },
  shadow: { boxShadow: '0 -3px 10px rgba(0, 0, 0, 0.12)' },
  rule: { borderTopWidth: 1, borderTopColor: appColors.crgba01 },
  total: { flex: 1, gap: 2 },
  button: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
});
