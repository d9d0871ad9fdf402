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
import { UseExample, UseRate } from '../loyalty/programmeTexts';

interface RewardsTabUseCardProps {
  /** The `id` of an ordering mode, which is also its position. */
  activeMode?: number;
  setActiveMode: (id: number | undefined) => void;
}

/**
 * Explains how much of an order cashback can pay. Guests can also select ordering modes without cashback, which hides
 * the card.
 */
export const RewardsTabUseCard = ({ activeMode, setActiveMode }: RewardsTabUseCardProps) => {
  const label = useLabel();
  const activeOrderingModesAsKeyValues = useAppSelector(selectOrderingModeTabs);
  const selectedDeliveryConfig = useAppSelector(selectSelectedModeKey);
  const selectedId = useAppSelector(selectSelectedOrderingMode)?.id;
  const outletId = useAppSelector(selectOutletId);
  const orderingModeWiseRedeemptionPercentage = useAppSelector(
    (state) => state.applicationState.orderingModeWiseRedeemptionPercentage,
  );
  useEffect(() => setActiveMode(selectedId), [selectedId, outletId, setActiveMode]);

  const tabs = Object.values(activeOrderingModesAsKeyValues);
  const activeTab = tabs.find(({ id }) => id === activeMode);
  const shownKey = getActiveModeName({
    activeOrderingModesAsKeyValues,
    selectedDeliveryConfig: activeTab?.internalName ?? selectedDeliveryConfig,
  });
  const percentage = getCaseBackForOrderingMode({
    orderingModeWiseRedeemptionPercentage,
    orderingModeId: shownKey && activeOrderingModesAsKeyValues[shownKey]?.orderingModeId,
  });
  if (!Number(percentage)) return null;

  const tabsAsArray = tabs.filter(({ isStatic }) => !isStatic);
  const isSameEverywhere = checkIsAllOrderingModesHasSamePercentageCashBack({
    tabsAsArray,
    orderingModeWiseRedeemptionPercentage,
    activeOrderingModesAsKeyValues,
    selectedDeliveryConfig,
  });
  return (
    <View style={styles.section}>
      <CardTitle Icon={MessageCards}>{label('use_cashback_balance', 'Use cashback balance')}</CardTitle>
      <ProgrammeCard>
        {tabsAsArray.length > 1 && !isSameEverywhere && (
          <OrderingModesView
            modes={tabsAsArray}
            activeMode={activeTab}
            onPress={({ id }) => setActiveMode(id)}
            pointerIndex={activeMode ?? 0}
          />
        )}
        <UseRate percentage={percentage} type="bold" />
        <View style={styles.divider} />
        <UseExample percentage={percentage} />
      </ProgrammeCard>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 10 },
  divider: { height: 1, backgroundColor: appColors.ce7e7e7 },
});
