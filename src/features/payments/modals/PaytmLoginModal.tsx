import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BALANCE_METHOD, PAYTM_OPTION } from '@/constants/appConstants';
import { IntlPhoneInput, type PhoneNumberChange } from '@/features/account/components/IntlPhoneInput';
import { useCountdown } from '@/features/account/components/login/useCountdown';
import { numberLength } from '@/features/account/rules/phoneMask';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useHideFromCrashReports } from '@/shell/useHideFromCrashReports';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentOptions } from '@/store/slices/paymentState';
import type { AppThunk } from '@/store/thunk';
import { CodeField } from '@/ui/forms/CodeField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { initiatePaytmTransaction } from '../actions/initiatePaytmTransaction';
import { fetchPaytmBalance, getPaytmOtp, validatePaytmOTP, type WalletOwner } from '../actions/walletPayment';
import { methodIdOf } from '../rules/methodIdOf';

const secondsToResend = 20;
const codeLength = 6;

/** Starts the transaction for the payment, then has a code sent to the owner of the wallet. */
const requestCode =
  (owner: WalletOwner): AppThunk<Promise<{ isSent: boolean; problem?: string }>> =>
  async (dispatch, getState) => {
    const payment_method_id = methodIdOf(selectPaymentOptions(getState()), PAYTM_OPTION, BALANCE_METHOD);
    const transaction = await dispatch(initiatePaytmTransaction({ payment_method_id })).catch(() => undefined);
    if (!transaction) return { isSent: false };
    const { apiResponse, message } = await dispatch(getPaytmOtp(owner));
    return { isSent: apiResponse, problem: message };
  };

const Title = ({ children }: { children: string }) => (
  <AppText role="heading" size={16} type="engsemibold" uppercase color={appColors.crgba087}>
    {children}
  </AppText>
);

interface NumberViewProps {
  isBusy: boolean;
  onChange: (change: PhoneNumberChange) => void;
  onSend: () => void;
  number: string;
}

const NumberView = ({ isBusy, onChange, onSend, number }: NumberViewProps) => {
  const label = useLabel();
  const [expectedLength, setExpectedLength] = useState(0);
  const defaultCountry = useAppSelector((state) => state.applicationState.defaultCountryCallingCode);
  return (
    <>
      <Title>{label('enter_mobile_no')}</Title>
      <AppText color={appColors.crgba062}>{`${expectedLength} - ${label('digit_no')}`}</AppText>
      <IntlPhoneInput
        defaultCountry={defaultCountry}
        placeholder=" "
        filterText={label('search_by_country_name', 'Search by country name...')}
        onChangeText={onChange}
        getPhoneInputMask={(mask) => setExpectedLength(numberLength(mask))}
        inputProps={{ autoFocus: true }}
        flagStyle={styles.flag}
      />
      <AppButton
        title={label('get_otp')}
        disabled={number.length !== expectedLength || isBusy}
        showLoader={isBusy}
        onPress={onSend}
      />
    </>
  );
};

interface CodeViewProps {
  /** Seconds until the code can be sent again. Negative once it can. */
  secondsLeft: number;
  onResend: () => void;
  onCheck: (otp: string) => Promise<void>;
}

const CodeView = ({ secondsLeft, onResend, onCheck }: CodeViewProps) => {
  const label = useLabel();
  const [otp, setOtp] = useState('');
  const [isChecking, setIsChecking] = useState(false);
  const isWaiting = secondsLeft >= 0;
  const check = async () => {
    setIsChecking(true);
    await onCheck(otp);
    setIsChecking(false);
  };
  return (
    <>
      <Title>{label('enter_otp')}</Title>
      <CodeField
        autoFocus
        aria-label={label('enter_otp')}
        length={codeLength}
        value={otp}
        onChangeText={setOtp}
        returnKeyType="done"
      />
      <View style={styles.resend}>
        <AppText color={appColors.crgba062}>
          {isWaiting ? `00 : ${String(secondsLeft).padStart(2, '0')}` : label('not_get_otp')}
        </AppText>
        <AppTouchable isDimming disabled={isWaiting} onPress={onResend} style={isWaiting && styles.blocked}>
          <AppText uppercase type="engsemibold" color={appColors.crgba087}>
            {label('resend')}
          </AppText>
        </AppTouchable>
      </View>
      <AppButton
        title={label('proceed')}
        disabled={otp.length !== codeLength || isChecking}
        showLoader={isChecking}
        onPress={() => void check()}
      />
    </>
  );
};

/** Only mounted while the sheet is open, so that it always starts with the phone number. */
const WalletLink = ({ onClose }: Pick<ModalProps, 'onClose'>) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [owner, setOwner] = useState<WalletOwner>({ mobileNumber: '', countryCallingCode: '' });
  const [inputKey, setInputKey] = useState(0);
  const [isCodeSent, setIsCodeSent] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const { left: secondsLeft, restart } = useCountdown(secondsToResend);
  useHideFromCrashReports();

  const returnToNumber = () => {
    setIsCodeSent(false);
    setOwner((last) => ({ ...last, mobileNumber: '' }));
    // Remounts the phone input, which would otherwise keep its digits.
    setInputKey((last) => last + 1);
  };
  const send = async () => {
    if (isSending) return;
    setIsSending(true);
    restart();
    const { isSent, problem } = await dispatch(requestCode(owner));
    setIsSending(false);
    if (isSent) return setIsCodeSent(true);
    returnToNumber();
    if (problem !== undefined) showAppAlert({ title: label('paytm_success', 'paytm'), message: problem });
  };
  const check = async (otp: string) => {
    const answer = await dispatch(validatePaytmOTP(otp));
    if (answer === true) {
      void dispatch(fetchPaytmBalance());
      return onClose();
    }
    returnToNumber();
    showAppAlert({ title: label('paytm_otp', 'paytm'), message: answer });
  };

  if (isCodeSent) return <CodeView secondsLeft={secondsLeft} onResend={() => void send()} onCheck={check} />;
  return (
    <NumberView
      key={inputKey}
      isBusy={isSending}
      number={owner.mobileNumber}
      onChange={({ unmaskedPhoneNumber, dialCode }) =>
        setOwner({ mobileNumber: unmaskedPhoneNumber, countryCallingCode: dialCode })
      }
      onSend={() => void send()}
    />
  );
};

/** Links the guest's wallet to this payment, using a code that is sent to their phone. */
export const PaytmLoginModal = ({ isVisible, onClose }: ModalProps) => (
  <BottomSheet
    isVisible={isVisible}
    onClose={onClose}
    label={useLabel()('payment_wallet', 'Wallet')}
    height="90%"
    showMs={400}
    hideMs={400}
    contentStyle={styles.content}
  >
    <WalletLink onClose={onClose} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { gap: 18, padding: 24 },
  flag: { fontSize: 20 },
  resend: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  blocked: { opacity: 0.38 },
});
