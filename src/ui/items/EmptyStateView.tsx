import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface EmptyStateViewProps {
  /** An illustration from `@/ui/illustrations`, in the restaurant's colour. */
  icon: ReactNode;
  title: string;
  description: string;
  style?: StyleProp<ViewStyle>;
}

/** A picture with a title and a description, for example instead of an empty list. */
export const EmptyStateView = ({ icon, title, description, style }: EmptyStateViewProps) => (
  <View style={[styles.container, style]}>
    {icon}
    <View style={styles.words}>
      <AppText size={16} type="engsemibold" color={appColors.c474b5c} style={styles.title}>
        {title}
      </AppText>
      <AppText size={16} type="medium" color={appColors.c7c7f8b} style={styles.centred}>
        {description}
      </AppText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.cfff,
    paddingHorizontal: (dimensions.fullWidth * 8) / 100,
  },
  words: { alignItems: 'center', marginTop: (dimensions.fullHeight * 6.3) / 100 },
  title: { textAlign: 'center', marginBottom: (dimensions.fullHeight * 1.7) / 100 },
  centred: { textAlign: 'center' },
});
