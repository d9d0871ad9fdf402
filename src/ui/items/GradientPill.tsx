import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '../text/AppText';
import { appColors, getBrandColorWithOpacity } from '../tokens/colors';

interface GradientPillProps {
  text: string;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** A short label on a background that fades from the restaurant's colour to white. */
export const GradientPill = ({ text, size, style }: GradientPillProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <LinearGradient
      colors={[getBrandColorWithOpacity(0.2, brandColor), appColors.cfff]}
      locations={[0, 0.7]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.pill, { borderColor: brandColor }, style]}
    >
      <AppText type="engsemibold" size={size} numberOfLines={1} color={brandColor}>
        {text}
      </AppText>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  pill: { borderWidth: 1.4, borderRadius: 20, paddingVertical: 7, overflow: 'hidden' },
});
