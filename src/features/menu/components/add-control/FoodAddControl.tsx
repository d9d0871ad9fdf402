import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { PlusSize12Svg } from '@/ui/icons/icons';
import { QuantityDisableView } from '@/ui/items/QuantityDisableView';
import { QuantityStepper } from '@/ui/items/QuantityStepper';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { KeepUncovered } from '@/ui/layout/KeepUncovered';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import type { DishCard } from '../../rules/addDecision';
import { AddedBadge } from './AddedBadge';
import { AvailabilityBox } from './AvailabilityBox';
import { ControlFrame, controlSize } from './ControlFrame';
import { useAddControl } from './useAddControl';

interface FoodAddControlProps {
  card: DishCard;
  /** Defaults to 90 by 32. */
  size?: { width: number; height: number };
  style?: StyleProp<ViewStyle>;
}

/** The add control on the category screen and in the search. */
export const FoodAddControl = ({ card, size, style }: FoodAddControlProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const control = useAddControl(card);
  const { state, quantity, isClosed } = control;
  const isSmall = size !== undefined;

  return (
    <KeepUncovered style={[styles.control, style]}>
      {state === 'availability' && (
        <ControlFrame size={size}>
          <AvailabilityBox foodItem={card.foodItem} style={size ?? controlSize} />
        </ControlFrame>
      )}
      {state === 'stepper' && (
        <QuantityStepper quantity={quantity} onQuantityUpdate={control.onQuantityUpdate} size={size} />
      )}
      {state === 'closed stepper' && (
        <AppTouchable hitSlop={5} onPress={control.onPressClosedStepper}>
          <QuantityDisableView quantity={quantity} />
        </AppTouchable>
      )}
      {state === 'added' && <AddedBadge isGrey={isClosed} />}
      {state === 'add' && (
        <control.AddFrame>
          <AppTouchable isDimming hitSlop={8} aria-label={control.addLabel} onPress={control.onPressAdd}>
            <ControlFrame size={size} isGrey={isClosed}>
              <View style={styles.words}>
                <AppText size={isSmall ? 11 : 13} type="bold" uppercase color={isClosed ? appColors.cgray : brandColor}>
                  {label('addButton')}
                </AppText>
                <PlusSize12Svg size={isSmall ? 9 : 11} fill={isClosed ? appColors.cgray : brandColor} />
              </View>
            </ControlFrame>
          </AppTouchable>
        </control.AddFrame>
      )}
      {control.isCustomisable && (
        <AppText
          size={isSmall ? 8 : 9}
          color={brandColor}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.caption, { width: (size ?? controlSize).width }]}
        >
          {label('customisable')}
        </AppText>
      )}
    </KeepUncovered>
  );
};

const styles = StyleSheet.create({
  control: { alignItems: 'center' },
  words: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  caption: { marginTop: 4, textAlign: 'center' },
});
