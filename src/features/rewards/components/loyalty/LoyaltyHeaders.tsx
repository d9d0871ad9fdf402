import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleLoginModal } from '@/store/setters/modals';
import { selectAppFooterLogo, selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectUserRewardPointsData } from '@/store/slices/userState';
import { AppFastImage } from '@/ui/items/AppFastImage';
import { GradientPill } from '@/ui/items/GradientPill';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { isNonZero, splitAmount } from '../../rules/amounts';
import { nextExpiry } from '../../rules/nextExpiry';

const Header = ({ children }: { children: ReactNode }) => (
  <View style={styles.header}>
    <AppFastImage
      source={{ uri: useAppSelector(selectAppFooterLogo) }}
      hideLoaderAndHideErrorView
      contentFit="contain"
      style={styles.logo}
    />
    {children}
  </View>
);

const HeaderLink = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <AppTouchable isDimming onPress={onPress}>
    <AppText type="engsemibold" color={useAppSelector(selectBrandColor)} style={styles.link}>
      {children}
    </AppText>
  </AppTouchable>
);

/** Asks guests to log in. */
export const LoggedOutHeader = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const reward = useAppSelector((state) => state.applicationState.rewardPointValueOnSignup);
  return (
    <Header>
      {isNonZero(reward) && (
        <GradientPill
          size={12}
          text={`🎉 ${reward} ${label('on_first_login', 'ON FIRST LOGIN')}`}
          style={styles.pill}
        />
      )}
      <AppText role="heading" aria-level={2} type="bold" size={32} color={appColors.crgba087} style={styles.centred}>
        {label('rewards', 'REWARD')}
      </AppText>
      <AppText color={appColors.crgba062} style={styles.centred}>
        {label('login_to_view_balance', 'LOGIN TO VIEW BALANCE')}
      </AppText>
      <HeaderLink onPress={() => dispatch(toggleLoginModal({ isVisible: true }))}>
        {label('login_now', 'LOGIN NOW')}
      </HeaderLink>
    </Header>
  );
};

/** Shows the guest's cashback, and how much of it expires next. */
export const LoggedInHeader = () => {
  const label = useLabel();
  const navigation = useNavigation();
  const symbol = useAppSelector(selectCurrencySymbol);
  const points = useAppSelector(selectUserRewardPointsData);
  const expiry = isNonZero(points.customer_total_reward_point) ? nextExpiry(points) : undefined;
  return (
    <Header>
      <AppText color={appColors.crgba062}>{label('your_available_balance', 'Your available balance')}</AppText>
      <AppText type="bold" size={32} isNumericValue color={appColors.crgba087}>
        {`${symbol}${splitAmount(points.customer_total_reward_point).whole}`}
      </AppText>
      {expiry && (
        <AppText color={appColors.crgba062} style={styles.centred}>
          {`${symbol}${splitAmount(expiry.points).whole} ${label('expiring', 'expiring')} ${expiry.time}`}
        </AppText>
      )}
      <HeaderLink onPress={() => navigation.navigate('rewards-statement')}>
        {label('view_statement', 'VIEW STATEMENT')}
      </HeaderLink>
    </Header>
  );
};

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 8, paddingVertical: 8 },
  logo: { width: 40, height: 40 },
  pill: { paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
  link: { marginTop: 4, textDecorationLine: 'underline' },
});
