import { useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { numberFixed } from '@/constants/formats';
import { useServiceState } from '@/features/menu/components/useServiceState';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setMOVView } from '@/store/setters/application';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectChargesAndAmount } from '@/store/slices/cartState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { ArrowIcon } from '@/ui/icons/billIcons';
import { PressGuard } from '@/ui/layout/PressGuard';
import { FooterButton } from '@/ui/shapes/FooterButton';
import { appColors } from '@/ui/tokens/colors';
import { navigateToPaymentOptions, processPlaceOrder } from '../../actions/pressCheckout';
import {
  canCheckOut,
  type CheckoutSituation,
  isPaidOnline,
  minimumOrderNotice,
  minimumOrderOf,
  missingChoice,
} from '../../rules/checkout';
import { readSituation } from '../../selectors/readSituation';

/** Tells `MOVBanner`, which is above the button, whether the cart is below the outlet's minimum order. */
const useUpdateMinimumBanner = (situation: CheckoutSituation) => {
  const dispatch = useAppDispatch();
  const notice = minimumOrderNotice(situation);
  const minimum = minimumOrderOf(situation) ?? '';
  useEffect(() => {
    if (notice !== 'keep') dispatch(setMOVView({ show: notice === 'show', MOVvalue: minimum }));
  }, [dispatch, notice, minimum]);
};

interface CheckoutButtonProps {
  title: string;
  isBusy?: boolean;
  disabled?: boolean;
  press: () => AppThunk<Promise<void>>;
}

/** Grey while the guest can't order yet. It can still be pressed, so that an alert can say why. */
const CheckoutButton = ({ title, isBusy = false, disabled, press }: CheckoutButtonProps) => {
  const dispatch = useAppDispatch();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const situation = { ...useAppSelector(readSituation, shallowEqual), service: useServiceState() };
  const [isPressed, setIsPressed] = useState(false);
  const { netTotal } = situation.cart.chargesAndAmount;
  useUpdateMinimumBanner(situation);

  const onPress = async () => {
    setIsPressed(true);
    await dispatch(press()).finally(() => setIsPressed(false));
  };

  if (missingChoice(situation)) return null;
  return (
    <PressGuard>
      <FooterButton
        title={title}
        amount={netTotal === undefined ? undefined : symbol + numberFixed(netTotal)}
        color={canCheckOut(situation) ? brandColor : appColors.cgray}
        right={<ArrowIcon />}
        isBusy={isBusy || isPressed}
        disabled={disabled}
        onPress={() => void onPress()}
      />
    </PressGuard>
  );
};

export const MakePaymentButton = () => {
  const label = useLabel();
  const busyKey = useAppSelector(selectBusyKey);
  const isShown = useAppSelector((state) => isPaidOnline(selectChargesAndAmount(state)));
  if (!isShown) return null;
  return (
    <CheckoutButton
      title={label('makepayment', 'Make payment')}
      isBusy={busyKey === 'update-delivery-address'}
      disabled={Boolean(busyKey)}
      press={navigateToPaymentOptions}
    />
  );
};

export const PlaceOrderButton = () => {
  const label = useLabel();
  const isShown = useAppSelector((state) => !isPaidOnline(selectChargesAndAmount(state)));
  if (!isShown) return null;
  return <CheckoutButton title={label('place_order', 'place order')} press={processPlaceOrder} />;
};
