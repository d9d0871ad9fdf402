import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';

export const TickMark = ({ color }: { color: string }) => (
  <Svg width={10} height={10} aria-hidden>
    <Path d="M1.5 5.2l2.5 2.6 4.5-5.4" fill="none" stroke={color} strokeWidth={1.8} strokeLinecap="round" />
  </Svg>
);

interface ChoiceMarkProps {
  /** True for a radio button, false for a checkbox. */
  isRadio: boolean;
  isSelected: boolean;
  isInStock: boolean;
}

/** Only shows whether an add-on is selected. The row around it handles presses and has the screen reader role. */
export const ChoiceMark = ({ isRadio, isSelected, isInStock }: ChoiceMarkProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const colors = isInStock
    ? { borderColor: brandColor, backgroundColor: appColors.cfff }
    : { borderColor: appColors.c979797, backgroundColor: appColors.cdfdedc };
  return (
    <View style={[styles.control, colors, isRadio && styles.round]}>
      {isSelected &&
        (isRadio ? <View style={[styles.dot, { backgroundColor: brandColor }]} /> : <TickMark color={brandColor} />)}
    </View>
  );
};

const styles = StyleSheet.create({
  control: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 5,
  },
  round: { borderRadius: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
