import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { DISPLAY_IN_OFFERS_TAB } from '@/constants/appConstants';
import { isSameId } from '@/constants/serverValues';
import { useAwaitedPass } from '@/features/payments/components/useAwaitedPass';
import { useReloadOnReconnect } from '@/shell/useReloadOnReconnect';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectIsOnline, selectIsTryAgainCall, selectLanguage, selectOutletId } from '@/store/slices/applicationState';
import { selectAuthToken } from '@/store/slices/userState';
import { fetchVoucherList } from '../../actions/fetchVoucherList';
import { fetchLostVoucherDetail, fetchVoucherDetail, getVoucherDetail } from '../../actions/voucherPasses';

/** Loads the pass on sale, the guest's own, and its vouchers. Tells of these whether they are awaited or lost. */
export const useVoucherData = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  const authToken = useAppSelector(selectAuthToken);
  const outletId = useAppSelector(selectOutletId);
  const isOwner = useAppSelector((state) => Boolean(state.userState.membership));
  // The id alone: the view of an owned pass loads its record again, which must not start this list anew.
  const passId = useAppSelector((state) => state.offerState.voucherCustomerDetail?.membership?.id);
  const vouchersOf = useAppSelector((state) => state.offerState.vouchersOf);

  useAwaitedPass('voucher', () => dispatch(fetchVoucherDetail({ isQuiet: true })));

  const loadVouchers = async () =>
    passId === undefined ||
    dispatch(fetchVoucherList({ display_settings: DISPLAY_IN_OFFERS_TAB, membership_id: passId }));
  useReloadOnReconnect(() => dispatch(getVoucherDetail()), `${language} ${isOwner}`);
  useEffect(() => void dispatch(fetchVoucherDetail()), [dispatch, language, isOnline, isTryAgain, authToken]);
  const vouchers = useLoad(loadVouchers, `${language} ${passId} ${outletId}`);

  const catchUp = useEffectEvent(() => {
    dispatch(fetchLostVoucherDetail());
    // The screen with all vouchers on sale fills the same list.
    if (passId !== undefined && vouchersOf !== null && !isSameId(vouchersOf, passId)) void loadVouchers();
  });
  useEffect(() => {
    if (isFocused) catchUp();
  }, [isFocused]);
  return vouchers;
};
