import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { fetchRewardsStatement } from '@/features/account/actions/fetchRewardsStatement';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useGoBack } from '@/shell/useGoBack';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoBillPayments } from '@/ui/illustrations/illustrations';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { type AppliedFilter, FilterView } from '../components/statement/FilterView';
import { StatementSkeleton } from '../components/statement/skeletons';
import { columns, StatementItem } from '../components/statement/StatementItem';
import { periodOf, today } from '../rules/statementPeriod';

const Caption = (props: AppTextProps) => (
  <AppText size={8} type="black" uppercase numberOfLines={1} color={appColors.cfff} {...props} />
);

const Captions = () => {
  const label = useLabel();
  return (
    <View style={[styles.captions, { backgroundColor: useAppSelector(selectBrandColor) }]}>
      <Caption style={styles.description}>{label('description', 'DESCRIPTION')}</Caption>
      <Caption style={[columns.change, styles.right]}>{label('add_or_less', 'ADD / LESS')}</Caption>
      <Caption style={[columns.balance, styles.right]}>{label('balance', 'BALANCE')}</Caption>
    </View>
  );
};

const NoEntries = () => {
  const label = useLabel();
  return (
    <View style={styles.empty}>
      <NoBillPayments color={useAppSelector(selectBrandColor)} width={160} />
      <AppText size={16} color={appColors.crgba087}>
        {setFirstCharacterCapital(label('no_data_found', 'no data found'))}
      </AppText>
    </View>
  );
};

const Statement = () => {
  const statement = useAppSelector((state) => state.userState.rewardsStatement);
  const days = Object.entries(statement).reverse();
  return (
    <>
      <Captions />
      {days.length === 0 ? (
        <NoEntries />
      ) : (
        <ScrollView decelerationRate={DECELERATION_RATE} contentContainerStyle={styles.list}>
          {days.map(([day, entries]) => (
            <StatementItem key={day} day={day} entries={[...entries].reverse()} />
          ))}
        </ScrollView>
      )}
    </>
  );
};

/** Lists the cashback that the guest has received or used, or that has expired. */
export const RewardsStatementScreen = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const label = useLabel();
  const [filter, setFilter] = useState<AppliedFilter>(() => ({ name: 'this month', picked: today() }));
  // Counts the choices, so that choosing the same filter again reloads the list.
  const [choices, setChoices] = useState(0);
  const apply = (chosen: AppliedFilter) => {
    setFilter(chosen);
    setChoices(choices + 1);
  };
  const { isLoading, isLost, tryAgain } = useLoad(
    () => dispatch(fetchRewardsStatement(periodOf(filter.name, filter.picked))),
    String(choices),
  );
  return (
    <ScreenFrame
      isScrolling={false}
      header={<DrawerScreensHeader title={label('statement', 'Statement')} onBack={goBack} />}
    >
      <FilterView isFetching={isLoading} applied={filter} apply={apply} />
      {isLoading && <StatementSkeleton />}
      {isLost && <NotLoaded isPage onTryAgain={tryAgain} />}
      {!isLoading && !isLost && <Statement />}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  captions: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 26, paddingHorizontal: 15 },
  description: { flex: 1 },
  right: { textAlign: 'right' },
  list: { paddingBottom: 30 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 30 },
});
