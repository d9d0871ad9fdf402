import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';

/** Only the circle of a radio button. The row around it needs the `radio` role and handles presses. */
export const RadioMark = ({ isSelected }: { isSelected: boolean }) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={[styles.circle, isSelected && { borderColor: brandColor }]}>
      {isSelected && <View style={[styles.dot, { backgroundColor: brandColor }]} />}
    </View>
  );
};

const styles = StyleSheet.create({
  circle: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: appColors.c898989,
    borderRadius: 10,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
