import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BillPaymentButton } from '@/features/dine-in/components/BillPaymentButton';
import { BottomTabAccessories } from '@/features/orders/components/BottomTabAccessories';
import { useLabel } from '@/shell/label';
import type { TabName } from '@/shell/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { ContentBlur } from '@/ui/layout/ContentBlur';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions, TAB_ROW_HEIGHT } from '@/ui/tokens/dimensions';
import { TabBarSkeleton } from './TabBarSkeleton';
import { tabIcons } from './tabIcons';
import { useTabs } from './useTabs';

interface BottomTabBarProps {
  /** 0 if the home tab is open. */
  activeIndex: number;
  /** Missing if the bar is on a screen that isn't a tab. */
  activeRouteName?: TabName;
  navigation: { navigate: (name: 'home' | TabName, params?: { screen: TabName }) => void };
}

/** The app's tabs, which cover the bottom of the screen. */
export const BottomTabBar = ({ activeIndex, activeRouteName, navigation }: BottomTabBarProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const { bottom: paddingBottom } = useSafeAreaInsets();
  const brandColor = useAppSelector(selectBrandColor);
  const hasRewards = useAppSelector((state) => Boolean(state.applicationState.isEnableRewardPointsFunctionality));
  const tabs = useTabs();
  const isSingleTab = tabs?.length === 1;

  const names = { home: label('home_tab', 'home'), offers: label('offers_tab', 'OFFERS'), pay: label('pay', 'pay') };

  const open = (tab: TabName) => {
    dispatch(setCurrentActiveScreen(tab));
    if (activeRouteName) navigation.navigate(tab);
    else navigation.navigate('home', { screen: tab });
  };

  // Negative margins draw the tabs closer together.
  const tabStyle = [styles.tab, { marginHorizontal: hasRewards ? -20 : -30 }];
  const renderTab = (tab: TabName | 'gap') => {
    if (tab === 'gap') return <View key={tab} style={tabStyle} />;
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
        style={tabStyle}
      >
        <Icon fill={color} />
        <AppText type="bold" size={10} color={color} uppercase>
          {names[tab]}
        </AppText>
      </AppTouchable>
    );
  };

  return (
    <View role="navigation" style={[styles.bar, isSingleTab && { paddingBottom }]}>
      {activeIndex === 0 && (
        <>
          <BottomTabAccessories />
          <BillPaymentButton />
        </>
      )}
      {!isSingleTab && (
        <View role={tabs ? 'tablist' : undefined} style={[styles.row, { paddingBottom }]}>
          <ContentBlur />
          {tabs ? tabs.map(renderTab) : <TabBarSkeleton />}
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
