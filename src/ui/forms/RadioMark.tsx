import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';

/** The circle beside a choice. The row around it is what can be pressed, and has the role. */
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
