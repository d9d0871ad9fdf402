import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formateDate } from '@/constants/formats';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol, selectSecondaryColor } from '@/store/slices/applicationState';
import { selectPaymentDetail } from '@/store/slices/paymentState';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { paymentMethodLabels } from '../../rules/paymentMethodLabels';
import { selectPaidOutletAddress, selectPaidOutletName } from '../../selectors/selectPaidOutlet';
import { CheckMark } from './CheckMark';
import { Confetti } from './Confetti';

interface SectionProps {
  sectionName: string;
  backColor: string;
  boxColor: string;
  children: ReactNode;
}

const Section = ({ sectionName, backColor, boxColor, children }: SectionProps) => (
  <View>
    <View style={[styles.band, { backgroundColor: backColor }]}>
      <AppText size={12} type="engsemibold" color={appColors.cfff}>
        {setFirstCharacterCapital(sectionName)}
      </AppText>
    </View>
    <View style={[styles.box, { backgroundColor: boxColor }]}>{children}</View>
  </View>
);

/** The part of the receipt that the guest shows at the counter. */
export const RestaurantSection = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const payment = useAppSelector(selectPaymentDetail);
  const name = useAppSelector(selectPaidOutletName);
  const address = useAppSelector(selectPaidOutletAddress);
  return (
    <Section
      sectionName={label('section_for_restaurant', 'this section is for the restaurant')}
      backColor={appColors.cgreen}
      boxColor={appColors.cF8FFFB}
    >
      <View style={styles.row}>
        <View style={styles.words}>
          <AppText size={12} color={appColors.c7c7f8b}>
            {setFirstCharacterCapital(label('paid_to', 'paid to'))}
          </AppText>
          <AppText type="engsemibold" color={appColors.c474b5c}>
            {name}
          </AppText>
          <AppText size={12} lineHeight={17} color={appColors.c7c7f8b}>
            {address}
          </AppText>
        </View>
        <View style={styles.circle}>
          <CheckMark size={15} color={appColors.cfff} />
        </View>
      </View>
      <View style={styles.row}>
        <AppText size={16} color={secondaryColor} style={styles.words}>
          {setFirstCharacterCapital(label('total_bill_amount', 'total bill amount'))}
        </AppText>
        <AppText size={16} type="engsemibold" isNumericValue color={secondaryColor}>
          {`${symbol}${payment?.total_amount ?? ''}`}
        </AppText>
      </View>
      <View>
        {!!payment?.verification_code && (
          <AppText size={16} type="engsemibold" color={appColors.c474b5c}>
            {`${setFirstCharacterCapital(label('confirmation_code', 'confirmation code'))}: ${payment.verification_code}`}
          </AppText>
        )}
        {!!payment?.paid_at && (
          <AppText size={12} color={appColors.c7c7f8b}>
            {`${setFirstCharacterCapital(label('paid_successfully_at', 'paid successfully at'))} ${formateDate(payment.paid_at)} `}
          </AppText>
        )}
      </View>
    </Section>
  );
};

/** The part of the receipt that is for the guest. */
export const ClientSection = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const payment = useAppSelector(selectPaymentDetail);
  const method = payment?.payment_method?.payment_method ?? '';
  const methodLabel = paymentMethodLabels[method];
  return (
    <Section
      sectionName={label('section_for_you', 'this section is for you')}
      backColor={secondaryColor}
      boxColor={appColors.cF9FCFF}
    >
      <View style={styles.row}>
        <View style={styles.words}>
          <AppText type="bold" color={appColors.c474b5c}>
            {setFirstCharacterCapital(label('you_paid', 'you paid'))}
          </AppText>
          {methodLabel && (
            <AppText size={12} color={appColors.c7c7f8b}>
              {`${label('via', 'via')} ${label(methodLabel, method)}`}
            </AppText>
          )}
        </View>
        <AppText type="bold" isNumericValue color={appColors.c474b5c}>
          {`${symbol}${payment?.amount ?? ''}`}
        </AppText>
      </View>
      {!!Number(payment?.discount_amount) && (
        <View style={styles.saved}>
          <Confetti />
          <AppText size={13} color={appColors.c474b5c} numberOfLines={1} adjustsFontSizeToFit>
            {`${setFirstCharacterCapital(label('you_saved', 'you saved'))} `}
            <AppText size={15} type="bold" color={appColors.c474b5c}>
              {`${symbol}${payment?.discount_amount}`}
            </AppText>
            {` ${label('with_this_transaction', 'with this transaction')}`}
          </AppText>
        </View>
      )}
    </Section>
  );
};

const styles = StyleSheet.create({
  band: { alignItems: 'center', padding: 10, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  box: {
    gap: 16,
    padding: 15,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: appColors.cdedede,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: appColors.cgreen,
  },
  saved: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 55,
    // Keeps the text clear of the confetti at both edges.
    paddingHorizontal: '11%',
    borderWidth: 5,
    borderColor: appColors.cEFF6FE,
    backgroundColor: appColors.cfff,
  },
});
