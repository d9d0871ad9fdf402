import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsLoggedIn, selectUserRewardPointsData } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { MessageCards } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

/** The guest's reward points or, if they are logged out, what they would get for signing up. */
const selectRewards = (state: RootState) => {
  const balance = selectUserRewardPointsData(state)?.customer_total_reward_point;
  return Number((selectIsLoggedIn(state) ? balance : state.applicationState.signUpCaseBack) ?? 0);
};

export const RewardsBadge = () => {
  const navigation = useNavigation();
  const label = useLabel();
  const isOffered = useAppSelector((state) => Boolean(state.applicationState.isEnableRewardPointsFunctionality));
  const brandColor = useAppSelector(selectBrandColor);
  const currencySymbol = useAppSelector(selectCurrencySymbol);
  const rewards = useAppSelector(selectRewards);
  if (!isOffered) return null;
  const amount = `${currencySymbol}${Math.trunc(rewards)}`;
  return (
    <AppTouchable
      aria-label={`${label('rewards', 'Rewards')}${rewards ? ` ${amount}` : ''}`}
      hitSlop={0}
      onPress={() => navigation.navigate('customer-rewards-points-view')}
      style={styles.touch}
    >
      <View style={styles.circle}>
        <MessageCards />
        {rewards !== 0 && (
          <View style={styles.pill}>
            <View style={[StyleSheet.absoluteFill, { backgroundColor: brandColor, opacity: 0.15 }]} />
            <AppText size={7} type="bold" color={brandColor} numberOfLines={1}>
              {amount}
            </AppText>
          </View>
        )}
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 2.62px rgba(0, 0, 0, 0.23)',
  },
  pill: {
    position: 'absolute',
    bottom: -2,
    width: 30,
    height: 11,
    borderRadius: 6,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.cfff,
  },
});
