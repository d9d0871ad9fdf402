import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { openStoreDirectory } from '@/features/outlets/actions/openStoreDirectory';
import { OutletContacts } from '@/features/outlets/components/OutletContacts';
import { distanceText, outletAddressLine } from '@/features/outlets/rules/outletTexts';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsSelectOutletFromAddressSelectionModal } from '@/store/setters/modals';
import { selectBrandColor, selectOutletCount, selectSelectedOutlet } from '@/store/slices/applicationState';
import { DownArrow2Svg, ForwardArrowSvg, LocationMarkerSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DOUBLE_TAP_MS, OverlayFrame } from '@/ui/layout/OverlayFrame';
import { PressGuard } from '@/ui/layout/PressGuard';
import { useOverlay } from '@/ui/layout/useOverlay';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { StoreFrontIcon } from '../homeScreenIcons';
import { OutletName } from './OutletName';

interface HomeScreenSelectOutletModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  /** The top edge of the pill, which the card covers. */
  modalTopOffset: number;
}

const Card = ({ modalVisible, setModalVisible, modalTopOffset }: HomeScreenSelectOutletModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const outlet = useAppSelector(selectSelectedOutlet);
  const hasOtherStores = useAppSelector(selectOutletCount) > 1;
  const progress = useSharedValue(0);
  const appearance = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const onDropdownPress = () => setModalVisible(false);
  if (!outlet) return null;

  const address = outletAddressLine(outlet);
  const distance = distanceText(outlet, label);
  const onSelectAnotherStorePress = () => {
    onDropdownPress();
    dispatch(setIsSelectOutletFromAddressSelectionModal(false));
    void dispatch(openStoreDirectory());
  };

  return (
    <OverlayFrame isVisible={modalVisible} onClose={onDropdownPress} label={outlet.name} blur={5} progress={progress}>
      <Animated.View style={[styles.card, { top: modalTopOffset }, appearance]}>
        {/* The card covers the pill that opened it. Ignore the second tap of a double tap on the pill. */}
        <PressGuard duration={DOUBLE_TAP_MS}>
          <AppTouchable isDimming hitSlop={0} onPress={onDropdownPress} style={styles.top}>
            <View style={styles.row}>
              <LocationMarkerSvg fill={brandColor} />
              <OutletName outlet={outlet} />
              <DownArrow2Svg />
            </View>
            {!!address && (
              <AppText size={13} lineHeight={19} color={appColors.crgba062} style={styles.note}>
                {address}
              </AppText>
            )}
            {distance && (
              <AppText size={12} color={appColors.crgba062} style={styles.note}>
                {`Approximately ${distance}`}
              </AppText>
            )}
          </AppTouchable>
        </PressGuard>
        <View style={styles.contacts}>
          <OutletContacts outlet={outlet} />
        </View>
        {hasOtherStores && (
          <AppTouchable isDimming hitSlop={0} onPress={onSelectAnotherStorePress} style={styles.others}>
            <StoreFrontIcon width={20} height={20} />
            <AppText size={14} type="engsemibold" color={appColors.c293142} style={styles.text}>
              {label('selectanotherstore', 'Select another store')}
            </AppText>
            <ForwardArrowSvg fill={brandColor} />
          </AppTouchable>
        )}
      </Animated.View>
    </OverlayFrame>
  );
};

/** A card with the outlet's address and contacts, and a button for choosing another outlet. */
export const HomeScreenSelectOutletModal = (props: HomeScreenSelectOutletModalProps) => {
  useOverlay(props.modalVisible, <Card {...props} />, { onClose: () => props.setModalVisible(false) });
  return null;
};

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: 16,
    right: 16,
    borderRadius: 10,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: appColors.ce2ddd,
    backgroundColor: appColors.cfff,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.12)',
  },
  top: { paddingHorizontal: 14, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 46 },
  note: { marginLeft: 26, marginTop: 2 },
  contacts: { paddingHorizontal: 14, paddingBottom: 14 },
  others: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 52,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: appColors.ce2ddd,
  },
  text: { flex: 1 },
});
