import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { useKitLabel } from '@/ui/text/useKitLabel';
import { appColors } from '@/ui/tokens/colors';

interface DatePickerCardProps {
  title: string;
  onCancel: () => void;
  onConfirm: () => void;
  children: ReactNode;
}

/** Adds a title and buttons to a date picker that has none. */
export const DatePickerCard = ({ title, onCancel, onConfirm, children }: DatePickerCardProps) => {
  const label = useKitLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.card}>
      <AppText role="heading" aria-level={2} size={16} type="engsemibold" color={appColors.crgba087}>
        {title}
      </AppText>
      {children}
      <View style={styles.buttons}>
        <AppTouchable isDimming hitSlop={12} onPress={onCancel}>
          <AppText size={16} color={appColors.crgba062}>
            {label('cancel', 'Cancel')}
          </AppText>
        </AppTouchable>
        <AppTouchable isDimming hitSlop={12} onPress={onConfirm}>
          <AppText size={16} type="engsemibold" color={brandColor}>
            {label('ok', 'OK')}
          </AppText>
        </AppTouchable>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16, padding: 20 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 32, paddingTop: 4 },
});
