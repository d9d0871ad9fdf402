import { View } from 'react-native';
import { useGoBack } from '@/shell/useGoBack';
import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs } from '@/store/slices/applicationState';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { InfoIcon } from './mode-tabs/InfoIcon';
import { ModeTabsOutletHeader } from './mode-tabs/ModeTabsOutletHeader';
import { OrderingModeButtonGrid } from './mode-tabs/OrderingModeButtonGrid';
import { useClosedFlags } from './useClosedFlags';

const stay = () => undefined;

/** Shows developers the ordering-mode views that home doesn't use. */
export const OrderingModesSample = () => {
  const goBack = useGoBack();
  const { isSelectedDeliveryConfigIsOff, checkIsOutletClosed } = useClosedFlags();
  const tabs = Object.values(useAppSelector(selectOrderingModeTabs));
  return (
    <ScreenFrame header={<DrawerScreensHeader title="Ordering modes" onBack={goBack} />}>
      <ModeTabsOutletHeader />
      <OrderingModeButtonGrid
        jumpTo={stay}
        isSelectedDeliveryConfigIsOff={isSelectedDeliveryConfigIsOff}
        checkIsOutletClosed={checkIsOutletClosed}
      />
      {tabs.map((tab) => (
        <View
          key={tab.key}
          style={{ flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 8 }}
        >
          <AppText>{tab.label}</AppText>
          <InfoIcon data={tab} isSelected={false} />
        </View>
      ))}
    </ScreenFrame>
  );
};
