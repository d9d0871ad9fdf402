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

/** Loads the pass anew when the view appears, and with each change of language or connection. */
const useFreshPass = () => {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectLanguage);
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  useEffect(() => void dispatch(fetchVoucherDetail()), [dispatch, language, isOnline, isTryAgain]);
};

export interface PurchasedVoucherProps {
  /** The vouchers have not been told yet. */
  isLoading: boolean;
  /** Nobody has told them. */
  isLost: boolean;
  tryAgain: () => void;
}

/** The pass that the guest owns, above its vouchers. The choice of their ordering mode stays in sight. */
export const PurchasedVoucher = ({ isLoading, isLost, tryAgain }: PurchasedVoucherProps) => {
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [isFiltering, setIsFiltering] = useState(false);
  useFreshPass();
  const { vouchers, openTerms, sheet } = useVoucherTerms();
  const isBusy = useAppSelector((state) => state.offerState.isVoucherListLoading) || isLoading || isFiltering;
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
        {isBusy ? (
          <VoucherSkeletonList />
        ) : (
          vouchers.map((voucher, index) => (
            <VoucherTicketCard isOwned key={voucher.offer_id} voucher={voucher} onPressTerms={() => openTerms(index)} />
          ))
        )}
        {!isBusy && vouchers.length === 0 && (isLost ? <NotLoaded onTryAgain={tryAgain} /> : <NoVouchersView />)}
        {sheet}
      </View>
    </ScrollView>
  );
};

const ground = appColors.cF7F9FC;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appColors.cfff },
  content: { flexGrow: 1 },
  modes: { paddingVertical: 22, paddingHorizontal: 16, backgroundColor: ground },
  list: { flexGrow: 1, paddingHorizontal: 16, backgroundColor: ground },
});
