import { useEffect } from 'react';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectOrderingModeTabs, selectOutletId } from '@/store/slices/applicationState';
import { MessageCards } from '@/ui/icons/icons';
import { areAllPercentagesSame, modesWithCashback } from '../../rules/redeemPercentage';
import { OrderingModesView } from './OrderingModesView';
import { CardTitle, ProgrammeCard } from './ProgrammeCard';
import { UseExample, UseRate } from './programmeTexts';

interface CashbackOrderingModeSelectorProps {
  /** An index in the list of ordering modes in which cashback can be used. */
  activeMode: number;
  setActiveMode: (index: number) => void;
}

/**
 * Explains how much of an order cashback can pay. Guests can compare the ordering modes if their percentages differ.
 */
export const CashbackOrderingModeSelector = ({ activeMode, setActiveMode }: CashbackOrderingModeSelectorProps) => {
  const label = useLabel();
  const tabs = useAppSelector(selectOrderingModeTabs);
  const outletId = useAppSelector(selectOutletId);
  const percentages = useAppSelector((state) => state.applicationState.orderingModeWiseRedeemptionPercentage);
  useEffect(() => setActiveMode(0), [tabs, outletId, percentages, setActiveMode]);

  const listed = modesWithCashback(Object.values(tabs), percentages);
  const shown = listed[activeMode] ?? listed[0];
  if (!shown) return null;
  return (
    <ProgrammeCard>
      <CardTitle Icon={MessageCards}>{label('use_cashback_balance', 'Use cashback balance')}</CardTitle>
      {!areAllPercentagesSame(listed) && (
        <OrderingModesView
          modes={listed.map(({ mode }) => mode)}
          activeMode={shown.mode}
          onPress={(_, index) => setActiveMode(index)}
          pointerIndex={listed.indexOf(shown)}
        />
      )}
      <UseRate percentage={shown.percentage} />
      <UseExample percentage={shown.percentage} />
    </ProgrammeCard>
  );
};
