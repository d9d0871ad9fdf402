import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PAYTM_OPTION, UPI_METHOD } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AppThunk } from '@/store/thunk';
import { TextField } from '@/ui/forms/TextField';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { initiatePaytmTransaction } from '../actions/initiatePaytmTransaction';
import { proceedUPIPayment } from '../actions/paytmPayments';
import { fetchSavedUPIIds, validateUpiId } from '../actions/savedUPIIds';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { AmountDue } from '../components/AmountDue';
import { LatePayment } from '../components/LatePayment';
import { ShieldSvg } from '../components/paymentIcons';
import { PaymentProgressOverlay } from '../components/PaymentOverlays';
import { useFormBack } from '../components/useFormBack';
import { usePaymentCartSync } from '../components/usePaymentCartSync';
import { flowOf, isPass } from '../rules/flows';
import { methodIdOf } from '../rules/methodIdOf';
import { selectIsCharging } from '../selectors/paymentInProgress';

/** Pays with the typed UPI id. If the server rejects the id, resolves to the reason. */
const payByTypedId =
  (upi: string, isFormOpen: () => boolean): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { paymentState } = getState();
    const methodId = methodIdOf(paymentState.paymentOptions, PAYTM_OPTION, UPI_METHOD);
    const payment = {
      payer_account: upi.trim(),
      payment_method_id: methodId,
      ...(isPass(flowOf(paymentState)) && { payment_method: UPI_METHOD }),
    };
    // This transaction is only for checking the id. `proceedUPIPayment` opens another one for the payment.
    const transactionId = await dispatch(initiatePaytmTransaction(payment)).catch(() => undefined);
    if (!transactionId) return undefined;
    const { apiResponse: isValid, message: refusal } = await dispatch(
      validateUpiId({ upi, paytm_transaction_id: transactionId }),
    );
    // If the guest went back during the check, they may already be using another payment method.
    if (!isFormOpen()) return undefined;
    if (!isValid) return refusal;
    dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: UPI_METHOD }));
    await dispatch(proceedUPIPayment(payment));
    // The server has saved the id, even if the payment fails.
    void dispatch(fetchSavedUPIIds());
    return undefined;
  };

const UPIForm = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const label = useLabel();
  const [upi, setUpi] = useState('');
  const [isPaying, setIsPaying] = useState(false);
  const isCharging = useAppSelector(selectIsCharging);
  const isProcessing = useAppSelector((state) => state.paymentState.isProcessingTransaction);
  const isBusy = isProcessing || isPaying;

  const pay = async () => {
    setIsPaying(true);
    const refusal = await dispatch(payByTypedId(upi, navigation.isFocused));
    setIsPaying(false);
    if (refusal === undefined) return;
    setUpi('');
    showAppAlert({ title: label('upi_error_title', 'Error'), message: refusal });
  };
  return (
    <>
      <TextField
        autoFocus
        placeholder={label('enter_upi_id', 'ENTER YOUR UPI ID')}
        value={upi}
        onChangeText={setUpi}
        editable={!isCharging}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
      />
      <View style={styles.note}>
        <ShieldSvg />
        <AppText size={12} color={appColors.crgba062} style={styles.noteText}>
          {label('your_upi_id_will_be_encrypted', 'Your UPI ID will be encrypted and is 100% safe with us')}
        </AppText>
      </View>
      <AmountDue />
      <AppButton
        title={label('save_and_proceed', 'SAVE AND PROCEED').toUpperCase()}
        disabled={!upi || isBusy}
        showLoader={isBusy}
        onPress={() => void pay()}
      />
    </>
  );
};

/** The form for paying with a new UPI id. */
export const AddNewUPIID = () => {
  const label = useLabel();
  usePaymentCartSync();
  const { isLate, onBack } = useFormBack();
  return (
    <View style={styles.screen}>
      <ScreenFrame
        header={<DrawerScreensHeader title={label('add_new_upi_id', 'Add new UPI ID')} onBack={onBack} />}
        contentStyle={!isLate && styles.form}
      >
        {isLate ? <LatePayment /> : <UPIForm />}
      </ScreenFrame>
      {!isLate && <PaymentProgressOverlay />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { gap: 20, padding: 25 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  noteText: { flex: 1 },
});
