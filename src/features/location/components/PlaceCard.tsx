import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import type { WeightName } from '@/ui/text/getFontFamily';
import { appColors } from '@/ui/tokens/colors';

interface PlaceCardProps {
  icon: ReactNode;
  title: string;
  titleType?: WeightName;
  details: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A saved address or recent place that the guest can choose. */
export const PlaceCard = ({ icon, title, titleType = 'engsemibold', details, onPress, style }: PlaceCardProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable
      hitSlop={0}
      onPress={onPress}
      style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
    >
      <View style={styles.icon}>{icon}</View>
      <View style={styles.texts}>
        <AppText size={16} type={titleType} color={brandColor}>
          {title}
        </AppText>
        <AppText size={12} type="regular" lineHeight={17} color={appColors.crgba062} style={styles.details}>
          {details}
        </AppText>
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  pressed: { opacity: 0.7 },
  icon: { width: 16, paddingTop: 2, alignItems: 'center' },
  texts: { flex: 1 },
  details: { marginTop: 4 },
});
