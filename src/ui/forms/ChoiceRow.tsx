import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

export interface ChoiceProps {
  label: string;
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface ChoiceRowProps extends ChoiceProps {
  role: 'checkbox' | 'switch';
  mark: ReactNode;
}

/** The words can be pressed like the mark beside them. */
export const ChoiceRow = ({ role, mark, label, isChecked, onChange, disabled, style }: ChoiceRowProps) => (
  <AppTouchable
    role={role}
    aria-checked={isChecked}
    aria-label={label}
    disabled={disabled}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={() => onChange(!isChecked)}
    style={[styles.row, role === 'switch' && styles.markLast, disabled && styles.disabled, style]}
  >
    {mark}
    <AppText color={appColors.crgba087} style={styles.label}>
      {label}
    </AppText>
  </AppTouchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 24 },
  markLast: { flexDirection: 'row-reverse' },
  disabled: { opacity: 0.3 },
  label: { flexShrink: 1, flexGrow: 1 },
});
