import { StyleSheet, View } from 'react-native';
import { PICK_UP_MODE } from '@/constants/appConstants';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { updateDataOnTabChange } from '@/features/outlets/actions/updateDataOnTabChange';
import { getDeliveryConfigAvailabilityMessage } from '@/features/outlets/rules/nextOpeningTexts';
import { checkIsOrderingModeOff } from '@/features/outlets/rules/offTests';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { toggleTakeAwayInfoModal } from '@/store/setters/modals';
import { selectOrderingModeTabs, selectSelectedModeKey } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { ServiceRow } from './ServiceRow';

const chooseMode =
  (mode: OrderingModeTab): AppThunk =>
  (dispatch) => {
    dispatch(setSelectedDeliveryOption(mode.key));
    void dispatch(
      updateDataOnTabChange({ data: mode, newRestaurantOrderingMode: mode.restaurantOrderingMode ?? mode.key }),
    );
    if (mode.key === PICK_UP_MODE) dispatch(toggleTakeAwayInfoModal({ isVisible: true }));
  };

/** How guests can order at the chosen outlet. */
export const OrderingModes = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const now = useNow();
  const modes = Object.values(useAppSelector(selectOrderingModeTabs));
  const selected = useAppSelector(selectSelectedModeKey);
  if (!modes.length) return null;

  return (
    <View role="radiogroup" aria-label={label('ordering_mode', 'How would you like to order?')} style={styles.modes}>
      {modes.map((mode) => {
        const isOff = checkIsOrderingModeOff({ orderingModeData: mode }, now);
        const later = getDeliveryConfigAvailabilityMessage({ label, tabItem: mode }) ?? label('temporary_off');
        const isSelected = mode.key === selected;
        return (
          <AppTouchable
            key={mode.key}
            role="radio"
            aria-checked={isSelected}
            hitSlop={0}
            style={styles.mode}
            onPress={() => dispatch(chooseMode(mode))}
          >
            <ServiceRow
              name={mode.label}
              isOpen={!isOff}
              isSelected={isSelected}
              state={isOff ? later : label('open_now', 'Open now')}
            />
          </AppTouchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  modes: { borderTopWidth: 1, borderTopColor: appColors.crgba01 },
  mode: { minHeight: 44, justifyContent: 'center' },
});
