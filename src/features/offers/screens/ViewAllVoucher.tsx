import { useIsFocused } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage } from '@/store/slices/applicationState';
import { Back } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { fetchVouchersForSale } from '../actions/fetchVoucherList';
import { VoucherModeTabView } from '../components/modes/VoucherModeTabView';
import { NoVouchersView } from '../components/NoOffersView';
import { useVoucherTerms } from '../components/vouchers/useVoucherTerms';
import { VoucherSkeletonList } from '../components/vouchers/VoucherSkeletonList';
import { VoucherTicketCard } from '../components/vouchers/VoucherTicketCard';

const ViewAllVoucherHeader = () => {
  const label = useLabel();
  const goBack = useGoBack();
  return (
    <View style={styles.header}>
      <AppTouchable isDimming aria-label={label('back', 'Back')} onPress={goBack}>
        <Back fill={appColors.c000} width={15} height={15} />
      </AppTouchable>
      <AppText role="heading" aria-level={1} size={16}>
        Vouchers
      </AppText>
    </View>
  );
};

/** Shows all vouchers of the pass that is for sale. */
export const ViewAllVoucher = () => {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const vouchers = useAppSelector((state) => state.offerState.vouchers);
  const { openTerms, sheet } = useVoucherTerms(vouchers);
  const language = useAppSelector(selectLanguage);
  const { isLoading, isLost, tryAgain } = useLoad(() => dispatch(fetchVouchersForSale()), language);

  return (
    <ScreenFrame
      isScrolling={false}
      edges={['top']}
      backgroundColor={appColors.cF7F9FC}
      contentStyle={styles.screen}
      header={<ViewAllVoucherHeader />}
    >
      <VoucherModeTabView type="vouchers" isFocused={isFocused} />
      {isLoading ? (
        <VoucherSkeletonList />
      ) : (
        <FlatList
          data={vouchers}
          keyExtractor={({ offer_id }) => String(offer_id)}
          renderItem={({ item, index }) => <VoucherTicketCard voucher={item} onPressTerms={() => openTerms(index)} />}
          ListEmptyComponent={isLost ? <NotLoaded isPage onTryAgain={tryAgain} /> : <NoVouchersView />}
          showsVerticalScrollIndicator={false}
          decelerationRate={DECELERATION_RATE}
          contentContainerStyle={[styles.list, { paddingBottom: bottom + 80 }]}
        />
      )}
      {sheet}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  screen: { paddingTop: 12 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 15,
    paddingHorizontal: 16,
    paddingBottom: 10,
  },
  list: { flexGrow: 1, paddingTop: 22, paddingHorizontal: 16 },
});
