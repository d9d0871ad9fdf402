import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderRecord } from '@/constants/records/order';
import { type Label, useLabel } from '@/shell/label';
import { useAppDispatch } from '@/store/hooks';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { openOrder } from '../../actions/openOrder';
import { type LiveStage, liveStageOf, stageText } from '../../rules/orderStage';
import { OnTheWayIcon, PlacedIcon, PreparingIcon, ReadyForPickUpIcon } from '../orderIcons';
import { Ribbon } from './Ribbon';

/** If the restaurant has no text for a stage, returns the text's key instead. */
const getRibbonStatusLabel = (order: OrderRecord, label: Label) => {
  const stage = liveStageOf(order);
  if (stage === 'onTheWay') return label('food_on_the_way', 'Food on the way');
  return stageText(order, stage, (key) => label(key, key));
};

const pictures: Record<LiveStage, typeof PlacedIcon> = {
  placed: PlacedIcon,
  accepted: PreparingIcon,
  ready: PreparingIcon,
  riderReached: PreparingIcon,
  onTheWay: OnTheWayIcon,
};

const renderRibbonStatusImage = (order: OrderRecord) => {
  const stage = liveStageOf(order);
  const Picture = stage === 'ready' && order.ordering_mode?.tab === PICK_UP_MODE ? ReadyForPickUpIcon : pictures[stage];
  return <Picture />;
};

/** Shows the stage of a live order. The arrow opens the order. */
export const OrderStatusRibbon = ({ order }: { order: OrderRecord }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const [isOpening, setIsOpening] = useState(false);

  const onViewOrderPress = async () => {
    setIsOpening(true);
    await dispatch(openOrder(order, { isGoBack: false }));
    setIsOpening(false);
  };

  return (
    <Ribbon picture={renderRibbonStatusImage(order)} text={getRibbonStatusLabel(order, label)}>
      <AppTouchable
        isDimming
        isBusy={isOpening}
        aria-label={label('view_order', 'View order')}
        onPress={() => void onViewOrderPress()}
      >
        {isOpening ? (
          <ActivityIndicator size={12} color={appColors.cfff} />
        ) : (
          <ForwardArrowSvg fill={appColors.cfff} width={8} height={12} />
        )}
      </AppTouchable>
    </Ribbon>
  );
};
