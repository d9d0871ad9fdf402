import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { system } from '@/platform/system';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { minus, plus } from '@/ui/icons/drawings';
import { icon, withMargin } from '@/ui/icons/icon';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { useKitLabel } from '@/ui/text/useKitLabel';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { type Direction, useDebouncedSteps } from './useDebouncedSteps';

interface QuantityStepperProps {
  quantity: number;
  onQuantityUpdate: (direction: Direction) => void;
  /** During an update, shows a spinner instead of the quantity and ignores presses. */
  showLoader?: boolean;
  size?: { width: number; height: number };
}

const marks = {
  decrement: icon<'fill'>(withMargin(minus), appColors.c000, [16, 16]),
  increment: icon<'fill'>(withMargin(plus), appColors.c000, [16, 16]),
};

export const QuantityStepper = ({ quantity, onQuantityUpdate, showLoader = false, size }: QuantityStepperProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const label = useKitLabel();
  const step = useDebouncedSteps(onQuantityUpdate);

  const renderButton = (direction: Direction, name: string) => {
    const Mark = marks[direction];
    return (
      <AppTouchable
        isDimming
        aria-label={name}
        disabled={showLoader}
        hitSlop={5}
        onPress={() => step(direction)}
        style={styles.button}
      >
        <View style={styles.mark}>
          <Mark fill={brandColor} />
        </View>
      </AppTouchable>
    );
  };

  return (
    <View role="group" aria-label={label('quantity', 'Quantity')} style={[styles.frame, size]}>
      <SmoothView
        squircleParams={{
          cornerRadius: 8,
          cornerSmoothing: 1,
          fillColor: appColors.cfff,
          strokeColor: appColors.c474b5c,
          strokeWidth: StyleSheet.hairlineWidth,
        }}
        style={[styles.row, size && { ...size, elevation: 2 }]}
      >
        {renderButton('decrement', label('decrease_quantity', 'Decrease quantity'))}
        <View
          aria-live="polite"
          style={[
            styles.count,
            size && { width: size.width / 2.6 },
            { backgroundColor: getBrandColorWithOpacity(0.3, brandColor) },
          ]}
        >
          {showLoader ? (
            <ActivityIndicator
              aria-label={label('loading', 'Loading...')}
              color={brandColor}
              size="small"
              style={styles.spinner}
            />
          ) : (
            <View style={styles.number}>
              <AppText
                adjustsFontSizeToFit
                color={appColors.c474b5c}
                minimumFontScale={0.1}
                numberOfLines={1}
                size={13}
                type="engsemibold"
              >
                {quantity}
              </AppText>
            </View>
          )}
        </View>
        {renderButton('increment', label('increase_quantity', 'Increase quantity'))}
      </SmoothView>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {
    width: 90,
    height: 32,
    zIndex: 1,
    borderRadius: 8,
    shadowOffset: { width: 0, height: 1 },
    shadowColor: appColors.clightBlack,
    shadowOpacity: 0.3,
    shadowRadius: 5,
    elevation: 2,
  },
  row: {
    width: 90,
    height: 32,
    elevation: 4,
    borderRadius: 8,
    backgroundColor: appColors.cfff,
    flexDirection: 'row',
    justifyContent: 'space-around',
  },
  button: { width: 25, paddingVertical: 2, alignItems: 'center', justifyContent: 'center', zIndex: 1 },
  mark: { paddingVertical: 3 },
  count: {
    width: 29.5,
    paddingTop: system === 'ios' ? 5 : 2,
    paddingBottom: 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  number: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 5, height: 5, marginBottom: 2 },
});
