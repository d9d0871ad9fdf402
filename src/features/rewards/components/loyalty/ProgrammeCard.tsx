import type { FC, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface CardTitleProps {
  Icon: FC<{ fill?: string; width?: number; height?: number }>;
  children: string;
}

/** The title of a card that explains the cashback programme. */
export const CardTitle = ({ Icon, children }: CardTitleProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.title}>
      <Icon fill={brandColor} />
      <AppText role="heading" aria-level={2} type="bold" size={16} color={appColors.crgba087} style={styles.words}>
        {children}
      </AppText>
    </View>
  );
};

export const ProgrammeCard = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 15,
    borderWidth: 1,
    borderColor: appColors.ce7e7e7,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
});
