import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectSecondaryColor } from '@/store/slices/applicationState';
import { CirclesSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { useNearestOutletAfterGrant } from './useNearestOutletAfterGrant';

/** Asks for the location permission. `onClose` closes the sheet that contains this banner. */
export const LocationPermissionView = ({ onClose }: { onClose: () => void }) => {
  const label = useLabel();
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const { isSearching, onPressGrant } = useNearestOutletAfterGrant(onClose);

  return (
    <View style={[styles.banner, { backgroundColor: secondaryColor }]}>
      <View style={styles.icon}>
        <CirclesSvg size={18} color={appColors.cfff} />
      </View>
      <View style={styles.texts}>
        <AppText size={16} color={appColors.cfff}>
          {setFirstCharacterCapital(label('location_permission_off', 'Location permission is off'))}
        </AppText>
        <AppText size={12} type="regular" lineHeight={17} color={appColors.cfff}>
          {label(
            'grant_location_permission',
            'Granting location permission will ensure nearest store selection and hassle-free ordering experience',
          )}
        </AppText>
      </View>
      <AppTouchable
        isDimming
        isBusy={isSearching}
        onPress={onPressGrant}
        style={[styles.grant, isSearching && styles.busy]}
      >
        <AppText size={12} type="bold" uppercase color={secondaryColor}>
          {label('grant', 'grant')}
        </AppText>
      </AppTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  icon: { alignSelf: 'flex-start', paddingTop: 2 },
  texts: { flex: 1, gap: 4 },
  grant: {
    minHeight: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 5,
    backgroundColor: appColors.cfff,
  },
  busy: { opacity: 0.7 },
});
