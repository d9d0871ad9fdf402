import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useNow } from '@/shell/useNow';
import { useAppSelector } from '@/store/hooks';
import {
  selectSelectedModeKey,
  selectSelectedOrderingMode,
  selectSelectedOutlet,
} from '@/store/slices/applicationState';
import { CrossSvg } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { getServiceClosedTexts } from '../rules/serviceTexts';
import { modePictures } from './modePictures';

const pictures = modePictures(48);

interface HomeScreenServiceClosedProps {
  checkIsOutletClosed: boolean;
  isSelectedDeliveryConfigIsOff: boolean;
  areAllOrderingModesOff: boolean;
}

/** Covers the top of home's content if the outlet or the selected ordering mode is off. */
export const HomeScreenServiceClosed = ({
  checkIsOutletClosed: isOutletOff,
  isSelectedDeliveryConfigIsOff,
  areAllOrderingModesOff,
}: HomeScreenServiceClosedProps) => {
  const label = useLabel();
  const now = useNow();
  const outlet = useAppSelector(selectSelectedOutlet);
  const mode = useAppSelector(selectSelectedModeKey);
  const tab = useAppSelector(selectSelectedOrderingMode);
  if (!isOutletOff && !isSelectedDeliveryConfigIsOff && !areAllOrderingModesOff) return null;

  const { primary, secondary } = getServiceClosedTexts(
    { label, tab, outlet, isOutletOff, areAllOrderingModesOff },
    now,
  );
  const Picture = pictures[mode];
  return (
    <View role="status" style={styles.panel}>
      {isOutletOff ? <CrossSvg fill={appColors.cfff} width={20} height={20} /> : <Picture />}
      <View style={styles.texts}>
        <AppText size={16} type="engsemibold" color={appColors.cfff}>
          {primary}
        </AppText>
        <AppText size={10} color={appColors.cfff} lineHeight={15}>
          {secondary}
        </AppText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    padding: 15,
    backgroundColor: appColors.c4c4c4c,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  texts: { flex: 1, gap: 4 },
});
