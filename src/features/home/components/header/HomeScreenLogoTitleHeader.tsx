import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { fetchUserRewardPoints } from '@/features/account/actions/fetchUserRewardPoints';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectHasSettings, selectRestaurantName } from '@/store/slices/applicationState';
import { selectImmersiveBanner } from '@/store/slices/offersBannersState';
import { selectIsClubMember, selectIsLoggedIn } from '@/store/slices/userState';
import { ProProfileSvg } from '@/ui/icons/brandIcons';
import { ProfileSize16Svg } from '@/ui/icons/icons';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { RestaurantName } from '@/ui/layout/RestaurantName';
import { useLogo } from '@/ui/layout/useLogo';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { type HomeColours, useScrollBlend } from '../useScrollBlend';
import { LogoHeaderSkeleton } from './LogoHeaderSkeleton';
import { ProCard } from './ProCard';
import { RewardsBadge } from './RewardsBadge';

/** Returns true if the header needs white icons, because its background is grey or because the banner asks for them. */
const useIsOnDark = (headerColor: string) => {
  const theme = useAppSelector((state) => selectImmersiveBanner(state)?.top_bar_theme);
  const isGrey = headerColor === appColors.c4c4c4c;
  const hasBannerColour = !isGrey && headerColor !== appColors.cFCFAF6;
  return isGrey || (hasBannerColour && theme === 'light');
};

const useRewardPointsRefresh = () => {
  const dispatch = useAppDispatch();
  const isWanted = useAppSelector(
    (state) => selectIsLoggedIn(state) && Boolean(state.applicationState.isEnableRewardPointsFunctionality),
  );
  useEffect(() => {
    if (isWanted) void dispatch(fetchUserRewardPoints());
  }, [isWanted, dispatch]);
};

const ProfileButton = ({ color }: { color: string }) => {
  const navigation = useNavigation();
  const label = useLabel();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const Icon = useAppSelector(selectIsClubMember) ? ProProfileSvg : ProfileSize16Svg;
  return (
    <AppTouchable
      testID="profile"
      aria-label={label('profile', 'Profile')}
      hitSlop={0}
      onPress={() => navigation.navigate(isLoggedIn ? 'profile' : 'welcome-screen')}
      style={styles.profile}
    >
      <Icon fill={color} />
    </AppTouchable>
  );
};

/** The logo, and the buttons for the club, the reward points and the profile. */
export const HomeScreenLogoTitleHeader = ({ headerColor, ...colours }: HomeColours & { headerColor: string }) => {
  const background = useScrollBlend(colours);
  const { logo, onError } = useLogo();
  const name = useAppSelector(selectRestaurantName);
  const hasSettings = useAppSelector(selectHasSettings);
  const isOnDark = useIsOnDark(headerColor);
  const ink = isOnDark ? appColors.cfff : appColors.c293142;
  useRewardPointsRefresh();

  return (
    <Animated.View style={[styles.header, background]}>
      {logo || hasSettings ? (
        <>
          {logo ? (
            <AppFastImage
              source={{ uri: logo }}
              hideLoaderAndHideErrorView
              role="heading"
              accessibilityLabel={name || APP_DISPLAY_NAME}
              contentFit="contain"
              contentPosition="left"
              tintColor={isOnDark ? appColors.cfff : undefined}
              onError={onError}
              style={styles.logo}
            />
          ) : (
            <RestaurantName role="heading" color={ink} />
          )}
          <View style={styles.controls}>
            <ProCard />
            <RewardsBadge />
            <ProfileButton color={ink} />
          </View>
        </>
      ) : (
        <LogoHeaderSkeleton />
      )}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    height: 48,
    paddingTop: 4,
    paddingLeft: 16,
    paddingRight: 6,
    zIndex: 10,
  },
  logo: { width: dimensions.fullWidth * 0.56 - 16, height: 33, flexShrink: 1 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  profile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
