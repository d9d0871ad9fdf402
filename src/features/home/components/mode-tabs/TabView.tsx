import { StyleSheet, View } from 'react-native';
import type { OrderingModeKey, OrderingModeTab } from '@/constants/records/outlet';
import { checkIsOrderingModeOff } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs } from '@/store/slices/applicationState';
import { loader } from '@/ui/loaders/loader';
import { EvenTexts } from '@/ui/text/EvenTexts';
import { dimensions } from '@/ui/tokens/dimensions';
import { selectIsFindingOutlet } from '../../selectors/selectIsFindingOutlet';
import { useClosedFlags } from '../useClosedFlags';
import { ActiveModeTabIndicator } from './ActiveModeTabIndicator';
import { TabItem } from './TabItem';
import { nameWidthOf, TAB_GAP, tabShape, tabWidthOf } from './tabShape';

const ModeTabsSkeleton = loader(dimensions.fullWidth, 45, [
  { x: 15, y: 0, width: dimensions.fullWidth - 30, height: 45, radius: 9 },
]);

interface TabViewProps {
  /** The selected mode, or the one that the guest has just pressed. */
  activeTabName: OrderingModeKey | null;
  onPressTab: (tab: OrderingModeTab) => void;
  onSlideEnd: () => void;
}

/** The outlet's ordering modes. Hidden if there is only one, if all of them are off, or if the outlet is closed. */
export const TabView = ({ activeTabName, onPressTab, onSlideEnd }: TabViewProps) => {
  const now = useNow();
  const tabs = Object.values(useAppSelector(selectOrderingModeTabs));
  const isLoading = useAppSelector(selectIsFindingOutlet);
  const { checkIsOutletClosed } = useClosedFlags();
  if (isLoading) {
    return (
      <View style={styles.skeleton}>
        <ModeTabsSkeleton />
      </View>
    );
  }

  const isOff = (tab: OrderingModeTab) => checkIsOrderingModeOff({ orderingModeData: tab }, now);
  const enabledTabsCount = tabs.filter((tab) => !isOff(tab)).length;
  if (checkIsOutletClosed || tabs.length < 2 || enabledTabsCount === 0) return null;

  const index = tabs.findIndex(({ key }) => key === activeTabName);
  const active = tabs[index];
  const tabWidth = tabWidthOf(tabs.length);
  return (
    <View role="tablist" style={styles.row}>
      <EvenTexts
        {...tabShape.letters}
        size={16}
        texts={tabs.map(({ label }) => label)}
        maxWidth={nameWidthOf(tabWidth, enabledTabsCount < tabs.length)}
      >
        {(look) => (
          <>
            {tabs.map((tab) => (
              <TabItem
                key={tab.key}
                tab={tab}
                isOff={isOff(tab)}
                isSelected={tab === active}
                onPressTab={onPressTab}
                tabWidth={tabWidth}
                look={look}
              />
            ))}
            {active && (
              <ActiveModeTabIndicator
                index={index}
                text={active.label || active.key}
                isOff={isOff(active)}
                isOnlyChoice={enabledTabsCount === 1}
                tabWidth={tabWidth}
                look={look}
                onSlideEnd={onSlideEnd}
              />
            )}
          </>
        )}
      </EvenTexts>
    </View>
  );
};

const styles = StyleSheet.create({
  skeleton: { marginBottom: 18 },
  row: {
    flexDirection: 'row',
    gap: TAB_GAP,
    marginHorizontal: 16,
    marginBottom: 16,
    borderRadius: 8,
    overflow: 'hidden',
  },
});
