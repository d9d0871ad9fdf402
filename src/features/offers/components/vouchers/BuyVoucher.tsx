import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { VoucherPass } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useBriefLoading } from '@/shell/useBriefLoading';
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
import { PassForSaleCard } from './PassForSaleCard';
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

/** Shows the pass that is for sale, with a button to buy it. */
export const BuyVoucher = () => {
  const dispatch = useAppDispatch();
  const authToken = useAppSelector(selectAuthToken);
  const isLoadingPass = useAppSelector((state) => state.offerState.getVoucherLoading);
  const isCheckingOwnPass = useAppSelector((state) => authToken !== null && state.offerState.isVoucherLoading);
  const isLoading = useBriefLoading(isCheckingOwnPass) || isLoadingPass;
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
      {/* `null` means that no pass is for sale, `undefined` that loading has failed. */}
      {pass === null && <NoOffersView />}
      {pass === undefined && <NotLoaded isPage onTryAgain={() => dispatch(getVoucherDetail())} />}
      {pass && (
        // On small phones, a sticky card would leave no space for the list below it.
        <ScrollView showsVerticalScrollIndicator={false} stickyHeaderIndices={IS_HAS_HEIGHT_GREATER ? [0] : undefined}>
          <View style={styles.card}>
            <PassForSaleCard pass={pass} />
          </View>
          <Included pass={pass} />
        </ScrollView>
      )}
      {/* Don't sell a pass to guests until we know whether they already have one. */}
      {!isCheckingOwnPass && <BuyPassBar pass={pass} />}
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
  // The bar with the button covers the end of the page.
  included: { gap: 10, paddingTop: 16, paddingHorizontal: 20, paddingBottom: 150 },
  link: { alignSelf: 'flex-start', marginTop: 6 },
  underlined: { textDecorationLine: 'underline' },
});
