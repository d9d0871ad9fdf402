import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DELIVERY_MODE, DINE_IN_MODE, PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeKey, OrderingModeTab } from '@/constants/records/outlet';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDoNotShowBottomTabAccessories, setSelectedDeliveryOption } from '@/store/setters/application';
import { setBillingButtonData } from '@/store/setters/dineIn';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectBrandColor, selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { type EvenLook, EvenTexts } from '@/ui/text/EvenTexts';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { ModeOffCrossIcon } from './ModeOffCrossIcon';
import { nameWidthOf, tabShape } from './tabShape';

/** After several quick presses, only the last mode's dishes are prepared. */
const DEBOUNCE_MS = 200;

const MARGIN = 11;
const GAP = 5;

interface OrderingModeButtonProps {
  tab: OrderingModeTab;
  isSelected: boolean;
  isOff: boolean;
  look: EvenLook;
  onPress: () => void;
}

const OrderingModeButton = ({ tab, isSelected, isOff, look, onPress }: OrderingModeButtonProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const background = isOff ? appColors.c898989 : brandColor;
  return (
    <AppTouchable
      role="radio"
      aria-checked={isSelected}
      isDimming={!isSelected}
      hitSlop={0}
      onPress={onPress}
      style={[
        styles.button,
        isSelected && { backgroundColor: background },
        isSelected && !isOff && { borderColor: background },
      ]}
    >
      {isSelected && isOff && <ModeOffCrossIcon />}
      <AppText
        {...tabShape.letters}
        {...look}
        style={tabShape.name}
        color={isSelected ? appColors.cfff : appColors.c000}
      >
        {tab.label || tab.internalName}
      </AppText>
    </AppTouchable>
  );
};

interface OrderingModeButtonGridProps {
  jumpTo: (mode: { key: OrderingModeKey; tab: OrderingModeKey }) => void;
  isSelectedDeliveryConfigIsOff: boolean;
  checkIsOutletClosed: boolean;
}

/** The ordering modes as plain buttons, up to three in a row. */
export const OrderingModeButtonGrid = ({
  jumpTo,
  isSelectedDeliveryConfigIsOff,
  checkIsOutletClosed,
}: OrderingModeButtonGridProps) => {
  const dispatch = useAppDispatch();
  const tabs = Object.values(useAppSelector(selectOrderingModeTabs));
  const isFindingOutlet = useAppSelector((state) => state.applicationState.isLoadingNearestOutLet);
  const selectedKey = useAppSelector(selectSelectedModeKey);
  const [currentKey, setCurrentKey] = useState<OrderingModeKey>(selectedKey || DELIVERY_MODE);
  const updateTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  if (checkIsOutletClosed || isFindingOutlet || tabs.length < 2) return null;

  const press = (tab: OrderingModeTab) => {
    const key = tab.internalName;
    if (key === currentKey) return;
    setCurrentKey(key);
    dispatch(setDoNotShowBottomTabAccessories(true));
    dispatch(setBillingButtonData({ doNotShowButton: key !== DINE_IN_MODE }));
    if (key === PICK_UP_MODE) dispatch(toggleTakeAwayInfoModal({ isVisible: true }));
    jumpTo({ key, tab: key });
    dispatch(setSelectedDeliveryOption(key));
    clearTimeout(updateTimer.current);
    updateTimer.current = setTimeout(() => {
      const newRestaurantOrderingMode = tab.restaurantOrderingMode ?? key;
      void dispatch(updateDataOnTabChange({ data: tab, newRestaurantOrderingMode }));
      dispatch(setDoNotShowBottomTabAccessories(false));
    }, DEBOUNCE_MS);
  };

  const width = Math.floor((dimensions.fullWidth - 2 * MARGIN) / (tabs.length === 2 ? 2 : 3));
  return (
    <View role="radiogroup" style={styles.grid}>
      <EvenTexts
        {...tabShape.letters}
        size={16}
        texts={tabs.map(({ label }) => label)}
        maxWidth={nameWidthOf(width - 2 * GAP, isSelectedDeliveryConfigIsOff)}
      >
        {(look) =>
          tabs.map((tab) => (
            <View key={tab.key} style={{ width }}>
              <OrderingModeButton
                tab={tab}
                isSelected={tab.internalName === currentKey}
                isOff={isSelectedDeliveryConfigIsOff}
                look={look}
                onPress={() => press(tab)}
              />
            </View>
          ))
        }
      </EvenTexts>
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: MARGIN, marginBottom: 16 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: GAP,
    paddingVertical: 10,
    paddingHorizontal: 6,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    backgroundColor: appColors.cfff,
  },
});
