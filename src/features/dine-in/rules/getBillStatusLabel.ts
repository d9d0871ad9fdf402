import type { CustomerBillPayment } from '@/constants/records/table';
import { isBillPaymentFailed, isOrderRefunded, isOrderRefundInitiated } from '@/features/orders/rules/orderStatus';
import type { Label } from '@/shell/label';
import { appColors } from '@/ui/tokens/colors';

const stateOf = (bill: CustomerBillPayment) => {
  if (isBillPaymentFailed(bill)) return 'bill_payment_failed';
  if (isOrderRefunded(bill)) return 'bill_payment_refunded';
  return isOrderRefundInitiated(bill) ? 'bill_payment_refund_initiated' : 'bill_payment_success';
};

export const getBillStatusLabel = ({ billItem, label }: { billItem: CustomerBillPayment; label: Label }) => {
  const state = stateOf(billItem);
  return {
    label: label(state, state),
    backColor: state === 'bill_payment_success' ? appColors.cB4F8C8 : appColors.cFFAEBC,
  };
};
