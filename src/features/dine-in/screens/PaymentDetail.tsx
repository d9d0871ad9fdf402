import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { ClientSection, RestaurantSection } from '../components/receipt/ReceiptSections';
import { TermsIcon } from '../components/receipt/TermsIcon';

/** The receipt for a bill payment, with one part to show at the counter and one for the guest. */
export const PaymentDetail = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const goBack = useGoBack();
  // The payment is cleared if the guest's login ends while this screen is open.
  const hasPayment = useAppSelector((state) => Boolean(selectPaymentDetail(state)?.outlet));
  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={label('payment_status', 'payment Status')} onBack={goBack} />}
      contentStyle={styles.content}
    >
      {hasPayment && (
        <>
          <RestaurantSection />
          <ClientSection />
        </>
      )}
      <AppTouchable
        role="link"
        isDimming
        hitSlop={0}
        onPress={() => navigation.navigate('help-screen')}
        style={styles.terms}
      >
        <TermsIcon size={25} color={appColors.c474b5c} />
        <AppText color={appColors.c474b5c} style={styles.words}>
          {setFirstCharacterCapital(label('terms_and_condition', 'terms and conditions'))}
        </AppText>
        <ForwardArrowSvg fill={appColors.c474b5c} />
      </AppTouchable>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20, padding: 15 },
  words: { flex: 1 },
  terms: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 15,
    borderRadius: 8,
    backgroundColor: appColors.cE5E2E5,
  },
});
