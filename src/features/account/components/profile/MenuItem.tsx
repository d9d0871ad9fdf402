import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { profileIcons } from './profileIcons';

interface MenuItemProps {
  kind: keyof typeof profileIcons;
  title: string;
  subtitle?: string;
  onPress: () => void;
}

export const MenuItem = ({ kind, title, subtitle, onPress }: MenuItemProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const Icon = profileIcons[kind];
  return (
    <AppTouchable
      role="link"
      hitSlop={0}
      onPress={onPress}
      style={({ pressed }) => [styles.item, pressed && { opacity: 0.7 }]}
    >
      <Icon fill={brandColor} />
      <View style={styles.texts}>
        <AppText uppercase type="engsemibold" color={appColors.crgba087}>
          {title}
        </AppText>
        {!!subtitle && (
          <AppText uppercase size={12} color={appColors.crgba062}>
            {subtitle}
          </AppText>
        )}
      </View>
      <ForwardArrowSvg fill={appColors.c898989} width={7} height={12} />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 64,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.06)',
  },
  texts: { flex: 1, gap: 3 },
});
