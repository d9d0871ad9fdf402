import { useNavigation } from '@react-navigation/native';
import { useLabel } from '@/shell/label';
import { MenuItem } from './MenuItem';

/** Links to the pages that need a login. */
export const AccountItems = () => {
  const navigation = useNavigation();
  const label = useLabel();
  return (
    <>
      <MenuItem
        kind="orders"
        title={label('past_order', 'Past orders')}
        subtitle={label('pastOrderDesc', 'See record of past orders')}
        onPress={() => navigation.navigate('past-orders-screen')}
      />
      <MenuItem
        kind="bills"
        title={label('pastBillPayments', 'Past bill payments')}
        subtitle={label('pastBillsDesc', 'See record of past bill payments')}
        onPress={() => navigation.navigate('past-bill-payments')}
      />
      <MenuItem
        kind="addresses"
        title={label('manage_address', 'Manage addresses')}
        subtitle={label('manage_address_desc', 'See and edit the record of all saved addresses')}
        onPress={() => navigation.navigate('manage-address-screen')}
      />
      <MenuItem
        kind="payments"
        title={label('manage_saved_payment', 'Manage saved payment methods')}
        subtitle={label('see_and_edit_saved_payment_methods', 'See and edit saved payment methods')}
        onPress={() => navigation.navigate('manage-payment-screen')}
      />
    </>
  );
};
