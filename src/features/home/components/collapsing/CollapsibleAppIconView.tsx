import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectHasSettings } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { ProfileSize16Svg } from '@/ui/icons/icons';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { RestaurantName } from '@/ui/layout/RestaurantName';
import { useLogo } from '@/ui/layout/useLogo';
import { dimensions } from '@/ui/tokens/dimensions';
import { LogoHeaderSkeleton } from '../header/LogoHeaderSkeleton';
import { useLogoRowHeight } from './useLogoRowHeight';

/** Leaves room for the profile button. */
const LOGO_WIDTH = dimensions.fullWidth - 73;

/** The logo and the profile button. Slides away when the guest scrolls. */
export const CollapsibleAppIconView = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const height = useLogoRowHeight();
  const { logo, onError } = useLogo();
  const hasSettings = useAppSelector(selectHasSettings);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isLoading = !logo && !hasSettings;
  return (
    <View style={[styles.row, { height }]}>
      {isLoading ? (
        <View style={[styles.skeleton, { height }]}>
          <LogoHeaderSkeleton />
        </View>
      ) : (
        <>
          {logo ? (
            <AppFastImage
              source={{ uri: logo }}
              hideLoaderAndHideErrorView
              contentFit="contain"
              contentPosition="left"
              onError={onError}
              style={[styles.logo, { height }]}
            />
          ) : (
            <View style={styles.name}>
              <RestaurantName />
            </View>
          )}
          <AppTouchable
            aria-label={label('profile', 'Profile')}
            onPress={() => navigation.navigate(isLoggedIn ? 'profile' : 'welcome-screen')}
            style={[styles.profile, { height }]}
          >
            <ProfileSize16Svg size={28} />
          </AppTouchable>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  skeleton: { position: 'absolute', top: 0, zIndex: 4, width: LOGO_WIDTH, overflow: 'hidden' },
  logo: { width: LOGO_WIDTH, marginLeft: 16, flexShrink: 1 },
  name: { flex: 1, marginLeft: 16 },
  profile: { justifyContent: 'center', marginRight: 22 },
});
