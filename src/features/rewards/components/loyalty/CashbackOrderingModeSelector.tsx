import { useEffect } from 'react';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs, selectOutletId } from '@/store/slices/applicationState';
import { MessageCards } from '@/ui/icons/icons';
import { areAllPercentagesSame, modesWithCashback } from '../../rules/redeemPercentage';
import { OrderingModesView } from './OrderingModesView';
import { CardTitle, ProgrammeCard } from './ProgrammeCard';
import { SpendExample, SpendRate } from './programmeTexts';

interface CashbackOrderingModeSelectorProps {
  /** The index of the selected mode among those in which cashback can be used. */
  activeMode: number;
  setActiveMode: (index: number) => void;
}

/**
 * Explains how much of an order can be paid with cashback. Guests can compare the ordering modes if their percentages
 * differ.
 */
export const CashbackOrderingModeSelector = ({
  activeMode: activeIndex,
  setActiveMode: setActiveIndex,
}: CashbackOrderingModeSelectorProps) => {
  const label = useLabel();
  const tabs = useAppSelector(selectOrderingModeTabs);
  const outletId = useAppSelector(selectOutletId);
  const percentages = useAppSelector((state) => state.applicationState.orderingModeWiseRedeemptionPercentage);
  // When the list changes, select its first mode, because the index belongs to the old list.
  useEffect(() => setActiveIndex(0), [tabs, outletId, percentages, setActiveIndex]);

  const listed = modesWithCashback(Object.values(tabs), percentages);
  const active = listed[activeIndex] ?? listed[0];
  if (!active) return null;
  return (
    <ProgrammeCard>
      <CardTitle Icon={MessageCards}>{label('use_cashback_balance', 'Use cashback balance')}</CardTitle>
      {!areAllPercentagesSame(listed) && (
        <OrderingModesView
          modes={listed.map(({ mode }) => mode)}
          activeMode={active.mode}
          onPress={(_, index) => setActiveIndex(index)}
          pointerIndex={listed.indexOf(active)}
        />
      )}
      <SpendRate percentage={active.percentage} />
      <SpendExample percentage={active.percentage} />
    </ProgrammeCard>
  );
};
