import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { isExhausted } from '../../rules/usage';
import { CopyCodeButton } from './CopyCodeButton';

/** The lower part of the ticket, with the offer's code, ordering modes and expiry date. */
export const OfferStubView = ({ offer }: { offer: Partial<OutletOffer> }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isUsedUp = isExhausted(offer);
  const modes = [
    offer.delivery && label('delivery', 'Delivery'),
    offer.takeaway && label('pick_up', 'Pick-up'),
    offer.dine_in && label('dine_in', 'Dine-in'),
  ].filter(Boolean);
  return (
    <View style={styles.stub}>
      <AppText type="black" size={28} numberOfLines={1} adjustsFontSizeToFit color={appColors.crgba087}>
        {offer.coupon_code}
      </AppText>
      <CopyCodeButton offer={offer} disabled={isUsedUp} />
      {isUsedUp && (
        <AppText type="engsemibold" size={10} color={brandColor}>
          {label('offer_not_available', 'Offer not available')}
        </AppText>
      )}
      {modes.length > 0 && (
        <AppText type="engsemibold" size={10} color={appColors.c666666} numberOfLines={1} adjustsFontSizeToFit>
          {capitalize(`${label('applicable_on', 'Applicable on')} ${modes.join(', ')}`)}
        </AppText>
      )}
      {!!offer.validate_to && (
        <AppText type="engsemibold" size={10} color={appColors.c666666}>
          {`${label('valid_until', 'Valid until')} ${offer.validate_to}`}
        </AppText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  stub: {
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 20,
    paddingBottom: 24,
    borderBottomLeftRadius: 14,
    borderBottomRightRadius: 14,
    backgroundColor: appColors.cfff,
  },
});
