import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FaqEntry } from '@/constants/records/customer';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { chevronDown, chevronRight } from '@/ui/icons/drawings';
import { icon } from '@/ui/icons/icon';
import { RightArrow } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const OpenArrow = icon<never>(chevronDown, appColors.c293142, [9, 9], { drawnSize: [9, 5.6] });
const ClosedArrow = icon<never>(chevronRight, appColors.c293142, [9, 9], { drawnSize: [5.6, 9] });

/** Either a triangle in the brand colour, or a small dark chevron. */
type FaqArrow = 'triangle' | 'chevron';

const Arrow = ({ kind, isOpen }: { kind: FaqArrow; isOpen: boolean }) => {
  const brandColor = useAppSelector(selectBrandColor);
  if (kind === 'chevron') return isOpen ? <OpenArrow /> : <ClosedArrow />;
  return (
    <View style={isOpen && styles.down}>
      <RightArrow width={5} height={10} fill={brandColor} />
    </View>
  );
};

interface FaqRowsProps {
  data: FaqEntry[];
  arrow: FaqArrow;
  /** Whether there is also a line below the last row. */
  hasBottomLine?: boolean;
  lineColor?: string;
}

/** Shows one answer at a time. */
export const FaqRows = ({ data, arrow, hasBottomLine = false, lineColor = appColors.ce7e7e7 }: FaqRowsProps) => {
  const [openIndex, setOpenIndex] = useState<number>();
  return data.map(({ id, question, answer }, index) => {
    const isOpen = index === openIndex;
    return (
      <View
        key={id ?? index}
        style={(hasBottomLine || index < data.length - 1) && { borderBottomWidth: 1, borderBottomColor: lineColor }}
      >
        <AppTouchable
          isDimming
          aria-expanded={isOpen}
          hitSlop={0}
          onPress={() => setOpenIndex(isOpen ? undefined : index)}
          style={styles.question}
        >
          <AppText lineHeight={20} style={styles.words}>
            {question}
          </AppText>
          <Arrow kind={arrow} isOpen={isOpen} />
        </AppTouchable>
        {isOpen && (
          <AppText size={12} lineHeight={18} style={styles.answer}>
            {answer}
          </AppText>
        )}
      </View>
    );
  });
};

const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 12 },
  words: { flex: 1, lineHeight: 20 },
  down: { transform: [{ rotate: '90deg' }] },
  answer: { marginRight: 20, paddingBottom: 14, lineHeight: 18 },
});
