import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NotLoaded } from '@/shell/NotLoaded';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsOnline, selectIsTryAgainCall, selectLanguage } from '@/store/slices/applicationState';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { fetchVoucherDetail } from '../../actions/voucherPasses';
import { VoucherModeTabView } from '../modes/VoucherModeTabView';
import { NoVouchersView } from '../NoOffersView';
import { OwnedPassCard } from './OwnedPassCard';
import { useVoucherTerms } from './useVoucherTerms';
import { VoucherSkeletonList } from './VoucherSkeletonList';
import { VoucherTicketCard } from './VoucherTicketCard';

/**
 * Reloads the pass when the view appears, when the language or connection changes, and when the guest taps "Try again"
 * on the offline bar.
 */
const useReloadPass = () => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectLanguage);
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  useEffect(() => void dispatch(fetchVoucherDetail()), [dispatch, language, isOnline, isTryAgain]);
};

/** The loading state of the vouchers, from `useVoucherData`. */
export interface PurchasedVoucherProps {
  isLoading: boolean;
  isLost: boolean;
  tryAgain: () => void;
}

/** Shows the guest's pass and its vouchers. The ordering modes stay visible while scrolling. */
export const PurchasedVoucher = ({ isLoading, isLost, tryAgain }: PurchasedVoucherProps) => {
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const vouchers = useAppSelector((state) => state.offerState.vouchers);
  const { openTerms, sheet } = useVoucherTerms(vouchers);
  useReloadPass();

  // `isLoading` stays false while loaded vouchers are being reloaded, but the skeleton is shown then, too.
  const isReloading = useAppSelector((state) => state.offerState.isVoucherListLoading);
  // The tabs for the ordering modes set this for a moment after each press.
  const [isFiltering, setIsFiltering] = useState(false);
  const showsSkeleton = isLoading || isReloading || isFiltering;

  const renderVouchers = () => {
    if (showsSkeleton) return <VoucherSkeletonList />;
    if (vouchers.length === 0) return isLost ? <NotLoaded onTryAgain={tryAgain} /> : <NoVouchersView />;
    return vouchers.map((voucher, index) => (
      <VoucherTicketCard isOwned key={voucher.offer_id} voucher={voucher} onPressTerms={() => openTerms(index)} />
    ));
  };
  return (
    <ScrollView
      stickyHeaderIndices={[1]}
      showsVerticalScrollIndicator={false}
      decelerationRate={DECELERATION_RATE}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <OwnedPassCard />
      <View style={styles.modes}>
        <VoucherModeTabView type="vouchers" isFocused={isFocused} setIsLoading={setIsFiltering} />
      </View>
      <View style={[styles.list, { paddingBottom: bottom + 80 }]}>
        {renderVouchers()}
        {sheet}
      </View>
    </ScrollView>
  );
};

const background = appColors.cF7F9FC;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColors.cfff },
  content: { flexGrow: 1 },
  modes: { paddingVertical: 22, paddingHorizontal: 16, backgroundColor: background },
  list: { flexGrow: 1, paddingHorizontal: 16, backgroundColor: background },
});
