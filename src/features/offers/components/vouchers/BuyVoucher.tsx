import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { VoucherPass } from '@/constants/records/offer';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useSoon } from '@/shell/soon';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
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
    <ScrollView showsVerticalScrollIndicator={false} style={styles.included} contentContainerStyle={styles.list}>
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
    </ScrollView>
  );
};

/** The pass on sale, and the way to buy it. */
export const BuyVoucher = () => {
  const dispatch = useAppDispatch();
  const authToken = useAppSelector(selectAuthToken);
  const isLoadingPass = useAppSelector((state) => state.offerState.getVoucherLoading);
  // Whoever owns a pass is not sold another one while that is being asked for.
  const isAskingForOwn = useAppSelector((state) => authToken !== null && state.offerState.isVoucherLoading);
  const isLoading = useSoon(isAskingForOwn) || isLoadingPass;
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
        <>
          <PassOnSaleCard pass={pass} />
          <Included pass={pass} />
        </>
      )}
      {!isAskingForOwn && <BuyPassBar pass={pass} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColors.cfff },
  loading: { alignItems: 'center', paddingTop: 5 },
  included: { marginTop: 20, borderTopWidth: 1, borderTopColor: appColors.cebebeb },
  // The bar with the button lies over the end.
  list: { gap: 10, paddingTop: 16, paddingHorizontal: 20, paddingBottom: 150 },
  link: { alignSelf: 'flex-start', marginTop: 6 },
  underlined: { textDecorationLine: 'underline' },
});
