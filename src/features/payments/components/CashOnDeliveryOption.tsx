import { useState } from 'react';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectModeToOrderIn } from '@/store/slices/applicationState';
import { selectIsOrderDetailLoading } from '@/store/slices/orderState';
import { selectPaymentOptions, selectSelectedPaymentOption } from '@/store/slices/paymentState';
import { AppButton } from '@/ui/shapes/AppButton';
import { createOrder } from '../actions/createOrder';
import { setSelectedPaymentOption } from '../actions/setSelectedPaymentOption';
import { showPlacedOrder } from '../actions/showPlacedOrder';
import { methodIdOf } from '../rules/methodIdOf';
import { MethodRow, type OptionRowProps } from './MethodRow';
import { CashSvg } from './paymentIcons';
import { SelectedOptionMark } from './SelectedOptionMark';

/** Title, description and button by the kind of ordering mode. */
const texts: { [modeKind: string]: [string, string, string] } = {
  fine_dine: ['fine_dine_cash', 'fine_dine_cash_description', 'fine_dine_cash_btn'],
  qsr: ['qsr_cash', 'qsr_cash_description', 'qsr_cash_btn'],
  self_serve: ['self_service_cash', 'self_service_cash_description', 'self_service_cash_btn'],
  delivery: ['delivery_cash', 'delivery_cash_description', 'delivery_cash_btn'],
  takeaway: ['takeaway_cash', 'takeaway_cash_description', 'takeaway_cash_btn'],
};
const otherTexts: [string, string, string] = ['cash', 'pay_cash_on_delivery', 'pay_using_cash'];

/** Pays at the door, at the counter or after the meal: the order is placed at once. */
export const CashOnDeliveryOption = ({ optionItem, isActive = false, disableMessage }: OptionRowProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [isBusy, setIsBusy] = useState(false);
  const mode = useAppSelector(selectModeToOrderIn);
  const isOrderLoading = useAppSelector(selectIsOrderDetailLoading);
  const methodId = methodIdOf(useAppSelector(selectPaymentOptions), optionItem.option_name, optionItem.payment_method);
  const isSelected = useAppSelector(selectSelectedPaymentOption) === methodId && !!methodId;
  const [title, description, button] = texts[mode?.restaurantOrderingMode ?? ''] ?? otherTexts;

  const placeOrder = async () => {
    if (isBusy || !methodId) return;
    setIsBusy(true);
    try {
      await dispatch(createOrder({ paymentMethodId: methodId }));
      dispatch(showPlacedOrder(mode?.restaurantOrderingMode));
    } catch {
      // The guest has been told.
    } finally {
      setIsBusy(false);
    }
  };

  return (
    <MethodRow
      picture={<CashSvg />}
      title={label(title, title)}
      isCapitalised
      description={isActive ? label(description, description) : disableMessage}
      isActive={isActive}
      isSelected={isSelected}
      onPress={() =>
        dispatch(setSelectedPaymentOption({ paymentMethodId: methodId, payment_type: optionItem.payment_method }))
      }
      end={isActive && <SelectedOptionMark isVisible={isSelected} />}
    >
      {isSelected && (
        <AppButton
          title={label(button, button)}
          disabled={isBusy || isOrderLoading || !isActive}
          showLoader={isOrderLoading}
          onPress={() => void placeOrder()}
        />
      )}
    </MethodRow>
  );
};
