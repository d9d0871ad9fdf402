import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAndroidBarColor } from '@/ui/layout/RootSafeAreaView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface LoaderWithTitleProps {
  loadingTitle: string;
  loadingSubTitle?: string;
  indicatorAvailable?: boolean;
}

const Line = ({ size, children }: { size: number; children: string }) => (
  <AppText
    type="bold"
    size={size}
    color={appColors.cfff}
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={0.5}
    style={styles.line}
  >
    {children}
  </AppText>
);

/** Covers a payment screen while the app is busy, and says what it is doing. */
export const LoaderWithTitle = ({ loadingTitle, loadingSubTitle = '', indicatorAvailable }: LoaderWithTitleProps) => {
  useAndroidBarColor(styles.layer.backgroundColor);
  return (
    <View role="status" aria-live="polite" style={styles.layer}>
      <View style={styles.words}>
        {indicatorAvailable && <ActivityIndicator color={appColors.cfff} />}
        <Line size={14}>{loadingTitle}</Line>
        {indicatorAvailable && !!loadingSubTitle && <Line size={21}>{loadingSubTitle}</Line>}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 30,
    backgroundColor: appColors.clightBlack,
  },
  // Unlike the layer, this is opaque, so that the text stays readable over the list.
  words: {
    width: '100%',
    alignItems: 'center',
    padding: 20,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: appColors.c202021,
  },
  line: { width: '100%', marginVertical: 10, textAlign: 'center' },
});
