import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import { isSameId } from '@/constants/serverValues';
import { usePollForPass } from '@/features/payments/components/usePollForPass';
import { useLoadWhenOnline } from '@/shell/useLoadWhenOnline';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsOnline, selectIsTryAgainCall, selectLanguage, selectOutletId } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import { fetchVoucherList } from '../../actions/fetchVoucherList';
import { fetchVoucherDetail, fetchVoucherDetailIfUnknown, getVoucherDetail } from '../../actions/voucherPasses';

/**
 * Loads the pass that is for sale, the guest's own pass, and the vouchers of their own pass. Returns the loading state
 * of these vouchers.
 */
export const useVoucherData = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  const authToken = useAppSelector(selectAuthToken);
  const outletId = useAppSelector(selectOutletId);
  const isOwner = useAppSelector((state) => Boolean(state.userState.membership));
  // Select only the id. `PurchasedVoucher` reloads the pass, and that must not reload the vouchers.
  const passId = useAppSelector((state) => state.offerState.voucherCustomerDetail?.membership?.id);
  const vouchersOf = useAppSelector((state) => state.offerState.vouchersOf);

  usePollForPass('voucher', () => dispatch(fetchVoucherDetail({ isQuiet: true })));

  const loadVouchers = async () =>
    passId === undefined ||
    dispatch(fetchVoucherList({ display_settings: DISPLAY_IN_OFFERS_TAB, membership_id: passId }));
  useLoadWhenOnline(() => dispatch(getVoucherDetail()), `${language} ${isOwner}`);
  useEffect(() => void dispatch(fetchVoucherDetail()), [dispatch, language, isOnline, isTryAgain, authToken]);
  const vouchers = useLoad(loadVouchers, `${language} ${passId} ${outletId}`);

  const catchUp = useEffectEvent(() => {
    dispatch(fetchVoucherDetailIfUnknown());
    // `ViewAllVoucher` puts the vouchers for sale into the same list, so reload the guest's own after a visit there.
    if (passId !== undefined && vouchersOf !== null && !isSameId(vouchersOf, passId)) void loadVouchers();
  });
  useEffect(() => {
    if (isFocused) catchUp();
  }, [isFocused]);
  return vouchers;
};
