import { StyleSheet, View } from 'react-native';
import type { OutletOffer } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { isExhausted, isUsedUpByAll, usesLeft } from '../../rules/usage';

/** Shows how many more times the guest can use an offer that has a limit. */
export const OfferUsageCount = ({ offer }: { offer: OutletOffer }) => {
  const label = useLabel();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  if (isExhausted(offer))
    return (
      <View style={[styles.ribbon, { backgroundColor: appColors.cc3c3c3 }]}>
        <AppText type="bold" size={10} color={appColors.cfff} style={styles.centred}>
          {isUsedUpByAll(offer)
            ? label('you_reached_universal_max_usage_count', 'YOU HAVE REACHED MAXIMUM ALLOWED USAGE')
            : label('you_reached_per_user_max_usage_count', 'YOU HAVE REACHED MAXIMUM ALLOWED USAGE ')}
        </AppText>
      </View>
    );

  const left = usesLeft(offer, isLoggedIn);
  if (left === 0) return null;
  return (
    <View style={[styles.ribbon, styles.usable]}>
      <AppText type="black" size={10} color={appColors.cfff} style={styles.centred}>
        {`${label('per_user_usage_count_desc', 'You can use this coupon')} ${left} ${label('times', 'times')}`}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  ribbon: {
    marginHorizontal: dimensions.fullWidth * 0.08,
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    borderCurve: 'continuous',
  },
  usable: { backgroundColor: appColors.c0eba00, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)' },
  centred: { textAlign: 'center' },
});
