import { isSameId } from '@/constants/serverValues';
import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useAppSelector } from '@/store/hooks';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { appColors } from '@/ui/tokens/colors';
import { isExhausted } from '../../rules/usage';
import { CopiedMark } from '../offerIcons';
import { OfferLogo } from '../OfferLogo';
import { OfferUsageCount } from './OfferUsageCount';
import { RightInfoView } from './RightInfoView';

/** Shows an offer, and how many more times the guest can use it. */
export const OffersTabOfferCard = ({ item }: { item: OutletOffer }) => {
  const isCopied = useAppSelector((state) => isSameId(state.uiModalsState.copiedCodeId, item.offer_id));
  const isUsedUp = isExhausted(item);
  return (
    <View style={styles.offer}>
      <SmoothView
        squircleParams={{
          cornerRadius: 15,
          cornerSmoothing: 1,
          fillColor: isUsedUp ? appColors.ce6e6e6 : appColors.cfff,
        }}
        style={[styles.card, !isUsedUp && styles.raised]}
      >
        <View style={styles.picture}>
          {isCopied ? <CopiedMark fill={appColors.c2ECC71} width={30} height={30} /> : <OfferLogo size={60} />}
        </View>
        <View style={[styles.bar, isUsedUp && { backgroundColor: appColors.cfff }]} />
        <RightInfoView offer={item} />
      </SmoothView>
      <OfferUsageCount offer={item} />
    </View>
  );
};

const styles = StyleSheet.create({
  offer: { marginBottom: 20 },
  card: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: 15 },
  raised: { boxShadow: '0 2px 10px rgba(0, 0, 0, 0.12)' },
  picture: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 5, height: 60, borderRadius: 3, backgroundColor: appColors.crgbaGrey },
});
