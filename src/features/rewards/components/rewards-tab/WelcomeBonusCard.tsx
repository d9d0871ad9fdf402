import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { isNonZero } from '../../rules/amounts';
import { GiftPicture } from '../rewardPictures';

/** Shows the bonus for guests who log in for the first time. */
export const WelcomeBonusCard = () => {
  const label = useLabel();
  const backgroundColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const bonus = useAppSelector((state) => state.applicationState.signUpCaseBack);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  if (isLoggedIn || !isNonZero(bonus)) return null;
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <View style={styles.gift}>
        <GiftPicture size={56} />
      </View>
      <AppText role="heading" aria-level={2} type="bold" size={16} uppercase numberOfLines={1} color={appColors.cfff}>
        {label('welcome_bonus', 'Welcome Bonus')}
      </AppText>
      <AppText size={12} numberOfLines={1} adjustsFontSizeToFit color={appColors.cfff}>
        {`${label('get', 'get')} `}
        <AppText size={12} type="bold" color={appColors.cfff}>
          {`${symbol}${bonus} `}
        </AppText>
        {label('on_first_time_login_on_app', 'on first time login on app')}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    gap: 3,
    height: 66,
    marginTop: 10,
    paddingLeft: 80,
    paddingRight: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  gift: { position: 'absolute', left: 12, top: -10 },
});
