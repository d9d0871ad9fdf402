import { StyleSheet } from 'react-native';
import type { Amount } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { shareOf } from '../../rules/amounts';

/** The order amounts in the examples. */
const EARN_EXAMPLE = 300;
const SPEND_EXAMPLE = 800;

const Example = (props: AppTextProps) => (
  <AppText size={12} lineHeight={19} color={appColors.crgba062} style={styles.example} {...props} />
);
const Bold = (props: AppTextProps) => <AppText size={12} type="bold" color={appColors.crgba087} {...props} />;

/** For example, "5% cashback on orders". */
export const EarnRate = (props: AppTextProps) => {
  const label = useLabel();
  const percentage = useAppSelector((state) => state.applicationState.earningPercentage);
  return (
    <AppText color={appColors.crgba087} {...props}>
      {`${percentage}% ${label('cashback_on_orders', 'cashback on orders')}`}
    </AppText>
  );
};

/** Explains how much cashback an order of 300 earns, and how long it is valid. */
export const EarnExample = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const percentage = useAppSelector((state) => state.applicationState.earningPercentage);
  const days = useAppSelector((state) => state.applicationState.rewardPointsExpirationDuration);
  return (
    <Example>
      {`${label('so_if_you_purchase_items_worth', 'so, if you purchase items worth')} `}
      <Bold>{`${symbol}${EARN_EXAMPLE}, `}</Bold>
      {`${label('you_earn', 'you earn')} `}
      <Bold>{`${symbol}${shareOf(EARN_EXAMPLE, percentage)} `}</Bold>
      {!!days && (
        <>
          {`${label('valid_for', 'valid for')} `}
          <Bold>{`${days} ${label('days', 'days')} `}</Bold>
        </>
      )}
      {label('in_total', 'in total')}
    </Example>
  );
};

interface SpendProps extends AppTextProps {
  percentage: Amount;
}

/** For example, "20% of the order value". */
export const SpendRate = ({ percentage, ...text }: SpendProps) => {
  const label = useLabel();
  return (
    <AppText color={appColors.crgba087} {...text}>
      {`${percentage}% ${label('of_order_value', 'of the order value')}`}
    </AppText>
  );
};

/** Shows how much of an order of 800 the guest can pay with cashback. */
export const SpendExample = ({ percentage }: SpendProps) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  return (
    <Example>
      {label('for_instance_note', "For instance, if you've add items worth")}
      <Bold>{` ${symbol}${SPEND_EXAMPLE}, `}</Bold>
      {`${label('you_can_use', 'you can use')} `}
      <Bold>{`${symbol}${shareOf(SPEND_EXAMPLE, percentage)} `}</Bold>
      {label('from_your_available_balance', 'from your available cashback balance.')}
    </Example>
  );
};

const styles = StyleSheet.create({ example: { lineHeight: 19 } });
