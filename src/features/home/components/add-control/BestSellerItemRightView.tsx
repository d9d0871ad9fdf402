import { useEffect, useEffectEvent } from 'react';
import type { MenuItemView } from '@/constants/records/menuViews';
import { AddedBadge } from '@/features/menu/components/add-control/AddedBadge';
import { AvailabilityBox } from '@/features/menu/components/add-control/AvailabilityBox';
import { useAddControl } from '@/features/menu/components/add-control/useAddControl';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { PlusSize12Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BestSellerQuantityDisableView, BestSellerUpdateQuantityView, smallBox } from './steppers';
import { TintedBox } from './TintedBox';

interface BestSellerItemRightViewProps {
  foodItem: MenuItemView;
  /** Called whenever the quantity changes. */
  setbuttonExpanded?: (isInCart: boolean) => void;
}

/** The add control in the corner of a best seller's card. */
export const BestSellerItemRightView = ({ foodItem, setbuttonExpanded }: BestSellerItemRightViewProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const control = useAddControl({ foodItem, kind: 'bestSeller' });
  const { quantity } = control;

  const notifyCard = useEffectEvent(() => setbuttonExpanded?.(quantity > 0));
  useEffect(() => {
    notifyCard();
  }, [quantity]);

  switch (control.state) {
    case 'availability':
      return (
        <TintedBox style={smallBox}>
          <AvailabilityBox foodItem={foodItem} color={brandColor} style={smallBox} />
        </TintedBox>
      );
    case 'stepper':
      return <BestSellerUpdateQuantityView quantity={quantity} onQuantityUpdate={control.onQuantityUpdate} />;
    case 'closed stepper':
      return (
        <AppTouchable hitSlop={6} onPress={control.onPressClosedStepper}>
          <BestSellerQuantityDisableView quantity={quantity} />
        </AppTouchable>
      );
    case 'added':
      return <AddedBadge isGrey={control.isClosed} />;
    case 'add':
      return (
        <AppTouchable isDimming hitSlop={8} aria-label={control.addLabel} onPress={control.onPressAdd}>
          <TintedBox style={{ ...smallBox, width: 34 }}>
            <PlusSize12Svg fill={brandColor} />
          </TintedBox>
        </AppTouchable>
      );
  }
};
