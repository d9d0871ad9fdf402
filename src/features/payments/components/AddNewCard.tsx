import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { getPaymentCardByType } from './getPaymentCardByType';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { CardSvg } from './paymentIcons';
import { useOpenForm } from './useOpenForm';

/** The brands that nearly every gateway takes. */
export const CardBrands = () => (
  <View style={styles.brands}>
    {getPaymentCardByType('visa')}
    {getPaymentCardByType('mastercard')}
    {getPaymentCardByType('amex')}
  </View>
);

/** Leads to the form for a card that is not saved. */
export const AddNewCard = ({ isActive, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const open = useOpenForm('add-new-payment-card');
  return (
    <MethodRow
      picture={<CardSvg />}
      title={label('add_new_card')}
      description={label('save_and_pay')}
      isActive={isActive}
      disableMessage={disableMessage}
      onPress={open}
      marks={<CardBrands />}
    />
  );
};

const styles = StyleSheet.create({ brands: { flexDirection: 'row', gap: 8 } });
