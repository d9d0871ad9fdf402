import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { VoucherPass } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useBriefLoading } from '@/shell/waitAtMost';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { IS_HAS_HEIGHT_GREATER } from '@/ui/tokens/dimensions';
import { getVoucherDetail } from '../../actions/voucherPasses';
import { NoOffersView } from '../NoOffersView';
import { BuyPassBar } from './BuyPassBar';
import { PassOnSaleCard } from './PassOnSaleCard';
import { QuiloPassLoader } from './QuiloPassLoader';

const Included = ({ pass }: { pass: VoucherPass }) => {
  const navigation = useNavigation();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.included}>
      <AppText role="heading" aria-level={2} type="bold" size={18} color={appColors.crgba087}>
        {label('whats_included', "What's included")}
      </AppText>
      {pass.offer_statements?.map((statement, index) => (
        <AppText key={index} color={appColors.crgba062} lineHeight={20}>
          {statement}
        </AppText>
      ))}
      <AppText color={appColors.crgba062}>{label('and_many_more', '& many more')}</AppText>
      <AppTouchable isDimming onPress={() => navigation.navigate('view_all_vouchers')} style={styles.link}>
        <AppText type="engsemibold" size={18} color={brandColor} style={styles.underlined}>
          {label('see_all_voucher', 'See All Vouchers')}
        </AppText>
      </AppTouchable>
    </View>
  );
};

/** The pass on sale, and the way to buy it. */
export const BuyVoucher = () => {
  const dispatch = useAppDispatch();
  const authToken = useAppSelector(selectAuthToken);
  const isLoadingPass = useAppSelector((state) => state.offerState.getVoucherLoading);
  // Whoever owns a pass is not sold another one while that is being asked for.
  const isAskingForOwn = useAppSelector((state) => authToken !== null && state.offerState.isVoucherLoading);
  const isLoading = useBriefLoading(isAskingForOwn) || isLoadingPass;
  const pass = useAppSelector((state) => state.offerState.getVoucherDetail?.membership);
  useEffect(() => void dispatch(getVoucherDetail()), [dispatch, authToken]);

  if (isLoading)
    return (
      <View style={[styles.page, styles.loading]}>
        <QuiloPassLoader />
      </View>
    );
  return (
    <View style={styles.page}>
      {pass === null && <NoOffersView />}
      {pass === undefined && <NotLoaded isPage onTryAgain={() => dispatch(getVoucherDetail())} />}
      {pass && (
        // On small phones the card would leave no room for what is included.
        <ScrollView showsVerticalScrollIndicator={false} stickyHeaderIndices={IS_HAS_HEIGHT_GREATER ? [0] : undefined}>
          <View style={styles.card}>
            <PassOnSaleCard pass={pass} />
          </View>
          <Included pass={pass} />
        </ScrollView>
      )}
      {!isAskingForOwn && <BuyPassBar pass={pass} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColors.cfff },
  loading: { alignItems: 'center', paddingTop: 5 },
  card: {
    paddingBottom: 20,
    borderBottomWidth: 1,
    borderBottomColor: appColors.cebebeb,
    backgroundColor: appColors.cfff,
  },
  // The bar with the button lies over the end.
  included: { gap: 10, paddingTop: 16, paddingHorizontal: 20, paddingBottom: 150 },
  link: { alignSelf: 'flex-start', marginTop: 6 },
  underlined: { textDecorationLine: 'underline' },
});
