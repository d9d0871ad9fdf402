import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { type Direction, useDebouncedSteps } from '@/ui/items/useDebouncedSteps';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const StepperMinusSvg = () => (
  <Svg width={10} height={2} viewBox="0 0 10 2" aria-hidden>
    <Path d="M0 0.285h10v1.43H0Z" fill="white" />
  </Svg>
);
const StepperPlusSvg = () => (
  <Svg width={12} height={12} viewBox="0 0 12 12" aria-hidden>
    <Path d="M5.285 0h1.43v5.285H12v1.43H6.715V12h-1.43V6.715H0v-1.43h5.285Z" fill="white" />
  </Svg>
);

// The sizes of add controls: small ones for best sellers, large ones for featured dishes.
export const smallBox = { width: 96, height: 32, borderRadius: 5 };
export const largeBox = { width: 120, height: 40, borderRadius: 8 };

interface BoxProps {
  box: typeof smallBox;
}
interface CountProps {
  quantity: number;
}
interface StepperProps extends CountProps {
  onQuantityUpdate: (direction: Direction) => void;
}

const Count = ({ quantity }: CountProps) => (
  <AppText aria-live="polite" size={20} type="engsemibold" color={appColors.cfff}>
    {quantity}
  </AppText>
);

const Stepper = ({ box, quantity, onQuantityUpdate }: StepperProps & BoxProps) => {
  const label = useLabel();
  const backgroundColor = useAppSelector(selectBrandColor);
  const step = useDebouncedSteps(onQuantityUpdate);
  const renderEnd = (direction: Direction, name: string) => (
    <AppTouchable isDimming hitSlop={6} aria-label={name} onPress={() => step(direction)} style={styles.end}>
      {direction === 'decrement' ? <StepperMinusSvg /> : <StepperPlusSvg />}
    </AppTouchable>
  );
  return (
    <View role="group" aria-label={label('quantity', 'Quantity')} style={[styles.row, box, { backgroundColor }]}>
      {renderEnd('decrement', label('decrease_quantity', 'Decrease quantity'))}
      <Count quantity={quantity} />
      {renderEnd('increment', label('increase_quantity', 'Increase quantity'))}
    </View>
  );
};

/** Looks like an enabled stepper, but has no buttons, because nothing can be ordered at the moment. */
const DisabledStepper = ({ box, quantity }: CountProps & BoxProps) => (
  <View style={[styles.row, box, { backgroundColor: useAppSelector(selectBrandColor) }]}>
    <View style={styles.end}>
      <StepperMinusSvg />
    </View>
    <Count quantity={quantity} />
    <View style={styles.end}>
      <StepperPlusSvg />
    </View>
  </View>
);

export const BestSellerUpdateQuantityView = (props: StepperProps) => <Stepper {...props} box={smallBox} />;
export const BestSellerQuantityDisableView = (props: CountProps) => <DisabledStepper {...props} box={smallBox} />;
export const UpdateQuantityButton = (props: StepperProps) => <Stepper {...props} box={largeBox} />;
export const DisableUpdateQuantity = (props: CountProps) => <DisabledStepper {...props} box={largeBox} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { width: 34, height: '100%', alignItems: 'center', justifyContent: 'center' },
});
