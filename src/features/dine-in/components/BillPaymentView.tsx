import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { fetchBillPaymentOffers } from '../actions/fetchBillPaymentOffers';
import { selectBillOffer } from '../selectors/selectBillFigures';
import { TermsIcon } from './receipt/TermsIcon';
import { BillInputView } from './bill/BillInputView';
import {
  BillCashbackNote,
  BillPaymentOutletView,
  BillSavingsBanner,
  ConvenienceFeeView,
  DiscountView,
  PromoCodeView,
} from './bill/BillParts';

const TermsSection = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const hasTerms = useAppSelector((state) => Boolean(selectBillOffer(state).terms_and_conditions));
  if (!hasTerms) return null;
  return (
    <AppTouchable
      role="link"
      isDimming
      hitSlop={0}
      onPress={() => navigation.navigate('bill-payment-terms')}
      style={styles.terms}
    >
      <TermsIcon size={22} color={appColors.c7c7f8b} />
      <AppText color={appColors.c293142} style={styles.words}>
        {setFirstCharacterCapital(label('terms_and_condition', 'terms and conditions'))}
      </AppText>
      <ForwardArrowSvg fill={appColors.c00a03e} />
    </AppTouchable>
  );
};

/** The form where guests type the amount of the restaurant's bill and see what they will pay. */
export const BillPaymentView = ({ doNotshowsHeader = false }: { doNotshowsHeader?: boolean }) => {
  const dispatch = useAppDispatch();
  // The offer may have ended since it was loaded. The guest would then pay more than the form shows.
  useFocusEffect(useCallback(() => void dispatch(fetchBillPaymentOffers()), [dispatch]));
  return (
    <View style={styles.form}>
      {!doNotshowsHeader && <BillPaymentOutletView />}
      <BillInputView />
      <DiscountView />
      <BillSavingsBanner />
      <ConvenienceFeeView />
      <BillCashbackNote />
      <PromoCodeView />
      <TermsSection />
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 20, padding: 16 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  words: { flex: 1 },
});
