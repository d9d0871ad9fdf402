import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { PokerCoinSvg } from '@/ui/icons/icons';
import { isNonZero } from '../../rules/amounts';
import { CardTitle, ProgrammeCard } from './ProgrammeCard';
import { EarnExample, EarnRate } from './programmeTexts';

/** Explains how guests earn cashback. */
export const EarnCashbackCard = () => {
  const label = useLabel();
  const percentage = useAppSelector((state) => state.applicationState.earningPercentage);
  if (!isNonZero(percentage)) return null;
  return (
    <ProgrammeCard>
      <CardTitle Icon={PokerCoinSvg}>{label('get_caseback_balance', 'get cashback balance')}</CardTitle>
      <EarnRate />
      <EarnExample />
    </ProgrammeCard>
  );
};
