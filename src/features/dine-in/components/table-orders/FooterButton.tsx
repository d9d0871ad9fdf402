import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logPaymentInitiatedEvent } from '@/engage/analyticsEvents';
import { acknowledgeDineInOrdersBillPrinted } from '@/features/orders/actions/acknowledgeDineInOrdersBillPrinted';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsDineInTablePayment, setIsVoucherPaymentFlow } from '@/store/setters/payments';
import type { AppThunk } from '@/store/thunk';
import { AppButton } from '@/ui/shapes/AppButton';
import { appColors } from '@/ui/tokens/colors';

/** A voucher purchase that was given up would else pay for the pass. */
const startTablePayment = (): AppThunk => (dispatch, getState) => {
  dispatch(setIsVoucherPaymentFlow(false));
  dispatch(setIsDineInTablePayment(true));
  const { applicationState, cartState, userState } = getState();
  logPaymentInitiatedEvent({
    ...cartState,
    currencyCode: applicationState.currencyCode,
    eventLanguageId: applicationState.eventLanguageId,
    userHasMembership: userState.isclubMembership,
  });
};

/** Pays what the table owes; when nothing is owed and all is served, it gives the table back. */
export const FooterButton = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const label = useLabel();
  const toPay = useAppSelector((state) => state.orderState.dineInToPayAmount);
  const pendingOrderCount = useAppSelector((state) => state.orderState.pendingOrderCount);
  const [isSettling, setIsSettling] = useState(false);
  const isPaid = Number(toPay) === 0;
  if (isPaid && pendingOrderCount !== 0) return null;

  const settle = async () => {
    setIsSettling(true);
    try {
      await dispatch(acknowledgeDineInOrdersBillPrinted());
      // Its orders are gone, and this button with them.
      navigationRef.navigate('dine-in-paymentSuccess-screen');
    } catch {
      // The restaurant's words have been shown.
    } finally {
      setIsSettling(false);
    }
  };
  const onPressDoneButton = () =>
    showAppAlert({
      noOfButtons: 2,
      title: label('table_billing', 'table billing'),
      message: label('want_to_complete_table_billing', 'Do you want to complete table billing?'),
      onPressOk: () => void settle(),
    });
  const onPressMakePayment = () => {
    dispatch(startTablePayment());
    navigation.navigate('payment-option-screen');
  };

  return (
    <View style={styles.bar}>
      {isPaid ? (
        <AppButton
          title={label('i_m_done', 'I’M DONE').toUpperCase()}
          isBusy={isSettling}
          onPress={onPressDoneButton}
        />
      ) : (
        <AppButton title={label('makepayment', 'Make payment')} onPress={onPressMakePayment} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: appColors.cf9f9f9,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
});
