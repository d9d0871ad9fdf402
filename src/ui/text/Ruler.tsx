import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

interface RulerProps extends Pick<AppTextProps, 'size' | 'type' | 'uppercase'> {
  texts: string[];
  onMeasure: (widest: number) => void;
}

/** Tells how wide the longest of some texts is in one line. Of a shown text phones tell no more than there is room for. */
export const Ruler = ({ texts, onMeasure, ...letters }: RulerProps) => {
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // A covered screen has no width.
    if (nativeEvent.layout.width > 0) onMeasure(nativeEvent.layout.width);
  };
  return (
    <View aria-hidden style={styles.hidden}>
      <View style={styles.page}>
        <AppText {...letters} onLayout={measure}>
          {texts.join('\n')}
        </AppText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden', opacity: 0 },
  page: { width: 2000, alignItems: 'flex-start' },
});
