import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectModeToOrderIn, selectSelectedOutlet } from '@/store/slices/applicationState';
import { SmoothView } from '@/ui/shapes/SmoothView';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { checkIsOutletOff } from '../rules/checkIsOff';
import { getOrderingModeInfo } from '../rules/serviceTexts';
import { ClockIcon } from './storeIcons';
import { useClosingCheck } from './useClosingCheck';

/** Tells the guest that the outlet closes soon, or that their ordering mode is off. */
export const OrderingModeInfoView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const label = useLabel();
  const now = useNow();
  const brandColor = useAppSelector(selectBrandColor);
  const outlet = useAppSelector(selectSelectedOutlet);
  const tab = useAppSelector(selectModeToOrderIn);
  const minutesLeft = useAppSelector((state) => state.applicationState.differsOfTimesInMinutes);
  useClosingCheck(outlet, checkIsOutletOff({ outlet }, now));

  const info = getOrderingModeInfo({ label, tab, outlet, minutesLeft }, now);
  if (!info) return null;
  const { isClosing, primary, secondary } = info;
  return (
    <SmoothView
      role="status"
      squircleParams={{ cornerRadius: 12, cornerSmoothing: 1, fillColor: appColors.cebebeb }}
      style={[styles.panel, style]}
    >
      <View>
        <ClockIcon fill={brandColor} size={isClosing ? 14 : 20} />
      </View>
      <View style={styles.texts}>
        <AppText size={isClosing ? 14 : 16} type="engsemibold" uppercase color={brandColor}>
          {primary}
        </AppText>
        {!!secondary && (
          <AppText size={12} type="light" uppercase style={styles.secondary}>
            {secondary}
          </AppText>
        )}
      </View>
    </SmoothView>
  );
};

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 10,
    width: dimensions.fullWidth - 30,
    minHeight: 65,
    marginBottom: 15,
    padding: 15,
  },
  texts: { flex: 1 },
  secondary: { marginTop: 3 },
});
