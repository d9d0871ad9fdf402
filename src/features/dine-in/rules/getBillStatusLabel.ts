import type { CustomerBillPayment } from '@/constants/records/table';
import { isBillPaymentFailed, isOrderRefunded, isOrderRefundInitiated } from '@/features/orders/rules/orderStatus';
import type { Label } from '@/shell/label';
import { appColors } from '@/ui/tokens/colors';

export const getBillStatusLabel = ({ billItem, label }: { billItem: CustomerBillPayment; label: Label }) => {
  const state = isBillPaymentFailed(billItem)
    ? 'bill_payment_failed'
    : isOrderRefunded(billItem)
      ? 'bill_payment_refunded'
      : isOrderRefundInitiated(billItem)
        ? 'bill_payment_refund_initiated'
        : 'bill_payment_success';
  return {
    label: label(state, state),
    backColor: state === 'bill_payment_success' ? appColors.cB4F8C8 : appColors.cFFAEBC,
  };
};
