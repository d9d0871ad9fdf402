import { isSameId } from '@/constants/serverValues';
import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useAppSelector } from '@/store/hooks';
import { selectAppFooterLogo } from '@/store/slices/applicationState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { appColors } from '@/ui/tokens/colors';
import { isExhausted } from '../../rules/usage';
import { CopiedMark } from '../offerIcons';
import { OfferUsageCount } from './OfferUsageCount';
import { RightInfoView } from './RightInfoView';

/** An offer with how often the guest can still use it. */
export const OffersTabOfferCard = ({ item }: { item: OutletOffer }) => {
  const uri = useAppSelector(selectAppFooterLogo);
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
          {isCopied ? (
            <CopiedMark fill={appColors.c2ECC71} width={30} height={30} />
          ) : (
            <AppFastImage source={{ uri }} contentFit="contain" showBackgroundColor style={styles.logo} />
          )}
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
  logo: { width: 60, height: 60 },
  bar: { width: 5, height: 60, borderRadius: 3, backgroundColor: appColors.crgbaGrey },
});
