import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface TermListProps {
  terms: string[];
  /** Hides all terms after this many. */
  maxCount?: number;
  /** Called with the number of lines that the terms take up on the screen. */
  onLineCount?: (lineCount: number) => void;
}

const LINE = 18;

/** Lists the terms with bullets. By design, the last term has none. */
export const TermList = ({ terms, maxCount, onLineCount }: TermListProps) => (
  <View
    onLayout={({ nativeEvent }) => onLineCount?.(Math.round(nativeEvent.layout.height / LINE))}
    style={styles.terms}
  >
    {terms.slice(0, maxCount).map((term, index) => (
      <View key={index} style={styles.term}>
        {index < terms.length - 1 && (
          <AppText size={12} lineHeight={LINE} style={[styles.words, styles.bullet]}>
            -
          </AppText>
        )}
        <AppText size={12} lineHeight={LINE} color={appColors.crgba062} style={styles.words}>
          {term}
        </AppText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  terms: { alignSelf: 'center' },
  term: { width: dimensions.fullWidth * 0.9 - 107, paddingLeft: 16 },
  words: { lineHeight: LINE },
  bullet: { position: 'absolute', left: 0 },
});
