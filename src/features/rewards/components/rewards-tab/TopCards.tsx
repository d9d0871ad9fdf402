import { useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setLoginNextScreen, toggleLoginModal } from '@/store/setters/modals';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsLoggedIn, selectUserRewardPointsData } from '@/store/slices/userState';
import { ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { splitAmount } from '../../rules/amounts';
import { nextExpiry } from '../../rules/nextExpiry';

const White = (props: AppTextProps) => <AppText color={appColors.cfff} {...props} />;

interface PillProps {
  children: string;
  /** Set this if the button opens another screen. */
  hasArrow?: boolean;
  onPress: () => void;
}

const Pill = ({ children, hasArrow, onPress }: PillProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable isDimming hitSlop={6} onPress={onPress} style={styles.pill}>
      <AppText type="bold" size={12} uppercase color={brandColor}>
        {children}
      </AppText>
      {hasArrow && <ForwardArrowSvg fill={brandColor} width={6} height={10} />}
    </AppTouchable>
  );
};

const Card = ({ height, children }: { height?: number; children: ReactNode }) => (
  <View style={[styles.card, { minHeight: height, backgroundColor: useAppSelector(selectBrandColor) }]}>
    {children}
  </View>
);

export const RewardsTabLoginCard = () => {
  const dispatch = useAppDispatch();
  const route = useRoute();
  const label = useLabel();
  if (useAppSelector(selectIsLoggedIn)) return null;
  const logIn = () => {
    dispatch(setLoginNextScreen(route.name));
    dispatch(toggleLoginModal({ isVisible: true }));
  };
  return (
    <Card>
      <White role="heading" aria-level={1} type="bold" size={32} uppercase style={styles.title}>
        {`${label('cashback', 'cashback')}\n${label('balance', 'balance')}`}
      </White>
      <View style={styles.lower}>
        <Pill onPress={logIn}>{label('login_to_view_balance', 'LOGIN TO VIEW BALANCE')}</Pill>
      </View>
    </Card>
  );
};

const WITH_EXPIRY = 200;
const WITHOUT_EXPIRY = 170;
const MARGIN = 15;
/** The height of the balance card when it shows an expiry, including its margin. */
export const BALANCE_HEIGHT = WITH_EXPIRY + MARGIN;

/** Shows the guest's cashback, and how much of it expires next. */
export const RewardsTabBalanceCard = () => {
  const label = useLabel();
  const navigation = useNavigation();
  const symbol = useAppSelector(selectCurrencySymbol);
  const points = useAppSelector(selectUserRewardPointsData);
  if (!useAppSelector(selectIsLoggedIn)) return null;

  const balance = splitAmount(points.customer_total_reward_point);
  const expiry = nextExpiry(points);
  const expiringAmount = splitAmount(expiry?.points);
  return (
    <Card height={expiry ? WITH_EXPIRY : WITHOUT_EXPIRY}>
      <View style={styles.balance}>
        <White role="heading" aria-level={1} type="bold" size={40} uppercase isNumericValue>
          {`${symbol}${balance.whole}`}
          <White size={20} type="bold" isNumericValue>
            {balance.decimals}
          </White>
        </White>
        <White uppercase>{label('cashback_balance', 'cashback balance')}</White>
      </View>
      <View style={styles.lower}>
        <Pill hasArrow onPress={() => navigation.navigate('rewards-statement')}>
          {label('view_statement', 'VIEW STATEMENT')}
        </Pill>
        {expiry && (
          <White type="engsemibold">
            {`${symbol}${expiringAmount.whole}`}
            <White size={10} type="engsemibold">
              {expiringAmount.decimals}
            </White>
            {` ${label('expiring', 'expiring')} ${expiry.time}`}
          </White>
        )}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    marginTop: MARGIN,
    marginHorizontal: MARGIN,
    borderRadius: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  title: { paddingVertical: 18, textAlign: 'center' },
  balance: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 10 },
  lower: { alignItems: 'center', gap: 10, paddingVertical: 18, backgroundColor: appColors.crgbaffff20 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 36,
    paddingHorizontal: 18,
    borderRadius: 18,
    backgroundColor: appColors.cfff,
  },
});
