import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CodeField } from '@/ui/forms/CodeField';
import type { TextField } from '@/ui/forms/TextField';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { Announcement } from '@/ui/text/Announcement';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { login } from '../../actions/login';
import { logInWithCode } from '../../actions/logInWithCode';
import { PhoneNumberSummary } from '../PhoneNumberSummary';
import { useCountdown } from './useCountdown';

const codeLength = 5;
const secondsToResend = 90;
/** In milliseconds. On slow phones, focusing the field too early would interrupt the sheet's animation. */
const focusDelay = 300;

interface ResendLineProps {
  /** Seconds until the guest can request another code. Negative if they already can. */
  left: number;
  isChecking: boolean;
  onResend: () => void;
}

const ResendLine = ({ left, isChecking, onResend }: ResendLineProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  if (left < 0)
    return (
      <AppTouchable isDimming hitSlop={12} onPress={onResend} style={styles.resend}>
        <AppText type="engsemibold" color={brandColor}>
          {label('resend_sms', 'Resend SMS')}
        </AppText>
      </AppTouchable>
    );
  return (
    <View style={styles.resend}>
      <AppText color={appColors.crgba062}>
        {`${label('resend_otp_in', 'Resend OTP in')} 00 : ${String(left).padStart(2, '0')}`}
      </AppText>
      {isChecking && <ActivityIndicator size="small" color={brandColor} />}
    </View>
  );
};

interface OtpProps {
  /** The number that the code was sent to, including the calling code. */
  number: string;
  /** Returns to the first step, to enter another number. */
  onBack: () => void;
}

/** The second step of the login, which asks for the one-time password. */
export const Otp = ({ number, onBack }: OtpProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [code, setCode] = useState('');
  const [isNotSent, setIsNotSent] = useState(false);
  const countdown = useCountdown(secondsToResend);
  const field = useRef<ComponentRef<typeof TextField>>(null);

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, []);

  const resend = async () => {
    setIsNotSent(false);
    countdown.restart();
    const isSent = (await dispatch(login())) === 'success';
    if (isSent) return;
    setIsNotSent(true);
    countdown.end();
  };

  const changeCode = async (digits: string) => {
    setCode(digits);
    if (digits.length < codeLength || digits === code) return;
    const outcome = await dispatch(logInWithCode(digits));
    if (outcome !== 'failed') return;
    setCode('');
    // The alert about the wrong code closes the login, so nobody waits for another code.
    countdown.stop();
  };
  const notSent = label('otp_not_sent', 'The code could not be sent. Please try again.');

  return (
    <>
      <PhoneNumberSummary
        caption={label('verification_send_to', 'Verification code sent to')}
        number={number}
        changeTitle={label('change', 'CHANGE')}
        onPressChange={onBack}
      />
      <CodeField
        aria-label={label('otp_verification', 'OTP Verification')}
        ref={field}
        length={codeLength}
        value={code}
        onChangeText={changeCode}
      />
      {isNotSent && (
        <Announcement message={notSent}>
          <AppText size={12} color={appColors.cdb2323}>
            {notSent}
          </AppText>
        </Announcement>
      )}
      <ResendLine left={countdown.left} isChecking={code.length === codeLength} onResend={resend} />
    </>
  );
};

const styles = StyleSheet.create({
  resend: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 24 },
});
