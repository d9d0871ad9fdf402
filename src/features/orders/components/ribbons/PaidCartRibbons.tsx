import { upperFirst } from 'es-toolkit/string/upperFirst';
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { openPhone } from '@/features/outlets/actions/contactLinks';
import { isRecent } from '@/features/payments/rules/timeouts';
import { useLabel } from '@/shell/label';
import { onEachMinute } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import { type Payment, selectPaidCartPayments } from '@/store/slices/ledgerState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { phoneOf } from '../../rules/phoneOf';
import { currencyOf } from '../../selectors/currencyOf';
import { CallIcon, PlacedIcon } from '../orderIcons';
import { Ribbon } from './Ribbon';

const PaidCartRibbon = ({ payment }: { payment: Payment }) => {
  const label = useLabel();
  const symbol = useAppSelector(currencyOf({ outlet_id: payment.outlet?.outlet_id }));
  const isRecentPayment = useSyncExternalStore(onEachMinute, () => isRecent(payment));
  // After an hour, or if the server refuses to create the order, only the outlet can help.
  const mustCallOutlet = payment.isOrderRefused || !isRecentPayment;
  const address = payment.outlet?.outlet_address;
  const text = mustCallOutlet
    ? label('paid_call_outlet', 'paid, but not ordered. Please call the outlet.')
    : label('paid_order_awaited', 'paid. Confirming your order.');
  // The amount can be missing, because a link may open the payment methods before the cart has a price.
  const sum = payment.amount === undefined ? '' : `${symbol}${payment.amount} `;
  const phone = phoneOf({ country_code: address?.country_code, number: address?.contact_number });
  return (
    <Ribbon picture={<PlacedIcon />} text={upperFirst(`${sum}${text}`)}>
      {mustCallOutlet && phone && (
        <AppTouchable
          isDimming
          aria-label={label('call_outlet', 'Call the outlet')}
          onPress={() => openPhone(phone)}
          style={styles.call}
        >
          <CallIcon size={20} fill={appColors.cfff} />
        </AppTouchable>
      )}
    </Ribbon>
  );
};

/** Shows carts that are paid for, but haven't become orders yet. */
export const PaidCartRibbons = () =>
  useAppSelector(selectPaidCartPayments, shallowEqual).map((payment) => (
    <View key={payment.id} style={styles.ribbon}>
      <PaidCartRibbon payment={payment} />
    </View>
  ));

const styles = StyleSheet.create({
  ribbon: { marginBottom: 12, pointerEvents: 'box-none' },
  call: { marginLeft: 12 },
});
