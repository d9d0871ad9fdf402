import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

interface RulerProps extends Pick<AppTextProps, 'size' | 'type' | 'uppercase'> {
  texts: string[];
  onMeasure: (widest: number) => void;
}

/** Measures the longest string on a single line. Uses hidden text, because visible text would wrap in its container. */
export const Ruler = ({ texts, onMeasure, ...letters }: RulerProps) => {
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // The width is 0 while another screen covers this one.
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
  // Wider than any of the strings, so that none of them wraps.
  page: { width: 2000, alignItems: 'flex-start' },
});
