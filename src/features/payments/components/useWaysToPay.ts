import { union } from 'es-toolkit/array/union';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { PAYTM_OPTION } from '@/constants/appConstants';
import { useSoon } from '@/shell/soon';
import { useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { RootState } from '@/store/state';
import type { OptionRow } from '../rules/optionList';

/** In the outlet's order, but for those of which it is not known yet whether they are on offer, or what is in them. */
const selectReadyRows = (state: RootState) => {
  const { paymentState: payment } = state;
  const isAwaited: { [Row in OptionRow]?: boolean } = {
    SavedCardList: payment.isSavedPaymentCardsLoading,
    UPIPaymentView: payment.isLoadingSavedUPIIds,
    UPIApps: payment.isFetchingUpiApps,
  };
  return (selectPaymentOptions(state).renderingFormate ?? [])
    .filter(({ option_name }) => option_name !== PAYTM_OPTION || !payment.isPaymentOptionsLoading)
    .flatMap(({ components }) => components as OptionRow[])
    .filter((row) => !isAwaited[row]);
};

const selectIsMoreComing = ({ paymentState: payment }: RootState) =>
  payment.isFetchingPaymentConfiguration ||
  payment.isPaymentOptionsLoading ||
  payment.isSavedPaymentCardsLoading ||
  payment.isLoadingSavedUPIIds ||
  payment.isFetchingUpiApps;

/**
 * The rows of the list. It comes whole or, on a slow line, with what is known by then: nobody needs all of them. From
 * then on each row keeps its place under the guest's finger, and what comes later stands below.
 */
export const useWaysToPay = (isOpening: boolean) => {
  const ready = useAppSelector(selectReadyRows, shallowEqual);
  const isMoreComing = useAppSelector(selectIsMoreComing);
  const isLoading = useSoon(isOpening || isMoreComing);
  const [seen, setSeen] = useState<OptionRow[]>([]);
  const rows = union(seen, ready);
  // Until the list has opened, nobody has asked yet what is in its rows.
  if (!isOpening && !isLoading && rows.length > seen.length) setSeen(rows);
  return { isLoading, isMoreComing, rows };
};
