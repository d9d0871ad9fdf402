import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { fetchRewardsStatement } from '@/features/account/actions/fetchRewardsStatement';
import { useLabel } from '@/shell/label';
import { useReloadOnReconnect } from '@/shell/sharedRefs';
import { useGoBack } from '@/shell/useGoBack';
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
import { periodOf, thisMonth } from '../rules/statementPeriod';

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

/** Where the guest's cashback came from and went. */
export const RewardsStatementScreen = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const label = useLabel();
  const statement = useAppSelector((state) => state.userState.rewardsStatement);
  const isFetching = useAppSelector((state) => state.userState.isFetchingRewardsStatement);
  const [filter, setFilter] = useState<AppliedFilter>(() => ({ name: 'this month', range: thisMonth() }));
  const isOpened = useRef(false);
  const days = Object.entries(statement).reverse();

  useReloadOnReconnect(async (isTryAgain) => {
    // Whoever opens the screen has usually sent for this month already.
    const isWanted = isOpened.current ? days.length > 0 : !isFetching;
    isOpened.current = true;
    if (isTryAgain || isWanted) await dispatch(fetchRewardsStatement(periodOf(filter.name, filter.range)));
  });
  const apply = (next: AppliedFilter) => {
    setFilter(next);
    void dispatch(fetchRewardsStatement(next.range));
  };
  return (
    <ScreenFrame
      isScrolling={false}
      header={<DrawerScreensHeader title={label('statement', 'Statement')} onBack={goBack} />}
    >
      <FilterView isFetching={isFetching} applied={filter} apply={apply} />
      {isFetching ? (
        <StatementSkeleton />
      ) : (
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
      )}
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
