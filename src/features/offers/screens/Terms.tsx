import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FaqEntry } from '@/constants/records/customer';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { RightArrow } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface TermProps {
  term: FaqEntry;
  isOpen: boolean;
  isLast: boolean;
  onPress: () => void;
}

const Term = ({ term, isOpen, isLast, onPress }: TermProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={!isLast && styles.line}>
      <AppTouchable isDimming aria-expanded={isOpen} hitSlop={0} onPress={onPress} style={styles.question}>
        <AppText style={styles.words}>{term.question}</AppText>
        <View style={isOpen && styles.down}>
          <RightArrow width={5} height={10} fill={brandColor} />
        </View>
      </AppTouchable>
      {isOpen && (
        <AppText size={12} lineHeight={18} style={styles.answer}>
          {term.answer}
        </AppText>
      )}
    </View>
  );
};

/** What goes for the pass on sale, as questions and answers. One answer is open at a time. */
export const Terms = () => {
  const label = useLabel();
  const goBack = useGoBack();
  const terms = useAppSelector((state) => state.offerState.getVoucherDetail?.membership?.terms_and_conditions ?? none);
  const [open, setOpen] = useState<number>();
  const title = label('terms_and_conditions', 'Terms & Conditions');
  return (
    <ScreenFrame
      backgroundColor={appColors.cf0f0f0}
      header={<DrawerScreensHeader title={title} onBack={goBack} />}
      contentStyle={styles.sheet}
    >
      <View style={styles.card}>
        <AppText type="engsemibold" size={16}>
          {title}
        </AppText>
        <View style={styles.divider} />
        {terms.map((term, index) => (
          <Term
            key={term.id}
            term={term}
            isOpen={index === open}
            isLast={index === terms.length - 1}
            onPress={() => setOpen(index === open ? undefined : index)}
          />
        ))}
      </View>
    </ScreenFrame>
  );
};

const none: FaqEntry[] = [];

const styles = StyleSheet.create({
  sheet: { paddingBottom: 30, backgroundColor: appColors.cFCFAF6, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  card: {
    marginVertical: 16,
    marginHorizontal: 10,
    padding: 15,
    borderWidth: 0.5,
    borderColor: appColors.e0e0e0,
    borderRadius: 10,
    backgroundColor: appColors.cfff,
  },
  divider: { height: 1, marginTop: 15, backgroundColor: appColors.e0e0e0 },
  line: { borderBottomWidth: 1, borderBottomColor: appColors.e0e0e0 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14 },
  words: { flex: 1, lineHeight: 20 },
  down: { transform: [{ rotate: '90deg' }] },
  answer: { marginTop: -2, marginRight: 20, marginBottom: 8, paddingBottom: 6, lineHeight: 18 },
});
