import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { PokerCoinSvg } from '@/ui/icons/icons';
import { appColors } from '@/ui/tokens/colors';
import { isNonZero } from '../../rules/amounts';
import { CardTitle, ProgrammeCard } from '../loyalty/ProgrammeCard';
import { EarnExample, EarnRate } from '../loyalty/programmeTexts';

/** Explains how guests earn cashback. */
export const RewardsTabEarnCard = () => {
  const label = useLabel();
  const percentage = useAppSelector((state) => state.applicationState.earningPercentage);
  if (!isNonZero(percentage)) return null;
  return (
    <View style={styles.section}>
      <CardTitle Icon={PokerCoinSvg}>{label('get_caseback_balance', 'get cashback balance')}</CardTitle>
      <ProgrammeCard style={styles.card}>
        <EarnRate type="bold" />
        <View style={styles.divider} />
        <EarnExample />
      </ProgrammeCard>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 10 },
  card: { minHeight: 80 },
  divider: { height: 1, backgroundColor: appColors.ce7e7e7 },
});
