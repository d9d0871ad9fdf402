import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import { IntroLogoImage } from '@/ui/layout/IntroLogoImage';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { isBlank, termsOf } from '../../rules/offerTexts';
import { TermList } from './TermList';

/** If the terms take up more lines than this, only the first few terms are shown. */
const MAX_LINES = 4;
const TERMS_SHOWN_IF_COLLAPSED = 4;

interface AllTermsProps {
  title?: string;
  terms: string[];
  isVisible: boolean;
  onClose: () => void;
}

/** A pop-up with all terms of the offer. A tap anywhere closes it. */
const AllTerms = ({ title, terms, isVisible, onClose }: AllTermsProps) => (
  <CentredModal
    isVisible={isVisible}
    onClose={onClose}
    label={title ?? ''}
    showMs={200}
    style={styles.all}
    contentStyle={styles.allContent}
  >
    <AppTouchable hitSlop={0} onPress={onClose} style={styles.allContent}>
      <AppText type="bold" size={18} uppercase style={styles.centred}>
        {title}
      </AppText>
      <TermList terms={terms} />
    </AppTouchable>
  </CentredModal>
);

/** The upper part of the ticket, with the description and the terms of the offer. */
export const OfferFrontView = ({ offer }: { offer: Partial<OutletOffer> }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isCollapsed, setIsCollapsed] = useState(false);
  const [isShowingAll, setIsShowingAll] = useState(false);
  const terms = termsOf(offer.terms_and_conditions).filter((term) => !isBlank(term));
  const more = label('showMore', 'Show More');
  const collapseIfLong = (lineCount: number) => {
    if (lineCount > MAX_LINES) setIsCollapsed(true);
  };
  return (
    <ScrollView style={styles.front} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <IntroLogoImage />
      <AppText role="heading" aria-level={1} type="bold" size={18} uppercase style={styles.centred}>
        {offer.title}
      </AppText>
      <AppText
        type="engsemibold"
        color={appColors.c7c7f8b}
        lineHeight={20}
        style={[styles.centred, styles.description]}
      >
        {offer.description}
      </AppText>
      {terms.length > 0 && (
        <View>
          <TermList
            terms={terms}
            maxCount={isCollapsed ? TERMS_SHOWN_IF_COLLAPSED : undefined}
            onLineCount={collapseIfLong}
          />
          {isCollapsed && (
            <AppTouchable isDimming aria-label={more} onPress={() => setIsShowingAll(true)}>
              <AppText type="engsemibold" size={12} numberOfLines={2} color={brandColor} style={styles.more}>
                {`  ${capitalize(more)}`}
              </AppText>
            </AppTouchable>
          )}
        </View>
      )}
      <AllTerms title={offer.title} terms={terms} isVisible={isShowingAll} onClose={() => setIsShowingAll(false)} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  front: {
    flexGrow: 0,
    flexShrink: 1,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: appColors.cfff,
  },
  content: { alignItems: 'center', gap: 12, paddingTop: 24, paddingHorizontal: 20, paddingBottom: 16 },
  centred: { textAlign: 'center' },
  description: { lineHeight: 20 },
  more: { marginTop: 6, textDecorationLine: 'underline' },
  all: { marginHorizontal: 8, borderRadius: 5 },
  allContent: { alignItems: 'center', gap: 16, padding: 12 },
});
