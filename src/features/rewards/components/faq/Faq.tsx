import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { FaqEntry } from '@/constants/records/customer';
import { useLabel } from '@/shell/label';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { loader } from '@/ui/loaders/loader';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { FaqRows } from './FaqRows';

const PADDING = 15;
const BORDER = 1;
/** Only the loyalty screen shows the skeleton. There, the card has a margin of 15 on each side. */
const rowWidth = dimensions.fullWidth - 2 * (15 + BORDER + PADDING);
const ROW_HEIGHT = 45;

const FaqRowsSkeleton = loader(
  rowWidth,
  5 * ROW_HEIGHT,
  [0, 1, 2, 3, 4].map((row) => ({ x: 0, y: row * ROW_HEIGHT + 14, width: rowWidth * 0.7, height: 16 })),
);

interface FaqProps {
  data: FaqEntry[];
  /**
   * Shows a skeleton and hides the link. Otherwise, the questions would push the link away just as the guest taps it.
   */
  isLoading?: boolean;
  /** Called when the guest presses "See all FAQs". */
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows the first questions, with a link to all of them. */
export const Faq = ({ data, isLoading = false, onPress, style }: FaqProps) => {
  const label = useLabel();
  return (
    <View style={[styles.card, style]}>
      <AppText role="heading" aria-level={2} type="engsemibold" size={16} style={styles.title}>
        {label('faqs', 'FAQs')}
      </AppText>
      {isLoading ? (
        <FaqRowsSkeleton />
      ) : (
        <>
          <FaqRows hasBottomLine data={data} arrow="triangle" />
          <AppTouchable isDimming role="link" hitSlop={0} onPress={onPress} style={styles.all}>
            <AppText type="engsemibold" style={styles.link}>
              {label('see_all_faq', 'See all FAQs')}
            </AppText>
          </AppTouchable>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginTop: 16,
    marginHorizontal: 28,
    paddingHorizontal: PADDING,
    borderWidth: BORDER,
    borderColor: appColors.cACAFB5,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  title: { paddingVertical: 14, borderBottomWidth: 1, borderBottomColor: appColors.ce7e7e7 },
  all: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
