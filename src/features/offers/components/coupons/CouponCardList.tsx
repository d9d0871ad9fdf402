import { FlatList, StyleSheet } from 'react-native';
import type { ServerId } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE, dimensions } from '@/ui/tokens/dimensions';
import { CouponCard } from './CouponCard';

interface CouponCardListProps {
  /** The offers whose terms are expanded. */
  showDetailIds: ServerId[];
  onShowMorePress: (offerId: ServerId) => void;
}

export const CouponCardList = (props: CouponCardListProps) => {
  const label = useLabel();
  const coupons = useAppSelector((state) => state.offerState.coupons);
  return (
    <FlatList
      data={coupons}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <CouponCard item={item} {...props} />}
      ListEmptyComponent={
        <AppText type="bold" uppercase color={appColors.cgray} style={styles.empty}>
          {label('no_offers_found')}
        </AppText>
      }
      initialNumToRender={4}
      maxToRenderPerBatch={4}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      decelerationRate={DECELERATION_RATE}
      contentContainerStyle={styles.list}
    />
  );
};

const styles = StyleSheet.create({
  list: { paddingBottom: 109 },
  empty: { marginTop: dimensions.fullHeight * 0.145, textAlign: 'center' },
});
