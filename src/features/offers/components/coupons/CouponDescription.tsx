import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { termsOf } from '../../rules/offerTexts';

const LINE = 20;

interface CouponDescriptionProps {
  offer: OutletOffer;
  isOpen: boolean;
  onOpen: () => void;
}

/** Shows an offer's description. A tap expands its terms. */
export const CouponDescription = ({ offer, isOpen, onOpen }: CouponDescriptionProps) => {
  const label = useLabel();
  const terms = termsOf(offer.terms_and_conditions);
  const canOpen = !isOpen && terms.length > 0;
  return (
    <AppTouchable role={canOpen ? 'button' : 'none'} disabled={!canOpen} onPress={onOpen} style={styles.block}>
      <AppText type="engsemibold" color={appColors.c666666} lineHeight={LINE} style={styles.words}>
        {offer.description}
      </AppText>
      {canOpen && (
        <AppText type="engsemibold" size={12} numberOfLines={2} color={appColors.crgba087} style={styles.more}>
          {capitalize(label('showMore'))}
        </AppText>
      )}
      {isOpen &&
        terms.map((term, index) => (
          <View key={index} style={styles.term}>
            <AppText lineHeight={LINE} style={[styles.words, styles.bullet]}>
              -
            </AppText>
            <AppText lineHeight={LINE} color={appColors.c7c7f8b} style={styles.words}>
              {term}
            </AppText>
          </View>
        ))}
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: appColors.cf0f0f0 },
  more: { textDecorationLine: 'underline' },
  // Empty lines keep their height.
  term: { width: dimensions.fullWidth - 40, minHeight: LINE, paddingLeft: 15 },
  words: { lineHeight: LINE },
  bullet: { position: 'absolute', left: 0 },
});
