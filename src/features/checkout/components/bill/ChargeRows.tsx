import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { useLabel } from '@/shell/label';
import { AmountText, BillRow } from '@/ui/items/BillRow';
import { useCurrency } from '@/ui/items/currency';
import { AppText } from '@/ui/text/AppText';
import { capitalize } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import {
  type BillToBreakDown,
  convenienceOf,
  deliveryFees,
  deliveryOf,
  deliveryTaxOf,
  type NetCharge,
  packagingOf,
} from '../../rules/chargeRows';

/** Hidden if the charge is 0, unless a discount has made it free. */
const ChargeView = ({ name, charge, struckSize = 12 }: { name: string; charge?: NetCharge; struckSize?: number }) => {
  const label = useLabel();
  if (!charge || (charge.amount === 0 && charge.struck === undefined)) return null;
  return (
    <BillRow name={name}>
      {charge.isClubPrice && <ClubLogo size={15} />}
      {charge.amount > 0 ? (
        <AmountText amount={charge.amount} />
      ) : (
        <AppText type="engsemibold" color={appColors.c00a03e}>
          {label('free', 'FREE')}
        </AppText>
      )}
      {charge.struck !== undefined && <AmountText isStruck size={struckSize} amount={charge.struck} />}
    </BillRow>
  );
};

const Note = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.note}>
    <AppText size={12} color={appColors.crgba087}>
      {title}
    </AppText>
    <AppText lineHeight={19} color={appColors.c7c7f8b} style={styles.small}>
      {text}
    </AppText>
  </View>
);

const DeliveryChargeRows = ({ bill }: { bill: BillToBreakDown }) => {
  const label = useLabel();
  const symbol = useCurrency();
  const money = (amount: number) => symbol + numberFixed(amount);
  const delivery = deliveryOf(bill);
  const fees = deliveryFees(bill);
  const { cartExtraDeliveryCharge: distanceFee, outletCustomerAddressDistance: distance } = bill.charges;
  if (!delivery) return null;
  return (
    <>
      <ChargeView name={capitalize(label('delivery_charge', 'Delivery charge'))} charge={delivery} struckSize={14} />
      {fees && (
        <Note
          title={fees.isDiscounted ? label('discounted_fee', 'Discounted fee') : label('standered_fee', 'Standard fee')}
          text={
            `${money(fees.below)} ${label('on_orders_till', 'on orders up to')} ${money(fees.threshold)} & ` +
            `${money(fees.above)} ${label('on_orders_above', 'on orders above')} ${money(fees.threshold)}.`
          }
        />
      )}
      {!!distanceFee && (
        <Note
          title={label('distance_fee', 'Distance fee')}
          text={
            `${label('additional', 'Additional')} ${money(distanceFee)} ${label('applied', 'applied')} | ` +
            `${capitalize(label('distance', 'distance'))}: ${numberFixed(distance)} ${label('km', 'km').toUpperCase()}.`
          }
        />
      )}
    </>
  );
};

const plain = (amount = 0): NetCharge => ({ amount, isClubPrice: false });

export const ChargeRows = ({ bill }: { bill: BillToBreakDown }) => {
  const label = useLabel();
  const { charges } = bill;
  const deliveryTax = `${capitalize(label('delivery_charge', 'Delivery charge'))} ${label('gst', 'gst').toUpperCase()}`;
  return (
    <View style={styles.rows}>
      <ChargeView name={label('cgst', 'CGST').toUpperCase()} charge={plain(charges.cgst)} />
      <ChargeView name={label('sgst', 'SGST').toUpperCase()} charge={plain(charges.sgst)} />
      <ChargeView name={capitalize(label('convenience_charges', 'Convenience charges'))} charge={convenienceOf(bill)} />
      <ChargeView name={capitalize(label('packaging', 'Packaging'))} charge={packagingOf(bill)} />
      <DeliveryChargeRows bill={bill} />
      <ChargeView name={deliveryTax} charge={plain(deliveryTaxOf(bill))} />
      <View style={styles.total}>
        <BillRow name={label('total', 'Total')}>
          <AmountText amount={charges.totalChargesToShow ?? 0} />
        </BillRow>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: 14 },
  note: { gap: 2, marginTop: -6 },
  small: { lineHeight: 19 },
  total: { paddingTop: 14, borderTopWidth: 1, borderTopColor: appColors.ce9e8e6 },
});
