import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface ContactButtonProps {
  icon: ReactNode;
  text: string;
  onPress: () => void;
}

export const ContactButton = ({ icon, text, onPress }: ContactButtonProps) => (
  <AppTouchable isDimming hitSlop={0} onPress={onPress} style={styles.button}>
    {icon}
    <AppText size={12} type="engsemibold" color={appColors.c293142} numberOfLines={1} adjustsFontSizeToFit>
      {text}
    </AppText>
  </AppTouchable>
);

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
  },
});
