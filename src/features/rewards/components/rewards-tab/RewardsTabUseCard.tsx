import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import {
  selectOrderingModeTabs,
  selectOutletId,
  selectSelectedModeKey,
  selectSelectedOrderingMode,
} from '@/store/slices/applicationState';
import { MessageCards } from '@/ui/icons/icons';
import { appColors } from '@/ui/tokens/colors';
import {
  checkIsAllOrderingModesHasSamePercentageCashBack,
  getActiveModeName,
  getCaseBackForOrderingMode,
} from '../../rules/rewardsTabPercentage';
import { OrderingModesView } from '../loyalty/OrderingModesView';
import { CardTitle, ProgrammeCard } from '../loyalty/ProgrammeCard';
import { SpendExample, SpendRate } from '../loyalty/programmeTexts';

interface RewardsTabUseCardProps {
  /** The `id` of an ordering mode, which is also its position among the modes. */
  activeMode?: number;
  setActiveMode: (id: number | undefined) => void;
}

/**
 * Explains how much of an order can be paid with cashback. Guests can also select ordering modes without cashback,
 * which hides the card.
 */
export const RewardsTabUseCard = ({ activeMode: activeId, setActiveMode: setActiveId }: RewardsTabUseCardProps) => {
  const label = useLabel();
  const tabsByKey = useAppSelector(selectOrderingModeTabs);
  const selectedDeliveryConfig = useAppSelector(selectSelectedModeKey);
  const selectedId = useAppSelector(selectSelectedOrderingMode)?.id;
  const outletId = useAppSelector(selectOutletId);
  const percentages = useAppSelector((state) => state.applicationState.orderingModeWiseRedeemptionPercentage);
  // When the guest switches the ordering mode or outlet of the whole app, this card shows the new mode, too.
  useEffect(() => setActiveId(selectedId), [selectedId, outletId, setActiveId]);

  const allTabs = Object.values(tabsByKey);
  const activeTab = allTabs.find(({ id }) => id === activeId);
  const shownKey = getActiveModeName({
    activeOrderingModesAsKeyValues: tabsByKey,
    selectedDeliveryConfig: activeTab?.internalName ?? selectedDeliveryConfig,
  });
  const percentage = getCaseBackForOrderingMode({
    orderingModeWiseRedeemptionPercentage: percentages,
    orderingModeId: shownKey && tabsByKey[shownKey]?.orderingModeId,
  });
  if (!Number(percentage)) return null;

  const listedTabs = allTabs.filter(({ isStatic }) => !isStatic);
  const isSameEverywhere = checkIsAllOrderingModesHasSamePercentageCashBack({
    tabsAsArray: listedTabs,
    orderingModeWiseRedeemptionPercentage: percentages,
    activeOrderingModesAsKeyValues: tabsByKey,
    selectedDeliveryConfig,
  });
  return (
    <View style={styles.section}>
      <CardTitle Icon={MessageCards}>{label('use_cashback_balance', 'Use cashback balance')}</CardTitle>
      <ProgrammeCard>
        {listedTabs.length > 1 && !isSameEverywhere && (
          <OrderingModesView
            modes={listedTabs}
            activeMode={activeTab}
            onPress={({ id }) => setActiveId(id)}
            pointerIndex={activeId ?? 0}
          />
        )}
        <SpendRate percentage={percentage} type="bold" />
        <View style={styles.divider} />
        <SpendExample percentage={percentage} />
      </ProgrammeCard>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 10 },
  divider: { height: 1, backgroundColor: appColors.ce7e7e7 },
});
