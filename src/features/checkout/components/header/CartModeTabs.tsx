import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { OrderingModeKey, OrderingModeTab } from '@/constants/records/outlet';
import { isWholeCartKey } from '@/features/cart/actions/whileCartIsBusy';
import { checkIsOrderingModeOff } from '@/features/outlets/rules/checkIsOff';
import { modeNameFont, SmallModeName } from '@/features/outlets/components/SmallModeName';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectModeKeyToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import { ClosedIcon } from '@/ui/icons/billIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { type EvenLook, EvenTexts } from '@/ui/text/EvenTexts';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { changeDeliveryConfig } from '../../actions/changeDeliveryConfig';

const tabWidth = dimensions.fullWidth * 0.23;
const PADDING = 4;
const nameWidth = tabWidth - 2 * PADDING;
/** The width of the icon beside the name of a closed mode, including the gap. */
const CLOSED_ICON_WIDTH = 13;

interface CartModeTabProps {
  tab: OrderingModeTab;
  isActive: boolean;
  isOff: boolean;
  isDisabled: boolean;
  look: EvenLook;
  onPress: () => void;
}

const CartModeTab = ({ tab, isActive, isOff, isDisabled, look, onPress }: CartModeTabProps) => {
  const label = useLabel();
  return (
    <AppTouchable
      role="tab"
      aria-selected={isActive}
      aria-label={isOff ? `${tab.label}, ${label('mode_closed', 'Closed')}` : undefined}
      disabled={isDisabled}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={styles.tab}
    >
      <SmallModeName color={isActive ? appColors.cfff : appColors.c7c7f8b} look={look}>
        {tab.label}
      </SmallModeName>
      {isOff && <ClosedIcon fill={isActive ? appColors.cEEEEEE : appColors.c979797} />}
    </AppTouchable>
  );
};

interface CartModeTabsProps {
  /** Sends the cart to the server, which updates its prices. */
  sendCart: () => Promise<void>;
}

/** While true, the ordering mode can't be changed, because another change to the cart is still in progress. */
const selectIsChanging = (state: RootState) => {
  const busyKey = selectBusyKey(state);
  return state.cartState.isApplyingCartOffer || Boolean(busyKey && !isWholeCartKey(busyKey));
};

/** Lets the guest change the ordering mode. Hidden if the outlet only has one. */
export const CartModeTabs = ({ sendCart }: CartModeTabsProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const selectedKey = useAppSelector(selectModeKeyToOrderIn);
  const modes = useAppSelector(selectOrderingModeTabs);
  const isChanging = useAppSelector(selectIsChanging);
  const now = useNow();
  const isOff = (tab: OrderingModeTab) => checkIsOrderingModeOff({ orderingModeData: tab }, now);
  const tabs = Object.values(modes).filter(({ isStatic }) => !isStatic);
  // The tab that the guest has pressed. Moves the indicator at once, because `changeDeliveryConfig` only selects the
  // mode after the skeleton has been rendered. Cleared once the mode is selected.
  const [pressedKey, setPressedKey] = useState<OrderingModeKey>();
  if (pressedKey === selectedKey) setPressedKey(undefined);
  const shownKey = pressedKey ?? selectedKey;
  const activeIndex = Math.max(
    0,
    tabs.findIndex(({ key }) => key === shownKey),
  );
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(activeIndex * tabWidth, { duration: 300 }) }],
  }));

  const onPressTab = (tab: OrderingModeTab) => {
    if (tab.key === selectedKey) return;
    setPressedKey(tab.key);
    void dispatch(changeDeliveryConfig(tab, sendCart));
  };

  if (tabs.length < 2) return null;
  return (
    <View role="tablist" aria-label={label('ordering_mode', 'How would you like to order?')} style={styles.strip}>
      <Animated.View style={[styles.indicator, { backgroundColor: brandColor }, sliding]} />
      <EvenTexts
        {...modeNameFont}
        texts={tabs.map((tab) => tab.label)}
        maxWidth={nameWidth - (tabs.some(isOff) ? CLOSED_ICON_WIDTH : 0)}
      >
        {(look) =>
          tabs.map((tab, index) => (
            <CartModeTab
              key={tab.key}
              tab={tab}
              isActive={index === activeIndex}
              isOff={isOff(tab)}
              isDisabled={isChanging}
              look={look}
              onPress={() => onPressTab(tab)}
            />
          ))
        }
      </EvenTexts>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    height: 32,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: appColors.cf2f2f2,
  },
  indicator: { position: 'absolute', width: tabWidth, height: 32, borderRadius: 10, borderCurve: 'continuous' },
  tab: {
    width: tabWidth,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    paddingHorizontal: PADDING,
  },
});
