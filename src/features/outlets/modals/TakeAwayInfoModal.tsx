import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { report } from '@/api/report';
import type { OrderingModeTab, OrderingModeTabs } from '@/constants/records/outlet';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { setDoNotShowTakeAwayInfoModal } from '@/store/setters/modals';
import {
  selectBrandColor,
  selectOrderingModeTabs,
  selectRestaurantName,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { CentredModal } from '@/ui/layout/CentredModal';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { updateDataOnTabChange } from '../actions/updateDataOnTabChange';
import { TakeAwayInfoImage } from '../components/TakeAwayInfoImage';
import { checkIsOrderingModeOff } from '../rules/checkIsOff';

const DontAskAgain = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isChecked = useAppSelector((state) => state.uiModalsState.doNotShowTakeAwayInfoModal);
  return (
    <AppTouchable
      role="checkbox"
      aria-checked={isChecked}
      hitSlop={{ top: 12, bottom: 6 }}
      onPress={() => dispatch(setDoNotShowTakeAwayInfoModal(!isChecked))}
      style={styles.dontAsk}
    >
      <View style={[styles.box, { borderColor: brandColor }]}>
        {isChecked && (
          <Svg width={10} height={10} aria-hidden>
            <Path
              d="M1 5.500l2.700 2.700 5.300-6"
              fill="none"
              stroke={brandColor}
              strokeWidth={2}
              strokeLinecap="round"
            />
          </Svg>
        )}
      </View>
      <AppText size={16} type="light" style={styles.dontAskText}>
        {label('dont_ask_again', "Don't ask again")}
      </AppText>
    </AppTouchable>
  );
};

/** Returns the delivery or dine-in tab if it takes orders now. Skips static tabs, which only take bill payments. */
const otherMode = ({ delivery, dine_in }: OrderingModeTabs) =>
  [delivery, dine_in].find((tab) => !tab?.isStatic && !checkIsOrderingModeOff({ orderingModeData: tab }));

/** Reminds guests who choose takeaway that they have to collect their order. */
export const TakeAwayInfoModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const restaurantName = useAppSelector(selectRestaurantName);
  const outlet = useAppSelector(selectSelectedOutlet);
  const other = otherMode(useAppSelector(selectOrderingModeTabs));
  const isUpdateCartOnChangeOutlet = useAppSelector((state) => state.uiModalsState.isUpdateCartOnChangeOutlet);
  const functionToUpdateCart = useAppSelector((state) => state.uiModalsState.functionToUpdateCart);
  const [isSwitching, setIsSwitching] = useState(false);

  const proceed = () => {
    if (isUpdateCartOnChangeOutlet) functionToUpdateCart?.();
    onClose();
  };

  const switchTo = async (mode: OrderingModeTab) => {
    setIsSwitching(true);
    try {
      dispatch(setSelectedDeliveryOption(mode.key));
      await dispatch(
        updateDataOnTabChange({ data: mode, newRestaurantOrderingMode: mode.restaurantOrderingMode ?? mode.key }),
      );
      proceed();
    } catch (error) {
      report('TakeAwayInfoModal', error);
    }
    setIsSwitching(false);
  };

  const place = [restaurantName, outlet?.name].filter(Boolean).join(', ');
  const title = `${label('you_have_to_collect_order_from', 'You have to collect the order from the')} ${place}.`;
  return (
    <CentredModal
      isVisible={isVisible}
      onClose={onClose}
      label={title}
      isDismissable={false}
      showMs={50}
      hideMs={400}
      blur={10}
      style={styles.card}
      contentStyle={styles.content}
    >
      <AppText
        role="heading"
        size={18}
        lineHeight={25}
        type="engsemibold"
        color={appColors.c293142}
        style={styles.centred}
      >
        {title}
      </AppText>
      <View style={styles.picture}>
        <TakeAwayInfoImage width={pictureWidth} />
      </View>
      <AppText size={16} lineHeight={23} type="regular" style={styles.centred}>
        {label('delivery_partners_are_not', 'Delivery partners are not assigned for takeaway orders')}
      </AppText>
      <DontAskAgain />
      <AppButton
        title={other ? label('proceed_with_takeaway', 'Proceed with takeaway') : label('i_understand', 'I understand')}
        onPress={proceed}
        disabled={isSwitching}
        style={styles.button}
      />
      {other && (
        <AppButton
          title={
            other.key === 'delivery'
              ? label('get_delivery_instead', 'Get delivery instead')
              : label('get_dine_in_insread', 'Get dine in instead')
          }
          onPress={() => switchTo(other)}
          isBusy={isSwitching}
          style={[styles.button, styles.otherButton, { borderColor: brandColor }]}
          titleStyle={{ color: brandColor }}
        />
      )}
    </CentredModal>
  );
};

const cardPadding = 26;
/** `CentredModal` leaves a margin of 22 on each side of the card. */
const innerWidth = dimensions.fullWidth - 2 * (22 + cardPadding);
/** The picture is smaller on short phones, so that both buttons stay visible. */
const pictureWidth = Math.min(innerWidth, dimensions.fullHeight * 0.35);

const styles = StyleSheet.create({
  card: { backgroundColor: appColors.cFCFAF6, borderWidth: 0.5, borderColor: appColors.ce2ddd },
  content: { padding: cardPadding },
  centred: { textAlign: 'center' },
  picture: { alignItems: 'center', marginVertical: 12 },
  dontAsk: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 28 },
  dontAskText: { flexShrink: 1 },
  box: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: appColors.cfff,
  },
  button: { width: innerWidth, marginTop: 18 },
  otherButton: { marginTop: 12, backgroundColor: appColors.cfff, borderWidth: 1 },
});
