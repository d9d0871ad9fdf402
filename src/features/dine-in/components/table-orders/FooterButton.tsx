import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { logPaymentInitiatedEvent } from '@/engage/actions/analyticsEvents';
import { acknowledgeDineInOrdersBillPrinted } from '@/features/orders/actions/acknowledgeDineInOrdersBillPrinted';
import { ArrowIcon } from '@/features/outlets/components/storeIcons';
import { useLabel } from '@/shell/label';
import { isInFront, navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsDineInTablePayment, setIsVoucherPaymentFlow } from '@/store/setters/payments';
import { selectBrandColor } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { PressGuard } from '@/ui/layout/PressGuard';
import { AppButton } from '@/ui/shapes/AppButton';
import { FooterButton as WideButton } from '@/ui/shapes/FooterButton';
import { appColors } from '@/ui/tokens/colors';
import { pollTableOrders, stopPollingTableOrders } from '../../actions/pollTableOrders';

/** Lets guests pay everything that the table owes. Stops polling, so that the amount stays as they saw it. */
const onPressMakePayment = (): AppThunk => (dispatch, getState) => {
  stopPollingTableOrders();
  // Otherwise, guests who have abandoned buying a voucher pass would see its price instead of what the table owes.
  dispatch(setIsVoucherPaymentFlow(false));
  dispatch(setIsDineInTablePayment(true));
  navigationRef.navigate('payment-option-screen');
  const { applicationState, cartState, userState } = getState();
  logPaymentInitiatedEvent({
    ...cartState,
    currencyCode: applicationState.currencyCode,
    eventLanguageId: applicationState.eventLanguageId,
    userHasMembership: userState.isclubMembership,
  });
};

/**
 * Ends the table's session. Stops polling first, because a late response could bring the orders back or send the guest
 * home before the receipt appears.
 */
const settleTable = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!isInFront('dine-in-orders-screen')) return;
  stopPollingTableOrders();
  try {
    await dispatch(acknowledgeDineInOrdersBillPrinted());
    navigationRef.navigate('dine-in-paymentSuccess-screen');
  } catch {
    // If the server has sent an error message, the guest has already seen it.
    if (isInFront('dine-in-orders-screen')) void dispatch(pollTableOrders());
  }
};

/** Pays what the table owes. Once everything is paid and served, ends the table's session instead. */
export const FooterButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const toPay = useAppSelector((state) => state.orderState.dineInToPayAmount);
  const pendingOrderCount = useAppSelector((state) => state.orderState.pendingOrderCount);
  const [isBusy, setIsBusy] = useState(false);
  const isPaid = toPay === 0;
  // The server may send a string. If it sends no number, some orders may still be pending.
  const areAllServed = String(pendingOrderCount) === '0';
  if (isPaid && !areAllServed) return null;

  const settle = () => {
    setIsBusy(true);
    void dispatch(settleTable()).finally(() => setIsBusy(false));
  };
  const onPressDoneButton = () =>
    showAppAlert({
      noOfButtons: 2,
      title: label('table_billing', 'table billing'),
      message: label('want_to_complete_table_billing', 'Do you want to complete table billing?'),
      onPressOk: settle,
    });

  return (
    <PressGuard style={styles.bar}>
      {isPaid ? (
        <AppButton
          title={label('i_m_done', 'I’M DONE').toUpperCase()}
          isBusy={isBusy}
          onPress={onPressDoneButton}
          style={styles.done}
        />
      ) : (
        <WideButton
          title={label('makepayment')}
          color={brandColor}
          right={<ArrowIcon />}
          onPress={() => dispatch(onPressMakePayment())}
        />
      )}
    </PressGuard>
  );
};

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 10,
    backgroundColor: appColors.cf9f9f9,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
  done: { marginHorizontal: 15 },
});
