import { StyleSheet, View } from 'react-native';
import type { OrderingModeKey, OrderingModeTab } from '@/constants/records/outlet';
import { checkIsOrderingModeOff } from '@/features/outlets/rules/checkIsOff';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import { loader } from '@/ui/loaders/loader';
import { dimensions } from '@/ui/tokens/dimensions';
import { selectIsFindingOutlet } from '../../rules/selectIsFindingOutlet';
import { useOffFlags } from '../useOffFlags';
import { ActiveModeTabIndicator } from './ActiveModeTabIndicator';
import { TabItem } from './TabItem';
import { TAB_GAP, tabWidthOf } from './tabShape';

const ModeTabsSkeleton = loader(dimensions.fullWidth, 45, [[15, 0, dimensions.fullWidth - 30, 45, 9]]);

interface TabViewProps {
  /** The mode that the guest has just pressed. */
  activeTabName: OrderingModeKey | null;
  onPressTab: (tab: OrderingModeTab) => void;
  onSlideEnd: () => void;
}

/** The ways to have one's food from this outlet. A single one needs no row. */
export const TabView = ({ activeTabName, onPressTab, onSlideEnd }: TabViewProps) => {
  const now = useNow();
  const tabs = useAppSelector(selectOrderingModeTabs);
  const selected = useAppSelector(selectSelectedModeKey);
  const isLoading = useAppSelector(selectIsFindingOutlet);
  const { checkIsOutletClosed } = useOffFlags();
  if (isLoading) {
    return (
      <View style={styles.skeleton}>
        <ModeTabsSkeleton />
      </View>
    );
  }

  const routes = Object.keys(tabs) as OrderingModeKey[];
  const isOff = (key: OrderingModeKey) => checkIsOrderingModeOff({ orderingModeData: tabs[key] }, now);
  const enabledTabsCount = routes.filter((key) => !isOff(key)).length;
  if (checkIsOutletClosed || routes.length < 2 || enabledTabsCount === 0) return null;

  const active = activeTabName ?? selected;
  const tabWidth = tabWidthOf(routes.length);
  return (
    <View role="tablist" style={styles.row}>
      {routes.map((key) => (
        <TabItem
          key={key}
          tab={tabs[key]}
          isOff={isOff(key)}
          isSelected={key === active}
          onPressTab={onPressTab}
          tabWidth={tabWidth}
        />
      ))}
      {routes.includes(active) && (
        <ActiveModeTabIndicator
          place={routes.indexOf(active)}
          text={tabs[active]?.label || active}
          isOff={isOff(active)}
          isOnlyChoice={enabledTabsCount === 1}
          tabWidth={tabWidth}
          onSlideEnd={onSlideEnd}
        />
      )}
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
