import { StyleSheet, View } from 'react-native';
import { checkLocationPermissionStatusAndFetchOutletList } from '@/features/outlets/actions/checkLocationPermissionStatusAndFetchOutletList';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { NoOrders } from '@/ui/illustrations/illustrations';
import { AppButton } from '@/ui/shapes/AppButton';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** The menu did not arrive. Where the outlet is only known from the last visit, trying again chooses one first. */
export const MenuMissing = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.place}>
      <View style={styles.picture}>
        <NoOrders color={brandColor} />
      </View>
      <AppText size={16} type="engsemibold" color={appColors.c293142} style={styles.centred}>
        {label('menu_not_loaded', 'The menu could not be loaded')}
      </AppText>
      <AppButton
        title={label('try_again', 'Try again')}
        onPress={() => dispatch(checkLocationPermissionStatusAndFetchOutletList())}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { gap: 16, padding: 32 },
  picture: { alignItems: 'center' },
  centred: { textAlign: 'center' },
});
