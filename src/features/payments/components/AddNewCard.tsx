import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { getPaymentCardByType } from './getPaymentCardByType';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { CardSvg } from './paymentIcons';
import { useOpenForm } from './useOpenForm';

/** Logos of common card brands. The gateway may accept others. */
export const CardBrands = () => (
  <View style={styles.brands}>
    {getPaymentCardByType('visa')}
    {getPaymentCardByType('mastercard')}
    {getPaymentCardByType('amex')}
  </View>
);

/** Opens the form for a new card. */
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
