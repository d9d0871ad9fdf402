import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs } from '@/store/slices/applicationState';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { InfoIcon } from './mode-tabs/InfoIcon';
import { ModeTabsOutletHeader } from './mode-tabs/ModeTabsOutletHeader';
import { OrderingModeButtonGrid } from './mode-tabs/OrderingModeButtonGrid';
import { useOffFlags } from './useOffFlags';

const stay = () => undefined;

/** Other ways to show an outlet's ordering modes. */
export const ModePiecesSample = () => {
  const { isSelectedDeliveryConfigIsOff, checkIsOutletClosed } = useOffFlags();
  const tabs = Object.values(useAppSelector(selectOrderingModeTabs));
  return (
    <ScreenFrame>
      <ModeTabsOutletHeader />
      <OrderingModeButtonGrid
        jumpTo={stay}
        isSelectedDeliveryConfigIsOff={isSelectedDeliveryConfigIsOff}
        checkIsOutletClosed={checkIsOutletClosed}
      />
      {tabs.map((tab) => (
        <InfoIcon key={tab.key} data={tab} isSelected={false} />
      ))}
    </ScreenFrame>
  );
};
