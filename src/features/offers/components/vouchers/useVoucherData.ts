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

/** Loads the pass that is for sale, and the guest's own pass. */
const useLoadPasses = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const isOnline = useAppSelector(selectIsOnline);
  const isTryAgain = useAppSelector(selectIsTryAgainCall);
  const authToken = useAppSelector(selectAuthToken);
  const isOwner = useAppSelector((state) => Boolean(state.userState.membership));

  useLoadWhenOnline(() => dispatch(getVoucherDetail()), `${language} ${isOwner}`);
  useEffect(() => void dispatch(fetchVoucherDetail()), [dispatch, language, isOnline, isTryAgain, authToken]);
  // If the server hasn't answered, ask again on every visit.
  useEffect(() => {
    if (isFocused) dispatch(fetchVoucherDetailIfUnknown());
  }, [dispatch, isFocused]);
  usePollForPass('voucher', () => dispatch(fetchVoucherDetail({ isQuiet: true })));
};

/** Loads the vouchers of the guest's own pass, and returns their loading state. */
const useLoadOwnVouchers = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const language = useAppSelector(selectLanguage);
  const outletId = useAppSelector(selectOutletId);
  // Select only the id. `PurchasedVoucher` reloads the pass, and that must not reload the vouchers.
  const passId = useAppSelector((state) => state.offerState.voucherCustomerDetail?.membership?.id);
  const passIdOfVouchers = useAppSelector((state) => state.offerState.passIdOfVouchers);

  const load = async () => {
    if (passId === undefined) return true;
    return dispatch(fetchVoucherList({ display_settings: DISPLAY_IN_OFFERS_TAB, membership_id: passId }));
  };
  const voucherLoad = useLoad(load, `${language} ${passId} ${outletId}`);

  // `ViewAllVoucher` puts the vouchers for sale into the same list, so reload the guest's own after a visit there.
  const reloadIfReplaced = useEffectEvent(() => {
    if (passId !== undefined && passIdOfVouchers !== null && !isSameId(passIdOfVouchers, passId)) void load();
  });
  useEffect(() => {
    if (isFocused) reloadIfReplaced();
  }, [isFocused]);
  return voucherLoad;
};

/** Loads everything about voucher passes, and returns the loading state of the guest's own vouchers. */
export const useVoucherData = () => {
  useLoadPasses();
  return useLoadOwnVouchers();
};
