import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectModeToOrderIn } from '@/store/slices/applicationState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { AppButton } from '@/ui/shapes/AppButton';
import { orderCart } from '../actions/createOrder';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { CashSvg } from './paymentIcons';
import { useMethodChoice } from './useMethodChoice';
import { usePay } from './usePay';

/** Label keys of the title, the description and the button, by ordering mode. */
const labelKeys: { [modeKind: string]: [string, string, string] } = {
  fine_dine: ['fine_dine_cash', 'fine_dine_cash_description', 'fine_dine_cash_btn'],
  qsr: ['qsr_cash', 'qsr_cash_description', 'qsr_cash_btn'],
  self_serve: ['self_service_cash', 'self_service_cash_description', 'self_service_cash_btn'],
  delivery: ['delivery_cash', 'delivery_cash_description', 'delivery_cash_btn'],
  takeaway: ['takeaway_cash', 'takeaway_cash_description', 'takeaway_cash_btn'],
};
const otherLabelKeys: [string, string, string] = ['cash', 'pay_cash_on_delivery', 'pay_using_cash'];

/** Places the order without an online payment. In some modes, guests pay at the counter or after the meal. */
export const CashOnDeliveryOption = ({ optionItem, isActive, disableMessage }: OptionRowProps) => {
  const label = useLabel();
  const { isPaying, pay } = usePay();
  const mode = useAppSelector(selectModeToOrderIn);
  const isOrderLoading = useAppSelector(selectIsOrderDetailLoading);
  const { methodId, isSelected, choose } = useMethodChoice(optionItem.option_name, optionItem.payment_method);
  const [titleKey, descriptionKey, buttonKey] = labelKeys[mode?.restaurantOrderingMode ?? ''] ?? otherLabelKeys;

  return (
    <MethodRow
      picture={<CashSvg />}
      title={label(titleKey, titleKey)}
      isCapitalised
      description={label(descriptionKey, descriptionKey)}
      isActive={isActive}
      disableMessage={disableMessage}
      isSelected={isSelected}
      onPress={choose}
    >
      {isSelected && (
        <AppButton
          title={label(buttonKey, buttonKey)}
          disabled={isPaying || isOrderLoading || !isActive}
          showLoader={isOrderLoading}
          onPress={() => void pay(orderCart({ paymentMethodId: methodId }))}
        />
      )}
    </MethodRow>
  );
};
