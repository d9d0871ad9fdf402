import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '../layout/AppTouchable';

interface BannerDotsProps {
  count: number;
  page: number;
  onPress: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

export const BannerDots = ({ count, page, onPress, style }: BannerDotsProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={[styles.row, style]}>
      {Array.from({ length: count }, (_, index) => (
        <AppTouchable
          key={index}
          aria-label={`${index + 1} / ${count}`}
          hitSlop={{ top: 20, bottom: 20, left: 2, right: 2 }}
          onPress={() => onPress(index)}
          style={[styles.dot, { backgroundColor: index === page ? brandColor : '#b2b3b6' }]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: 8, marginBottom: 16 },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
