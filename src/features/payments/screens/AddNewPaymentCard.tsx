import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STRIPE_CREDIT_CARD_OR_DEBIT_CARD } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import { TextField } from '@/ui/forms/TextField';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppButton } from '@/ui/shapes/AppButton';
import { paymentViaNewCard } from '../actions/cardPayments';
import { queryCardKind } from '../actions/queryCardKind';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { AmountDue } from '../components/AmountDue';
import { CardBrands } from '../components/AddNewCard';
import { LatePayment } from '../components/LatePayment';
import { PaymentProgressOverlay } from '../components/PaymentOverlays';
import { selectIsCharging } from '../selectors/paymentInProgress';
import { useFormBack } from '../components/useFormBack';
import { usePaymentCartSync } from '../components/usePaymentCartSync';
import { usePay } from '../components/usePay';
import { expiryLength, formatExpiry, groupCardNumber, isCardNumber, isExpired, isNumeric } from '../rules/cardInput';
import { cardMethodId } from '../rules/methodIdOf';

const digitsOf = (text: string) => text.replace(/\s/g, '');

/** Formats the card number while it is typed. For the club, finds out the kind of card from its first six digits. */
const useCardNumber = () => {
  const dispatch = useAppDispatch();
  const isForClub = useAppSelector((state) => state.paymentState.isClubMemberShipFlow);
  const [number, setNumber] = useState('');
  const [cardKind, setCardKind] = useState<string>();
  const latestNumber = useRef('');

  const checkKind = async (firstDigits: string) => {
    const { kind, problem } = await dispatch(queryCardKind(firstDigits));
    // The guest may have typed another number since the request.
    if (!digitsOf(latestNumber.current).startsWith(firstDigits)) return;
    if (kind) setCardKind(kind);
    if (problem === undefined) return;
    showAppAlert({ title: 'Error', message: problem });
    change('');
  };
  const change = (text: string) => {
    latestNumber.current = groupCardNumber(text);
    setNumber(latestNumber.current);
    const digits = digitsOf(latestNumber.current);
    if (isForClub && digits.length === 6) void checkKind(digits);
  };
  return { number, change, cardKind };
};

type Field = ComponentRef<typeof TextField>;

const CardForm = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const isCharging = useAppSelector(selectIsCharging);
  const paymentMethodId = cardMethodId(useAppSelector(selectPaymentOptions));
  const { number, change: changeNumber, cardKind } = useCardNumber();
  const [expiry, setExpiry] = useState('');
  const [cvc, setCvc] = useState('');
  const [name, setName] = useState('');
  const { isPaying, pay } = usePay();
  const expiryField = useRef<Field>(null);
  const cvcField = useRef<Field>(null);
  const nameField = useRef<Field>(null);
  useHideFromCrashReports();

  const changeExpiry = (text: string) => {
    const next = formatExpiry(text);
    if (isExpired(next)) {
      setExpiry('');
      showAppAlert({ title: label('card_expiry', 'card expiry'), message: label('invalid_expire_date') });
      return;
    }
    setExpiry(next);
    if (next.length === expiryLength) cvcField.current?.focus();
  };

  const payIfValid = async () => {
    dispatch(setSelectedPaymentOption({ paymentMethodId, payment_type: STRIPE_CREDIT_CARD_OR_DEBIT_CARD }));
    const hasNumber = isCardNumber(number);
    const hasCvc = cvc.length === 3 || cvc.length === 4;
    if (!hasNumber) showAppAlert({ title: label('card_number', 'card number'), message: label('invalid_card_number') });
    if (!hasCvc) showAppAlert({ title: label('cvv_error', 'card cvv'), message: label('invalid_cvv') });
    if (!hasNumber || !hasCvc) return;

    const card = { cardNo: number.trim(), expMonth: expiry.slice(0, 2), expYear: expiry.slice(3), cvc };
    await pay(paymentViaNewCard({ ...card, paymentMethodId, payment_method: cardKind }));
  };

  const sharedProps = { editable: !isCharging, returnKeyType: 'done', keyboardType: 'number-pad' } as const;
  const isFilled = Boolean(number && expiry && name && cvc);
  const isBusy = isCharging || isPaying;
  return (
    <>
      <TextField
        {...sharedProps}
        placeholder={label('card_no')}
        value={number}
        onChangeText={changeNumber}
        maxLength={20}
        autoComplete="cc-number"
        onSubmitEditing={() => expiryField.current?.focus()}
      />
      <View style={styles.row}>
        <TextField
          {...sharedProps}
          ref={expiryField}
          placeholder={label('exp_date')}
          value={expiry}
          onChangeText={changeExpiry}
          // The field cuts pasted text before `formatExpiry` gets it, so allow for the longest format.
          maxLength={'12 / 2030'.length}
          autoComplete="cc-exp"
          onSubmitEditing={() => cvcField.current?.focus()}
          style={styles.half}
        />
        <TextField
          {...sharedProps}
          ref={cvcField}
          placeholder={label('cvv')}
          value={cvc}
          onChangeText={(text) => isNumeric(text) && setCvc(text)}
          maxLength={4}
          autoComplete="cc-csc"
          secureTextEntry
          onSubmitEditing={() => nameField.current?.focus()}
          style={styles.half}
        />
      </View>
      <TextField
        {...sharedProps}
        ref={nameField}
        keyboardType="default"
        placeholder={label('card_name')}
        value={name}
        onChangeText={setName}
        autoComplete="cc-name"
        autoCapitalize="words"
      />
      <AmountDue />
      <AppButton
        title={label('proceed_payment')}
        disabled={!isFilled || isBusy}
        showLoader={isBusy}
        onPress={() => void payIfValid()}
      />
      <CardBrands />
    </>
  );
};

/** The form for paying with a new card. */
export const AddNewPaymentCard = () => {
  const label = useLabel();
  usePaymentCartSync();
  const { isLate, onBack } = useFormBack();
  return (
    <View style={styles.screen}>
      <ScreenFrame
        header={<DrawerScreensHeader title={label('add_new')} onBack={onBack} />}
        contentStyle={!isLate && styles.form}
      >
        {isLate ? <LatePayment /> : <CardForm />}
      </ScreenFrame>
      {!isLate && <PaymentProgressOverlay />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { gap: 16, padding: 25 },
  row: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
});
