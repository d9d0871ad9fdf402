import { isSameId } from '@/constants/serverValues';
import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { isExhausted } from '../../rules/usage';
import { ApplyButton } from '../ApplyButton';
import { CouponCodeChip } from './CouponCodeChip';
import { CouponDescription } from './CouponDescription';
import { useApplyCode } from './useApplyCode';

interface CouponCardProps {
  item: OutletOffer;
  /** The offers whose terms are expanded. */
  showDetailIds: ServerId[];
  onShowMorePress: (offerId: ServerId) => void;
}

/** Shows a coupon that the guest can apply with one tap. */
export const CouponCard = ({ item, showDetailIds, onShowMorePress }: CouponCardProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const apply = useApplyCode();
  const isUsedUp = isExhausted(item);
  return (
    <View style={styles.card}>
      {isUsedUp && (
        <AppText type="engsemibold" color={brandColor}>
          {label('offer_not_available', 'offer_not_available')}
        </AppText>
      )}
      <View style={styles.row}>
        <CouponCodeChip code={item.coupon_code} />
        <ApplyButton code={item.coupon_code} disabled={isUsedUp} onPress={() => void apply(item.coupon_code)} />
      </View>
      <AppText type="engsemibold" size={16} color={appColors.crgba087}>
        {item.title}
      </AppText>
      <CouponDescription
        offer={item}
        isOpen={showDetailIds.some((id) => isSameId(id, item.offer_id))}
        onOpen={() => onShowMorePress(item.offer_id)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 12,
    paddingVertical: 18,
    paddingHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cebebeb,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
