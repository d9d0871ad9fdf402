import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { SelectedSvg } from './paymentIcons';

/** The circle next to a payment method. `isVisible` is true if the method is selected, and fills the circle. */
export const SelectedOptionMark = ({ isVisible }: { isVisible: boolean }) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={[styles.circle, { borderColor: brandColor }]}>{isVisible && <SelectedSvg fill={brandColor} />}</View>
  );
};

const styles = StyleSheet.create({
  circle: { width: 15, height: 15, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 7.5 },
});
