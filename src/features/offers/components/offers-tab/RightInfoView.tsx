import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleOfferDescriptionModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** Shows the title and description of an offer, with a link to its details and code. */
export const RightInfoView = ({ offer }: { offer: OutletOffer }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const more = label('show_more', 'show more');
  return (
    <View style={styles.info}>
      <AppText type="black" color={appColors.c282c3f} style={styles.centred}>
        {offer.title}
      </AppText>
      <AppText size={12} numberOfLines={2} color={appColors.c7c7f8b} style={styles.centred}>
        {offer.description}
      </AppText>
      <AppTouchable
        isDimming
        aria-label={`${more}: ${offer.title ?? ''}`}
        hitSlop={{ top: 40, bottom: 40, left: 30, right: 30 }}
        onPress={() => dispatch(toggleOfferDescriptionModal({ offer, isVisible: true }))}
      >
        <AppText type="bold" size={10} uppercase color={brandColor} style={styles.link}>
          {more}
        </AppText>
      </AppTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  info: { flex: 1, alignItems: 'center', gap: 6 },
  centred: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});
