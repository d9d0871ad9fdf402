import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BillPaymentButton } from '@/features/dine-in/components/BillPaymentButton';
import { BottomTabAccessories } from '@/features/orders/components/BottomTabAccessories';
import { useLabel } from '@/shell/label';
import type { TabName } from '@/shell/routes';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useHasBeen } from '@/shell/useHasBeen';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { selectBrandColor, selectIsOnline } from '@/store/slices/applicationState';
import type { RootState } from '@/store/state';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { ContentBlur } from '@/ui/layout/ContentBlur';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions, TAB_ROW_HEIGHT } from '@/ui/tokens/dimensions';
import { TabBarSkeleton } from './TabBarSkeleton';
import { tabIcons } from './tabIcons';

interface BottomTabBarProps {
  /** 0 if the home tab is open. */
  activeIndex: number;
  /** Missing if the bar is on a screen that isn't a tab. */
  activeRouteName?: TabName;
  navigation: { navigate: (name: 'home' | TabName, params?: { screen: TabName }) => void };
}

const selectHasOffers = ({ applicationState: state }: RootState) =>
  Boolean(state.isVisibleOffersTab || state.isVisibleVouchers);
const selectHasBillPayment = ({ applicationState: state }: RootState) =>
  Boolean(state.selectedOutLet?.settings?.is_bill_payment_enabled);

/** Returns false if the phone is known to be offline, because then there is no point in waiting for more tabs. */
const selectMayBeOnline = (state: RootState) =>
  selectIsOnline(state) || state.applicationState.is_app_connected_to_internet === undefined;
const selectIsLoadingOffers = ({ applicationState: state }: RootState) =>
  Boolean(state.selectedOutLet && !state.isOffersTabFetchingDone);
const selectIsLoadingTabs = (state: RootState) => {
  const { isLoadingRestaurantSettings, isLoadingNearestOutLet } = state.applicationState;
  const isLoading = isLoadingRestaurantSettings || isLoadingNearestOutLet || selectIsLoadingOffers(state);
  return selectMayBeOnline(state) && Boolean(isLoading);
};
/** Returns true while offers are loading and none are known yet, so the offers tab may still appear. */
const selectMayGetOffers = (state: RootState) =>
  selectMayBeOnline(state) && selectIsLoadingOffers(state) && !state.applicationState.orderingModeWiseOffersCount;

/** Returns the tabs that the outlet uses. `isReady` is false until they are known, or until that takes too long. */
const useTabs = () => {
  const hasOffers = useAppSelector(selectHasOffers);
  const mayGetOffers = useAppSelector(selectMayGetOffers);
  const hasBillPayment = useAppSelector(selectHasBillPayment);
  const isLoading = useBriefLoading(useAppSelector(selectIsLoadingTabs));
  const isReady = useHasBeen(!isLoading);

  const tabs: TabName[] = ['home'];
  // Reserve space for the middle tab before it appears, so that the others don't move under the guest's finger.
  if (hasOffers || (hasBillPayment && mayGetOffers)) tabs.push('offers');
  if (hasBillPayment) tabs.push('pay');
  return { tabs, hasOffers, isReady };
};

/** Covers the bottom of its screen. If there is only one tab, the row of tabs is hidden. */
export const BottomTabBar = ({ activeIndex, activeRouteName, navigation }: BottomTabBarProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const { bottom: paddingBottom } = useSafeAreaInsets();
  const brandColor = useAppSelector(selectBrandColor);
  const hasRewards = useAppSelector((state) => Boolean(state.applicationState.isEnableRewardPointsFunctionality));
  const { tabs, hasOffers, isReady } = useTabs();
  const hasRow = !isReady || tabs.length > 1;

  const names = { home: label('home_tab', 'home'), offers: label('offers_tab', 'OFFERS'), pay: label('pay', 'pay') };

  const open = (tab: TabName) => {
    dispatch(setCurrentActiveScreen(tab));
    if (activeRouteName) navigation.navigate(tab);
    else navigation.navigate('home', { screen: tab });
  };

  const style = [styles.tab, { marginHorizontal: hasRewards ? -20 : -30 }];
  const renderTab = (tab: TabName) => {
    if (tab === 'offers' && !hasOffers) return <View key={tab} style={style} />;
    const isActive = tab === activeRouteName;
    const color = isActive ? brandColor : appColors.c000;
    const Icon = tabIcons[tab][isActive ? 'filled' : 'outlined'];
    return (
      <AppTouchable
        key={tab}
        role="tab"
        aria-selected={isActive}
        hitSlop={{ top: 10, bottom: 30, left: 30, right: 30 }}
        onPress={() => open(tab)}
        style={style}
      >
        <Icon fill={color} />
        <AppText type="bold" size={10} color={color} uppercase>
          {names[tab]}
        </AppText>
      </AppTouchable>
    );
  };

  return (
    <View role="navigation" style={[styles.bar, !hasRow && { paddingBottom }]}>
      {activeIndex === 0 && (
        <>
          <BottomTabAccessories />
          <BillPaymentButton />
        </>
      )}
      {hasRow && (
        <View role={isReady ? 'tablist' : undefined} style={[styles.row, { paddingBottom }]}>
          <ContentBlur />
          {isReady ? tabs.map(renderTab) : <TabBarSkeleton />}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  row: {
    flexDirection: 'row',
    minHeight: TAB_ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: appColors.crgba09,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
  tab: {
    width: dimensions.fullWidth / 5,
    height: TAB_ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
});
