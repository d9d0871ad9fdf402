import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface SampleProps {
  name: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A component in one of its states, with a caption. */
export const Sample = ({ name, style, children }: SampleProps) => (
  <View style={[styles.sample, style]}>
    {children}
    <AppText size={11} type="regular" color={appColors.c575757}>
      {name}
    </AppText>
  </View>
);

export const SampleRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  sample: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 20, rowGap: 16 },
});
